namespace Game;

/// <summary>What one sweep has brought.</summary>
public sealed class SaoDangSuccessItem : Component
{
    private const int IconSize = 81;

    public RewardItem[] rewardItems = [];

    public void Show(IReadOnlyList<DropItemData> drops)
    {
        Object.Show();
        for (var i = 0; i < rewardItems.Length; i++)
        {
            rewardItems[i].Object.SetActive(i < drops.Count);
            if (i < drops.Count) rewardItems[i].Init(drops[i].itemId, drops[i].count, "", IconSize, true);
        }
    }
}
