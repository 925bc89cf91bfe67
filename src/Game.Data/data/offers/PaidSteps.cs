namespace Game.Data;

/// <summary>
/// Rewards for money paid or diamonds spent, in steps. A step is reached and then taken; its record is found by its place in the list,
/// which is its <see cref="ActivityInfo.ActivityID"/> too.
/// </summary>
internal sealed class PaidSteps(string key)
{
    public ActivityInfo Read(List<ActivityInfo> steps, int id)
    {
        var step = steps[id];
        var saved = SaveText.List(UPlayerUtils.GetString(key + id, ""), 1, numbers => numbers[0], '_');
        (step.isHave, step.isGet) = (saved.ElementAtOrDefault(0), saved.ElementAtOrDefault(1));
        return step;
    }

    /// <summary>Reads the step, and marks it as reached when enough was paid.</summary>
    public ActivityInfo Read(List<ActivityInfo> steps, int id, float money)
    {
        var step = Read(steps, id);
        if (money >= step.needMoney && step is { isHave: 0, isGet: 0 }) step.isHave = 1;
        return step;
    }

    public void Save(ActivityInfo step) => UPlayerUtils.Save(key + step.ActivityID, $"{step.isHave}_{step.isGet}");
}
