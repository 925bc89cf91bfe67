namespace Game.Data;

/// <summary>The daily missions and their boxes.</summary>
public sealed partial class DataManager
{
    public List<MissionInfo> ListMissionInfo = [];
    /// <summary>The points that unlock each box.</summary>
    public List<int> ActiveGoal = [];
    public List<MissionBoxReward> ActiveBoxReward = [];

    private DailyMissions Missions => field ??= new DailyMissions(this);
    private MissionRewards MissionRewards => field ??= new MissionRewards(this, Missions);

    public DateTime lastGetMissionTime { get => Saved.Date("lastGetMissionTime"); set => Saved.SetDate("lastGetMissionTime", value); }

    /// <summary>The free stamina taken today: "_" and the number of each.</summary>
    public string DayTiliGetTime { get => UPlayerUtils.GetString("DayTiliGetTime", ""); set => UPlayerUtils.Save("DayTiliGetTime", value); }

    public MissionInfo? GetCurMission(MissionEveryDay missionId) => Missions.Find(missionId);
    public int GetCurMissionProcess(int missionId) => DailyMissions.Progress(missionId);
    public void SetCurMissionProcess(int missionId, int missionProcess)
        => Missions.Report((MissionEveryDay)missionId, missionProcess);
    public int GetCurMissionRewardIsHave(int missionId) => ReadNumber(key: DailyMissions.PaidKey(missionId));
    public void SetCurMissionRewardIsHave(int missionId, int ishave) => SaveNumber(ishave, DailyMissions.PaidKey(missionId));
    public void CountMission(MissionEveryDay missionId, int times = 1) => Missions.Count(missionId, times);
    /// <summary>The unlocked missions: (0, false) unfinished, (0, true) finished but not paid, (1, true) paid.</summary>
    public List<MissionInfo> GetListMissionByCompeletHave(int isHave, bool isCompelet)
        => Missions.Open(isCompelet).FindAll(mission => GetCurMissionRewardIsHave((int)mission.Id) == isHave);
    public void ResetMissionData() => Missions.BeginDay();

    public bool IsMissionOpen(MissionEveryDay missionId) => Missions.Find(missionId) is { } mission && DailyMissions.IsOpen(this, mission);

    /// <summary>The points from the missions that were paid today.</summary>
    public int MissionPoints => MissionRewards.Points;
    /// <summary>Whether a mission or a box can be taken now.</summary>
    public bool HasMissionReward => MissionRewards.HasUnclaimed;
    public bool IsMissionBoxReady(int box) => MissionRewards.IsBoxReady(box);
    public static int CountOfMissionReward(RewardAttr reward) => MissionRewards.Count(reward);
    /// <summary>Whether the mission that pays a pack of devices gives the better one.</summary>
    public static bool HasGoodDevices => MissionRewards.HasGoodDevices;
    public List<RewardAttr> TakeMission(MissionInfo mission) => MissionRewards.Take(mission);
    public List<RewardAttr> TakeMissionBox(int box) => MissionRewards.TakeBox(box);

    public void EncodeBoxReward() => Encode(ActiveBoxReward.SelectMany(box => box.listReward));
    public void EncodeMissionInfo() => Encode(ListMissionInfo.SelectMany(mission => mission.rewardAttrs));

    /// <summary>Masks the counts in memory. They are decoded when they are paid.</summary>
    private static void Encode(IEnumerable<RewardAttr> rewards)
    {
        foreach (var reward in rewards) reward.num = MethodExtension.Encode(reward.num);
    }
}
