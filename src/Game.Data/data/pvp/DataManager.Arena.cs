namespace Game.Data;

/// <summary>The arena's missions and refreshes. Their save keys contain the date, so they start from 0 every day.</summary>
public sealed partial class DataManager
{
    public int GetLeiTaiMissionProcess(int mission) => UPlayerUtils.GetInt(ProgressKey(mission), 0);
    public void AddLeitaiProcess(int mission, int amount)
        => UPlayerUtils.Save(ProgressKey(mission), GetLeiTaiMissionProcess(mission) + amount);

    public static int LeitaiMissionGoal(int mission) => mission switch { 0 => 1, 1 => 3, _ => 2 };
    public bool IsLeitaiMissionComplete(int mission) => GetLeiTaiMissionProcess(mission) >= LeitaiMissionGoal(mission);

    public bool IsGetLeitaiReward(int mission) => Saved.Flag(RewardKey(mission));
    public void SetGetLeitaiReward(int mission) => Saved.SetFlag(RewardKey(mission), true);

    /// <summary>How often the player has refreshed the list of rivals today.</summary>
    public int TodayRivalRefreshTime
    {
        get => UPlayerUtils.GetInt(nameof(TodayRivalRefreshTime) + DayKey, 0);
        set => UPlayerUtils.Save(nameof(TodayRivalRefreshTime) + DayKey, value);
    }

    private string DayKey => Texts.Of(DateTime.SpecifyKind(GetCurSeverTime().Date, DateTimeKind.Local).ToFileTime());
    private string ProgressKey(int mission) => $"{DayKey}leitaiMission {mission}";
    private string RewardKey(int mission) => $"{DayKey}leitaiReard{mission}";
}
