namespace Game;

/// <summary>
/// The daily missions: each counts one kind of deed up to its goal, and what they bring together fills four boxes. A new day begins
/// with the first start on it; playing past midnight loses nothing.
/// </summary>
public sealed partial class DataManager
{
    public List<MissionInfo> ListMissionInfo = [];
    /// <summary>The points that fill each box.</summary>
    public List<int> ActiveGoal = [];
    public List<MissionBoxReward> ActiveBoxReward = [];

    public DateTime lastGetMissionTime { get => Saved.Date("lastGetMissionTime"); set => Saved.SetDate("lastGetMissionTime", value); }

    /// <summary>The free stamina taken today: "_" and the number of each.</summary>
    public string DayTiliGetTime { get => UPlayerUtils.GetString("DayTiliGetTime", ""); set => UPlayerUtils.Save("DayTiliGetTime", value); }

    private bool IsNewMissionDay => GetCurSeverTime().Date > lastGetMissionTime.Date;

    public MissionInfo? GetCurMission(MissionEveryDay missionId) => ListMissionInfo.Find(mission => mission.Id == missionId);

    public int GetCurMissionProcess(int missionId) => UPlayerUtils.GetInt($"Mission{missionId}", 0);
    public void SetCurMissionProcess(int missionId, int missionProcess) => UPlayerUtils.Save($"Mission{missionId}", missionProcess);

    /// <summary>1 once today's reward was taken.</summary>
    public int GetCurMissionRewardIsHave(int missionId) => UPlayerUtils.GetInt($"Mission{missionId}IsHave", 0);
    public void SetCurMissionRewardIsHave(int missionId, int ishave) => UPlayerUtils.Save($"Mission{missionId}IsHave", ishave);

    /// <summary>Counts deeds for a mission, up to its goal.</summary>
    public void CountMission(MissionEveryDay missionId, int times = 1)
    {
        if (GetCurMission(missionId) is not { } mission) return;
        SetCurMissionProcess((int)missionId, Math.Min(GetCurMissionProcess((int)missionId) + times, mission.goal));
    }

    /// <summary>The missions open to the player: (0, false) still to do, (0, true) to be paid, (1, true) paid.</summary>
    public List<MissionInfo> GetListMissionByCompeletHave(int isHave, bool isCompelet)
    {
        var playerLevel = UDataSupport.Instance.GetItemLevel((int)ItemIdEnum.角色等级);
        return ListMissionInfo.FindAll(mission => GetCurMissionRewardIsHave((int)mission.Id) == isHave
            && GetCurMissionProcess((int)mission.Id) >= mission.goal == isCompelet
            && savePassChapterI >= mission.unlockLevel && playerLevel >= mission.roleLevel);
    }

    /// <summary>Starts the day. Whatever else waits for a new day looks at the same date and must run before.</summary>
    public void ResetMissionData()
    {
        if (!IsNewMissionDay) return;
        DayTiliGetTime = "";
        foreach (var box in ActiveBoxReward) box.SetIsGot(0);
        foreach (var mission in ListMissionInfo)
        {
            SetCurMissionRewardIsHave((int)mission.Id, 0);
            SetCurMissionProcess((int)mission.Id, 0);
        }
        lastGetMissionTime = GetCurSeverTime();
    }

    public void EncodeBoxReward() => Encode(ActiveBoxReward.SelectMany(box => box.listReward));

    public void EncodeMissionInfo() => Encode(ListMissionInfo.SelectMany(mission => mission.rewardAttrs));

    /// <summary>Hides counts in memory; whoever pays them decodes them.</summary>
    private static void Encode(IEnumerable<RewardAttr> rewards)
    {
        foreach (var reward in rewards) reward.num = MethodExtension.Encode(reward.num);
    }
}
