namespace Game.Data;

/// <summary>
/// The daily missions: each counts one kind of deed up to its goal, and what they bring together fills four boxes. A new day begins
/// with the first start on it; playing past midnight loses nothing.
/// </summary>
internal sealed class DailyMissions(DataManager profile)
{
    public bool HasNewDay => GameClock.Now.Date > profile.lastGetMissionTime.Date;

    public static int Progress(int mission) => UPlayerUtils.GetInt($"Mission{mission}", 0);
    public static void SetProgress(int mission, int count) => UPlayerUtils.Save($"Mission{mission}", count);

    /// <summary>1 once today's reward was taken.</summary>
    public static int Paid(int mission) => UPlayerUtils.GetInt($"Mission{mission}IsHave", 0);
    public static void SetPaid(int mission, int isPaid) => UPlayerUtils.Save($"Mission{mission}IsHave", isPaid);

    public MissionInfo? Find(MissionEveryDay id) => profile.ListMissionInfo.Find(mission => mission.Id == id);

    /// <summary>Counts deeds for a mission, up to its goal.</summary>
    public void Count(MissionEveryDay id, int times)
    {
        if (Find(id) is { } mission) SetProgress((int)id, Math.Min(Progress((int)id) + times, mission.goal));
        Deeds.HearMission(profile, id, times);
    }

    /// <summary>The screens stop at a mission's goal; each of their reports is one more deed all the same.</summary>
    public void Report(MissionEveryDay id, int progress)
    {
        var before = Progress((int)id);
        SetProgress((int)id, progress);
        if (progress > 0) Deeds.HearMission(profile, id, Math.Max(progress - before, 1));
    }

    /// <summary>Whether its room is open to the player.</summary>
    public static bool IsOpen(DataManager profile, MissionInfo mission)
        => profile.savePassChapterI >= mission.unlockLevel && PlayerExperience.Level >= mission.roleLevel;

    /// <summary>Those open to the player: (0, false) still to do, (0, true) to be paid, (1, true) paid.</summary>
    public List<MissionInfo> Open(int isPaid, bool isDone)
        => profile.ListMissionInfo.FindAll(mission => Paid((int)mission.Id) == isPaid
            && Progress((int)mission.Id) >= mission.goal == isDone && IsOpen(profile, mission));

    /// <summary>Starts the day. Whatever else waits for a new day looks at the same date and must run before.</summary>
    public void BeginDay()
    {
        if (!HasNewDay) return;
        profile.DayTiliGetTime = "";
        foreach (var box in profile.ActiveBoxReward) box.SetIsGot(0);
        foreach (var mission in profile.ListMissionInfo)
        {
            SetPaid((int)mission.Id, 0);
            SetProgress((int)mission.Id, 0);
        }
        profile.lastGetMissionTime = GameClock.Now;
    }
}
