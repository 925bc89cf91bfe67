namespace Game.Screens;

/// <summary>A floor of the tower in the list of a sweep, with its rewards.</summary>
public sealed class MoppingItem : Component
{
    public Text levelName;
    public RewardItem[] reward = [];

    public void Init(int floor, List<RewardAttr> rewards)
    {
        levelName.text = Language.Of("第{0}层奖励", floor);
        reward.Show(rewards);
    }
}
