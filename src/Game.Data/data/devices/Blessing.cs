namespace Game.Data;

/// <summary>The luck with which a device slot grows: each failure leaves some blessing, and enough of it makes sure of one step.</summary>
public static class Blessing
{
    public const int Full = 100;
    private const int Item = (int)ItemIdEnum.祝福值;
    /// <summary>The lower the slot, the more a failure leaves; so much is left at the top.</summary>
    private const int AtTheTop = 3;
    private const int Spread = 2;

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

    /// <summary>All that a step asks for. Whoever lacks a part of it may not try.</summary>
    public static List<UInternalItem> Needs(UPayItem price)
    {
        List<UInternalItem> needs = [.. price.priceInFragments ?? []];
        if (price.priceInCoin > 0) needs.Add(new UInternalItem(UConstants.COIN_ID, price.priceInCoin));
        if (price.priceInDiamond > 0) needs.Add(new UInternalItem(UConstants.DIAMOND_ID, price.priceInDiamond));
        return needs;
    }

    /// <summary>A failure costs as much as a success.</summary>
    public static void Fail(int slotItem, UPayItem price)
    {
        foreach (var need in Needs(price)) Store.UseItemCount(need.itemId, need.Count);
        Grow(slotItem);
    }

    /// <summary>What a failure leaves.</summary>
    public static void Grow(int slotItem)
    {
        var limit = UDataManager.GetValueById<UDataItem>(slotItem)!.levelLimit;
        Store.AddItemCount(Item, limit + AtTheTop - Store.GetItemLevel(slotItem) + Dice.Int(-Spread, Spread + 1));
    }

    /// <summary>After a step that it made sure of.</summary>
    public static void Spend() => Store.UseItemCount(Item, Full);
}
