namespace Game.Data;

/// <summary>
/// Opens gift packs and gives the player their contents. The rows of some packs list drop libraries instead of items, with the number of draws
/// from each.
/// </summary>
internal static class GiftPacks
{
    /// <summary>The items that stand for any card with three or with five stars.</summary>
    private const int AnyThreeStarCard = 257, AnyFiveStarCard = 259;
    /// <summary>The drop libraries from which two packs draw an item in addition to their list.</summary>
    private const int DeviceLibrary = 91, CardLibrary = 92;
    /// <summary>The New Year pack brings a card from this one on, up to the last one of four stars.</summary>
    private const int FirstNewYearCard = 143;

    /// <summary>The best device of each slot.</summary>
    private static readonly int[] BestDevices = [729, 779, 829, 879, 929, 979];

    /// <summary>
    /// The item that is shown for the random part of a pack: one that stands for any card with a number of stars, or the pack itself.
    /// </summary>
    private static readonly (int Pack, int ShownItem)[] Surprises =
    [
        ((int)ItemIdEnum.神秘卡牌礼包, AnyFiveStarCard), ((int)ItemIdEnum.斐恩新春礼包, AnyThreeStarCard),
        ((int)ItemIdEnum.橙装大礼包, (int)ItemIdEnum.橙装大礼包), (MissionorderInterface.FirstLevelPack, AnyThreeStarCard),
    ];

    public static List<RewardAttr> Open(int pack, int count = 1)
    {
        if (!ConfigData.Instance.giftConfigData.TryGetValue(pack, out var row))
        {
            DravoLog.Error($"there is no pack {pack}");
            return [];
        }
        List<RewardAttr> rewards = [.. RewardTables.Read(row.awards), .. DrawExtras(pack)];
        // The item that is drawn in addition to the list is drawn once for all packs, and multiplied.
        foreach (var reward in rewards) reward.num *= count;
        if (HasDraws(pack)) rewards = [.. rewards.SelectMany(static library => Draw(library.itemId, library.num))];
        return rewards.ConvertAll(Claims.Receive);
    }

    /// <summary>Whether the pack's row is valid. Check it before the player pays for the pack.</summary>
    public static bool IsValid(int pack)
    {
        var entries = ConfigData.Instance.giftConfigData.GetValueOrDefault(pack)?.awards.Split(';', StringSplitOptions.RemoveEmptyEntries) ?? [];
        return entries.Length > 0 && Array.TrueForAll(entries, IsValidEntry);

        bool IsValidEntry(string entry)
        {
            if (entry.Split(',') is not [var id, var count]) return false;
            if (!int.TryParse(id, out var itemId) || !int.TryParse(count, out var number) || number <= 0) return false;
            return HasDraws(pack) ? ConfigData.Instance.dropLibraryData.ContainsKey(itemId) : UDataManager.GetValueById<UDataItem>(itemId) != null;
        }
    }

    /// <summary>
    /// The contents as they are shown to the player. Random contents are shown as something that promises no more than they hold.
    /// </summary>
    public static List<RewardAttr> Contents(int pack)
    {
        if (!IsValid(pack)) return [];
        if (HasDraws(pack)) return [new RewardAttr(pack, 1)];
        var rewards = RewardTables.Read(ConfigData.Instance.giftConfigData[pack].awards);
        var shownItem = Array.Find(Surprises, surprise => surprise.Pack == pack).ShownItem;
        if (shownItem > 0) rewards.Insert(0, new RewardAttr(shownItem, 1));
        return rewards;
    }

    /// <summary>The number of draws from the pack; 0 for packs with a fixed list.</summary>
    public static int Draws(int pack)
    {
        if (!HasDraws(pack) || !IsValid(pack)) return 0;
        return RewardTables.Read(ConfigData.Instance.giftConfigData[pack].awards).Sum(static library => library.num);
    }

    /// <summary>Everything that can be drawn from the pack; empty for packs with a fixed list.</summary>
    public static List<RewardAttr> PossibleRewards(int pack)
    {
        if (Draws(pack) == 0) return [];
        return RewardTables.Read(ConfigData.Instance.giftConfigData[pack].awards)
            .SelectMany(static library => new DropLibraryItem(ConfigData.Instance.dropLibraryData[library.itemId]).dataList)
            .Select(static drop => new RewardAttr(drop.itemId, drop.count)).ToList();
    }

    private static bool HasDraws(int pack)
        => (ItemIdEnum)pack is ItemIdEnum.卢玛隆碎片礼包 or ItemIdEnum.低级装备礼包 or ItemIdEnum.高级装备礼包;

    private static IEnumerable<RewardAttr> DrawExtras(int pack) => pack switch
    {
        (int)ItemIdEnum.成长礼包结束 => Draw(DeviceLibrary, 1),
        (int)ItemIdEnum.橙装大礼包 => [new RewardAttr(DrawNewDevice(), 1)],
        (int)ItemIdEnum.神秘卡牌礼包 => [new RewardAttr(Dice.Int((int)ItemIdEnum.五星卡牌开始, (int)ItemIdEnum.五星卡牌结束), 1)],
        (int)ItemIdEnum.斐恩新春礼包 => [new RewardAttr(Dice.Int(FirstNewYearCard, (int)ItemIdEnum.五星卡牌开始), 1)],
        MissionorderInterface.FirstLevelPack => Draw(CardLibrary, 1),
        _ => [],
    };

    private static IEnumerable<RewardAttr> Draw(int libraryId, int count)
    {
        var drops = new DropLibraryItem(ConfigData.Instance.dropLibraryData[libraryId]);
        return Enumerable.Range(0, count).Select(_ => drops.GetRandomItem()).OfType<DropItemData>()
            .Select(static drop => new RewardAttr(drop.itemId, drop.count));
    }

    /// <summary>Draws a device that the player doesn't own yet, as long as there is one.</summary>
    private static int DrawNewDevice()
    {
        var profile = DataManager.Instance;
        var hero = (int)profile.CurPlayerId;
        var owned = profile.GetDevices(hero).Values.OfType<Device>().Concat(profile.GetUnusedDevices(hero))
            .Select(device => device.deviceId).ToHashSet();
        var missingDevices = Array.FindAll(BestDevices, id => !owned.Contains(id));
        if (missingDevices.Length == 0) missingDevices = BestDevices;
        return missingDevices[Dice.Int(0, missingDevices.Length)];
    }
}
