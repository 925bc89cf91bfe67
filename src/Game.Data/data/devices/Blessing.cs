namespace Game.Data;

/// <summary>
/// The chance of raising a device slot's level. Each failure adds blessing points; once they are full, the next attempt succeeds for certain.
/// </summary>
public static class Blessing
{
    public const int Full = 100;
    private const int Item = (int)ItemIdEnum.祝福值;
    /// <summary>The average points for a failure at the slot's highest level. Each level below it adds one.</summary>
    private const int PointsAtTopLevel = 3;
    private const int PointSpread = 2;

    private static UDataSupport Store => UDataSupport.Instance;

    public static int Points => Store.GetItemCount(Item);
    public static bool IsFull => Points >= Full;

    /// <summary>The chance of a slot's next level.</summary>
    public static float Chance(int slotItem)
        => IsFull ? 1 : ConfigData.Instance.deviceSlotData[slotItem][Store.GetItemLevel(slotItem) + 1].successRate;

    public static bool Draw(int slotItem)
    {
        var chance = Chance(slotItem);
        return chance >= 1 || Dice.Unit() < chance;
    }

    /// <summary>Everything that an attempt costs. The player needs all of it to try.</summary>
    public static List<UInternalItem> Needs(UPayItem price)
    {
        List<UInternalItem> needs = [.. price.priceInFragments ?? []];
        if (price.priceInCoin > 0) needs.Add(new UInternalItem(UConstants.COIN_ID, price.priceInCoin));
        if (price.priceInDiamond > 0) needs.Add(new UInternalItem(UConstants.DIAMOND_ID, price.priceInDiamond));
        return needs;
    }

    /// <summary>Pays for a failed attempt, which costs as much as a successful one, and adds the blessing points.</summary>
    public static void Fail(int slotItem, UPayItem price)
    {
        foreach (var need in Needs(price)) Store.UseItemCount(need.itemId, need.Count);
        AddPoints(slotItem);
    }

    /// <summary>Adds the blessing points for a failure.</summary>
    public static void AddPoints(int slotItem)
    {
        var limit = UDataManager.GetValueById<UDataItem>(slotItem)!.levelLimit;
        Store.AddItemCount(Item, limit + PointsAtTopLevel - Store.GetItemLevel(slotItem) + Dice.Int(-PointSpread, PointSpread + 1));
    }

    /// <summary>Uses up the points after an attempt that succeeded because of them.</summary>
    public static void Spend() => Store.UseItemCount(Item, Full);
}
