namespace Game.Screens;

/// <summary>Shows and pays the drops of a battle.</summary>
public static class BattleDrops
{
    public static void Show(RewardItem[] places, IReadOnlyList<DropItemData> drops)
    {
        places.Show(drops, static (place, drop) => place.Init(drop.itemId, drop.count, "", RewardItem.UsualSize, true));
    }

    /// <summary>Pays the drops that are shown. Drops of the same item are merged; those for which there is no place are lost.</summary>
    public static void Pay(RewardItem[] places, IEnumerable<DropItemData> found)
    {
        var kinds = found.GroupBy(static drop => drop.itemId);
        DropItemData[] drops = [.. kinds.Select(static same => new DropItemData(same.Key, same.Sum(static drop => drop.count)))];
        Show(places, drops);
        foreach (var drop in drops.Take(places.Length)) Claims.Give(drop.itemId, drop.count);
    }
}
