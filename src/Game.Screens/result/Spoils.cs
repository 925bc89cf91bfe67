namespace Game;

/// <summary>What a battle has brought, in the places of its result.</summary>
public static class Spoils
{
    private const int IconSize = 81;

    public static void Show(RewardItem[] places, IReadOnlyList<DropItemData> drops)
    {
        for (var i = 0; i < places.Length; i++)
        {
            places[i].Object.SetActive(i < drops.Count);
            if (i < drops.Count) places[i].Init(drops[i].itemId, drops[i].count, "", IconSize, true);
        }
    }

    /// <summary>The player gets what he sees; what came twice is shown once. What finds no place is lost.</summary>
    public static void Pay(RewardItem[] places, IEnumerable<DropItemData> found)
    {
        DropItemData[] drops = [.. found.GroupBy(static drop => drop.itemId).Select(static same => new DropItemData(same.Key, same.Sum(static drop => drop.count)))];
        Show(places, drops);
        foreach (var drop in drops.Take(places.Length)) Claims.Give(drop.itemId, drop.count);
    }
}
