namespace Game.Data;

/// <summary>
/// The daily missions. Each counts one kind of action up to its goal, and their points unlock four boxes. They are reset by the first start of
/// the game on a new day, so playing past midnight loses nothing.
/// </summary>
internal sealed class DailyMissions(DataManager profile)
{
    public bool HasNewDay => GameClock.Now.Date > profile.lastGetMissionTime.Date;

    public static int Progress(int mission) => UPlayerUtils.GetInt($"Mission{mission}", 0);
    public static void SetProgress(int mission, int count) => UPlayerUtils.Save($"Mission{mission}", count);

    /// <summary>Whether today's reward was taken.</summary>
    public static bool IsPaid(MissionInfo mission) => Saved.Flag(PaidKey((int)mission.Id));
    public static void SetPaid(MissionInfo mission, bool isPaid) => Saved.SetFlag(PaidKey((int)mission.Id), isPaid);
    public static string PaidKey(int mission) => $"Mission{mission}IsHave";

    public MissionInfo? Find(MissionEveryDay id) => profile.ListMissionInfo.Find(mission => mission.Id == id);

    /// <summary>Counts actions for a mission, up to its goal.</summary>
    public void Count(MissionEveryDay id, int times)
    {
        if (Find(id) is { } mission) SetProgress((int)id, Math.Min(Progress((int)id) + times, mission.goal));
        ActionCounter.CountMission(profile, id, times);
    }

    /// <summary>
    /// Sets the progress that a screen reports. Screens stop counting at the goal, so every report counts as at least one action for the tasks.
    /// </summary>
    public void Report(MissionEveryDay id, int progress)
    {
        var previousProgress = Progress((int)id);
        SetProgress((int)id, progress);
        if (progress > 0) ActionCounter.CountMission(profile, id, Math.Max(progress - previousProgress, 1));
    }

    /// <summary>Whether the player has unlocked the mission.</summary>
    public static bool IsOpen(DataManager profile, MissionInfo mission)
        => profile.savePassChapterI >= mission.unlockLevel && PlayerExperience.Level >= mission.roleLevel;

    /// <summary>The unlocked missions that have reached their goal, or those that haven't.</summary>
    public List<MissionInfo> Open(bool isDone)
        => profile.ListMissionInfo.FindAll(mission => (Progress((int)mission.Id) >= mission.goal) == isDone && IsOpen(profile, mission));

    /// <summary>Starts a new day. Everything else that checks <see cref="HasNewDay"/> must run before, as this updates its date.</summary>
    public void BeginDay()
    {
        if (!HasNewDay) return;
        profile.DayTiliGetTime = "";
        foreach (var box in profile.ActiveBoxReward) box.SetIsGot(0);
        foreach (var mission in profile.ListMissionInfo)
        {
            SetPaid(mission, false);
            SetProgress((int)mission.Id, 0);
        }
        profile.lastGetMissionTime = GameClock.Now;
    }
}
