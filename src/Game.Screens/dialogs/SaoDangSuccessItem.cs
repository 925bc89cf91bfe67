namespace Game.Screens;

/// <summary>The rewards of one sweep.</summary>
public sealed class SaoDangSuccessItem : Component
{
    public RewardItem[] rewardItems = [];

    public void Show(IReadOnlyList<DropItemData> drops)
    {
        Object.Show();
        BattleDrops.Show(rewardItems, drops);
    }
}
