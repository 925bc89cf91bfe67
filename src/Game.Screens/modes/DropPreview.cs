namespace Game.Screens;

/// <summary>Shows what a battle can bring: guaranteed and possible rewards.</summary>
public sealed class DropPreview : Component
{
    private const int MaxPossibleDrops = 8;

    public SceneObject obj_guaranteed;
    public RewardItem item;
    public Transform tf_parent;
    public Transform tf_parent_percent;

    private readonly List<RewardItem> dropItems = [];
    private readonly List<RewardItem> dropItemsHavePercent = [];

    public void Show(IReadOnlyCollection<UDataItem> guaranteedItems, IEnumerable<UDataItem> possibleItems)
    {
        Object.Show();
        obj_guaranteed.SetActive(guaranteedItems.Count > 0);
        Fill(dropItems, tf_parent, guaranteedItems);
        Fill(dropItemsHavePercent, tf_parent_percent, possibleItems.Take(MaxPossibleDrops));
    }

    public void Close() => Object.Hide();

    private void Fill(List<RewardItem> rows, Transform parent, IEnumerable<UDataItem> drops)
        => rows.Fill(item, parent, drops, static (row, drop) => row.Show(drop.id, count: 0));
}
