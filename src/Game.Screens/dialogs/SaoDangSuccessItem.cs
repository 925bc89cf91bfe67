namespace Game.Screens;

/// <summary>What one sweep has brought.</summary>
public sealed class SaoDangSuccessItem : Component
{
    public RewardItem[] rewardItems = [];

    public void Show(IReadOnlyList<DropItemData> drops)
    {
        Object.Show();
        Spoils.Show(rewardItems, drops);
    }
}
