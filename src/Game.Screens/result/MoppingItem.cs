namespace Game.Screens;

/// <summary>One floor of the tower in the list of a sweep: what it has brought.</summary>
public sealed class MoppingItem : Component
{
    public Text levelName;
    public RewardItem[] reward = [];

    public void Init(int floor, List<RewardAttr> won)
    {
        levelName.text = Language.Of("第{0}层奖励", floor);
        reward.Show(won);
    }
}
