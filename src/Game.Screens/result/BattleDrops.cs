namespace Game.Screens;

/// <summary>Shows and pays the drops of a battle.</summary>
public static class BattleDrops
{
    public static void Show(RewardItem[] slots, IReadOnlyList<DropItemData> drops)
    {
        slots.Show(drops, static (slot, drop) => slot.Show(drop.itemId, drop.count));
    }

    /// <summary>Pays the drops that are shown. Drops of the same item are merged; those for which there is no slot are lost.</summary>
    public static void Pay(RewardItem[] slots, IEnumerable<DropItemData> foundDrops)
    {
        var dropsByItem = foundDrops.GroupBy(static drop => drop.itemId);
        DropItemData[] drops = [.. dropsByItem.Select(static group => new DropItemData(group.Key, group.Sum(static drop => drop.count)))];
        Show(slots, drops);
        foreach (var drop in drops.Take(slots.Length)) Claims.Give(drop.itemId, drop.count);
    }
}
