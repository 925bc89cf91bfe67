namespace Game;

/// <summary>
/// Opens gift packs: all that they hold is the player's. The rows of some name drop libraries, and how often something is drawn from each.
/// </summary>
internal static class GiftPacks
{
    /// <summary>The best device of each slot.</summary>
    private static readonly int[] BestDevices = [729, 779, 829, 879, 929, 979];

    public static List<RewardAttr> Open(int pack, int count = 1)
    {
        if (!ConfigData.Instance.giftConfigData.TryGetValue(pack, out var row))
        {
            DravoLog.Error($"there is no pack {pack}");
            return [];
        }
        List<RewardAttr> rewards = [.. RewardTables.Read(row.awards), .. DrawnBeside(pack)];
        // What is drawn beside the list is drawn once for the whole count.
        foreach (var reward in rewards) reward.num *= count;
        if (HoldsDraws(pack)) rewards = [.. rewards.SelectMany(static library => Draw(library.itemId, library.num))];
        foreach (var reward in rewards) UDataSupport.Instance.AddItemCount(reward.itemId, reward.num);
        return rewards;
    }

    private static bool HoldsDraws(int pack)
        => (ItemIdEnum)pack is ItemIdEnum.卢玛隆碎片礼包 or ItemIdEnum.低级装备礼包 or ItemIdEnum.高级装备礼包;

    private static IEnumerable<RewardAttr> DrawnBeside(int pack) => pack switch
    {
        (int)ItemIdEnum.成长礼包结束 => Draw(91, 1),
        (int)ItemIdEnum.橙装大礼包 => [new RewardAttr(NewDevice(), 1)],
        (int)ItemIdEnum.神秘卡牌礼包 => [new RewardAttr(Dice.Int(162, 172), 1)],
        (int)ItemIdEnum.斐恩新春礼包 => [new RewardAttr(Dice.Int(143, 162), 1)],
        280 => Draw(92, 1),
        _ => [],
    };

    private static IEnumerable<RewardAttr> Draw(int library, int times)
    {
        var drops = new DropLibraryItem(ConfigData.Instance.dropLibraryData[library]);
        return Enumerable.Range(0, times).Select(_ => drops.GetRandomItem()).OfType<DropItemData>()
            .Select(static drop => new RewardAttr(drop.itemId, drop.count));
    }

    /// <summary>One that the player doesn't own yet, as long as there is any.</summary>
    private static int NewDevice()
    {
        var profile = DataManager.Instance;
        var hero = (int)profile.CurPlayerId;
        var owned = profile.GetDevices(hero).Values.OfType<Device>().Concat(profile.GetUnusedDevices(hero))
            .Select(device => device.deviceId).ToHashSet();
        var left = Array.FindAll(BestDevices, id => !owned.Contains(id));
        if (left.Length == 0) left = BestDevices;
        return left[Dice.Int(0, left.Length)];
    }
}
