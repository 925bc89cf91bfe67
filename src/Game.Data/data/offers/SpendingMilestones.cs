namespace Game.Data;

/// <summary>
/// Step-by-step rewards for money paid or diamonds spent. A step is first reached and then taken. It is saved by its index in the list, which
/// is also its <see cref="ActivityInfo.ActivityID"/>.
/// </summary>
internal sealed class SpendingMilestones(string key)
{
    public ActivityInfo Read(List<ActivityInfo> steps, int id)
    {
        var step = steps[id];
        var saved = SaveText.List(UPlayerUtils.GetString(key + id, ""), 1, numbers => numbers[0], '_');
        step.isHave = saved.ElementAtOrDefault(0);
        step.isGet = saved.ElementAtOrDefault(1);
        return step;
    }

    /// <summary>Reads the step, and marks it as reached if enough was paid.</summary>
    public ActivityInfo Read(List<ActivityInfo> steps, int id, float money)
    {
        var step = Read(steps, id);
        if (money >= step.needMoney && step is { isHave: 0, isGet: 0 }) step.isHave = 1;
        return step;
    }

    public void Save(ActivityInfo step) => UPlayerUtils.Save(key + step.ActivityID, $"{step.isHave}_{step.isGet}");
}
