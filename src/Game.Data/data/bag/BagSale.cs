namespace Game.Data;

/// <summary>
/// Sells items from the bag, but nothing that is equipped. Each sale returns what was paid for it, or null if nothing was sold.
/// </summary>
public static class BagSale
{
    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>The price for a number of items of one kind.</summary>
    public static RewardAttr Price(int itemId, int count)
    {
        var row = UDataManager.GetValueById<UDataItem>(itemId);
        return new RewardAttr(row?.sellGetType ?? 0, count * (row?.sellGetNum ?? 0));
    }

    public static RewardAttr? Sell(int itemId, int count) => CompleteSale(itemId, count, () => Store.UseItemCount(itemId, count));

    public static RewardAttr? Sell(Capsule capsule)
    {
        var isUnused = Profile.GetUnusedCapsule().Exists(unused => unused.id == capsule.id && unused.index == capsule.index);
        return isUnused ? CompleteSale(capsule.id, 1, () => Store.UseCapsule(capsule.id, capsule.index)) : null;
    }

    public static RewardAttr? Sell(Device device)
    {
        var isUnused = Profile.GetUnusedDevices((int)Profile.CurPlayerId)
            .Exists(unused => unused.deviceId == device.deviceId && unused.index == device.index);
        return isUnused ? CompleteSale(device.deviceId, 1, () => Store.UseDevice(device.deviceId, device.index)) : null;
    }

    private static RewardAttr? CompleteSale(int itemId, int count, Func<bool> removeItems)
    {
        var price = Price(itemId, count);
        if (price.num <= 0) return null;
        if (!removeItems()) return null;
        Store.AddItemCount(price.itemId, price.num);
        return price;
    }
}
