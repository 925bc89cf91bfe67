namespace Game.Data;

/// <summary>
/// Opens gift packs: all that they hold is the player's. The rows of some name drop libraries, and how often something is drawn from each.
/// </summary>
internal static class GiftPacks
{
    /// <summary>The best device of each slot.</summary>
    private static readonly int[] BestDevices = [729, 779, 829, 879, 929, 979];

    /// <summary>What stands for the surprise in a pack: any card of so many stars, or the pack itself.</summary>
    private static readonly (int Pack, int Shown)[] Surprises =
        [((int)ItemIdEnum.神秘卡牌礼包, 259), ((int)ItemIdEnum.斐恩新春礼包, 257), ((int)ItemIdEnum.橙装大礼包, (int)ItemIdEnum.橙装大礼包), (280, 257)];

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
        return rewards.ConvertAll(Claims.Receive);
    }

    /// <summary>Whether it can be opened. Asked before anything is paid for it.</summary>
    public static bool IsSound(int pack)
    {
        var entries = ConfigData.Instance.giftConfigData.GetValueOrDefault(pack)?.awards.Split(';', StringSplitOptions.RemoveEmptyEntries) ?? [];
        return entries.Length > 0 && Array.TrueForAll(entries, entry => entry.Split(',') is [var id, var count]
            && int.TryParse(id, out var thing) && int.TryParse(count, out var number) && number > 0
            && (HoldsDraws(pack) ? ConfigData.Instance.dropLibraryData.ContainsKey(thing) : UDataManager.GetValueById<UDataItem>(thing) != null));
    }

    /// <summary>What the player is told about it. For what is drawn stands something that promises no more.</summary>
    public static List<RewardAttr> Contents(int pack)
    {
        if (!IsSound(pack)) return [];
        if (HoldsDraws(pack)) return [new RewardAttr(pack, 1)];
        var rewards = RewardTables.Read(ConfigData.Instance.giftConfigData[pack].awards);
        if (Array.Find(Surprises, surprise => surprise.Pack == pack) is { Pack: > 0 } drawn) rewards.Insert(0, new RewardAttr(drawn.Shown, 1));
        return rewards;
    }

    /// <summary>How often something is drawn from it; 0 for packs with a list.</summary>
    public static int Draws(int pack)
        => HoldsDraws(pack) && IsSound(pack) ? RewardTables.Read(ConfigData.Instance.giftConfigData[pack].awards).Sum(static library => library.num) : 0;

    /// <summary>All that can be drawn from it; nothing for packs with a list.</summary>
    public static List<RewardAttr> Finds(int pack)
        => Draws(pack) == 0 ? [] : [.. RewardTables.Read(ConfigData.Instance.giftConfigData[pack].awards)
            .SelectMany(static library => new DropLibraryItem(ConfigData.Instance.dropLibraryData[library.itemId]).dataList)
            .Select(static find => new RewardAttr(find.itemId, find.count))];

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
