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
        var flags = NumberList.Read(key + id, 2);
        step.isHave = flags[0];
        step.isGet = flags[1];
        return step;
    }

    /// <summary>Reads the step, and marks it as reached if enough was paid.</summary>
    public ActivityInfo Read(List<ActivityInfo> steps, int id, float amount)
    {
        var step = Read(steps, id);
        if (amount >= step.needMoney && step is { isHave: 0, isGet: 0 }) step.isHave = 1;
        return step;
    }

    public void Save(ActivityInfo step) => UPlayerUtils.Save(key + step.ActivityID, $"{step.isHave}_{step.isGet}");
}
