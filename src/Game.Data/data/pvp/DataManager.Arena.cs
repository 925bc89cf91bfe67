namespace Game;

/// <summary>The arena's missions. Their keys bear the day, so a new day begins with nothing done.</summary>
public sealed partial class DataManager
{
    public int GetLeiTaiMissionProcess(int mission) => UPlayerUtils.GetInt(ProgressKey(mission), 0);
    public void AddLeitaiProcess(int mission, int amount)
        => UPlayerUtils.Save(ProgressKey(mission), GetLeiTaiMissionProcess(mission) + amount);

    public bool IsLeitaiMissionComplete(int mission) => GetLeiTaiMissionProcess(mission) >= mission switch { 0 => 1, 1 => 3, _ => 2 };

    public bool IsGetLeitaiReward(int mission) => Saved.Flag(RewardKey(mission));
    public void SetGetLeitaiReward(int mission) => Saved.SetFlag(RewardKey(mission), true);

    private string Day => Texts.Of(DateTime.SpecifyKind(GetCurSeverTime().Date, DateTimeKind.Local).ToFileTime());
    private string ProgressKey(int mission) => $"{Day}leitaiMission {mission}";
    private string RewardKey(int mission) => $"{Day}leitaiReard{mission}";
}
