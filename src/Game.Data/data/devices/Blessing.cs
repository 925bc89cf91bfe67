namespace Game.Data;

/// <summary>
/// The chance of raising a device slot's level. Each failure adds blessing points; once they are full, the next attempt succeeds for certain.
/// </summary>
public static class Blessing
{
    public const int MaxPoints = 100;
    private const int ItemId = (int)ItemIdEnum.祝福值;
    /// <summary>The average points for a failure at the slot's highest level. Each level below it adds one.</summary>
    private const int PointsAtTopLevel = 3;
    private const int MaxPointDeviation = 2;

    private static UDataSupport Store => UDataSupport.Instance;

    public static int Points => Store.GetItemCount(ItemId);
    public static bool IsFull => Points >= MaxPoints;

    /// <summary>The chance of a slot's next level.</summary>
    public static float Chance(int slotItemId)
        => IsFull ? 1 : ConfigData.Instance.deviceSlotData[slotItemId][Store.GetItemLevel(slotItemId) + 1].successRate;

    public static bool Draw(int slotItemId)
    {
        var chance = Chance(slotItemId);
        return chance >= 1 || Dice.Fraction() < chance;
    }

    /// <summary>Everything that an attempt costs. The player needs all of it to try.</summary>
    public static List<UInternalItem> CostsOf(UPayItem price)
    {
        List<UInternalItem> needs = [.. price.priceInFragments ?? []];
        if (price.priceInCoin > 0) needs.Add(new UInternalItem(UConstants.COIN_ID, price.priceInCoin));
        if (price.priceInDiamond > 0) needs.Add(new UInternalItem(UConstants.DIAMOND_ID, price.priceInDiamond));
        return needs;
    }

    /// <summary>Pays for a failed attempt, which costs as much as a successful one, and adds the blessing points.</summary>
    public static void Fail(int slotItemId, UPayItem price)
    {
        foreach (var cost in CostsOf(price)) Store.UseItemCount(cost.itemId, cost.Count);
        AddPoints(slotItemId);
    }

    /// <summary>Adds the blessing points for a failure.</summary>
    public static void AddPoints(int slotItemId)
    {
        var maxLevel = UDataManager.GetValueById<UDataItem>(slotItemId)!.levelLimit;
        var averagePoints = maxLevel - Store.GetItemLevel(slotItemId) + PointsAtTopLevel;
        Store.AddItemCount(ItemId, averagePoints + Dice.Int(-MaxPointDeviation, MaxPointDeviation + 1));
    }

    /// <summary>Uses up the points after an attempt that succeeded because of them.</summary>
    public static void Spend() => Store.UseItemCount(ItemId, MaxPoints);
}
