namespace Game.Data;

/// <summary>Checks for a new day in the endless tower, its reward box and its sweep.</summary>
public static partial class DataManagerExternal
{
    public static bool IsSecDay(this DataManager instance) => IsNewDay(DataManager.Instance.lastEndlessTime);
    public static bool IsHisSecDay(this DataManager instance) => IsNewDay(DataManager.Instance.lastHisEndlessTime);
    public static bool GetBoxTime(this DataManager instance) => IsNewDay(DataManager.Instance.lastGetBoxTime);
    public static bool IsHaveSweeping(this DataManager instance) => IsNewDay(DataManager.Instance.SweepingTime);
    public static bool IsHaveSweep(this DataManager instance) => DataManager.Instance.Sweeping;

    /// <summary>Whether the box was filled today.</summary>
    public static bool GetRewardBoxTime(this DataManager instance)
        => !Saved.IsLaterDay(DataManager.Instance.GetCurSeverTime(), DataManager.Instance.lastBoxTime);

    /// <summary>Whether the box was filled on a later day than it was last emptied.</summary>
    public static bool GetBoxTimeCompose(this DataManager instance)
        => Saved.IsLaterDay(DataManager.Instance.lastBoxTime, DataManager.Instance.lastGetBoxTime);

    private static bool IsNewDay(DateTime last) => Saved.IsLaterDay(DataManager.Instance.EndlessTime, last);
}
