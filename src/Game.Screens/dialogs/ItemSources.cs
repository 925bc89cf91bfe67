namespace Game.Screens;

using static ItemIdEnum;

/// <summary>Where an item can be got. The shop is given by its tab, 0 for none.</summary>
public sealed record ItemSources
{
    private static readonly ItemSources Nowhere = new();

    public VideoWatchPos? Video { get; init; }
    public bool Level { get; init; }
    /// <summary>Whether the way to the levels is closed during a battle.</summary>
    public bool IsClosedInBattle { get; init; }
    public int ShopTab { get; init; }
    public bool Draws { get; init; }
    public bool Compose { get; init; }
    /// <summary>Whether a gift pack holds the item. False if the pack costs real money and none can be charged.</summary>
    public bool Gift { get; init; }
    public bool Laboratory { get; init; }
    public bool Element { get; init; }
    public bool Duel { get; init; }
    public bool Event { get; init; }

    public static ItemSources Of(int itemId)
    {
        var item = (ItemIdEnum)itemId;
        switch (item)
        {
            case 能源晶体: return new() { Video = VideoWatchPos.LackHolyItem, Level = true };
            case >= 翡翠石 and <= 玛瑙石: return new() { Video = VideoWatchPos.LackHolyItem, ShopTab = ShopPanel.Packs, Draws = true };
            case 等离子精魄: return new() { ShopTab = ShopPanel.Packs };
            case 改名卡: return new() { ShopTab = ShopPanel.MedalStore };
            case >= 精铁石 and <= 金刚石:
                return new()
                {
                    Video = VideoWatchPos.LackDeviceItem, Level = true, IsClosedInBattle = true,
                    ShopTab = ShopPanel.RotatingStore, Compose = item > 精铁石,
                };
        }
        if (DataManager.Instance.PlayerPieceIds.Contains(itemId)) return OfPiece(item) with { Video = VideoWatchPos.LackLMRPiece };
        // Packs with cards cost real money.
        if (ItemRange.IsCard(itemId)) return new() { ShopTab = USDKUtils.UPay.CanCharge ? ShopPanel.Packs : ShopPanel.RotatingStore, Draws = true };
        if (item is >= 力量因子 and <= 智力因子) return new() { Laboratory = true, Gift = USDKUtils.UPay.CanCharge };
        if (item == 宓罗斯之星碎片 || ItemRange.IsCapsule(itemId)) return new() { Laboratory = true };
        if (ItemRange.IsCardPiece(itemId)) return new() { Element = true };
        DravoLog.Error("检查这个物品应该在哪个界面获得！！！", itemId);
        return Nowhere;
    }

    /// <summary>Heroes that were added later have sources of their own.</summary>
    private static ItemSources OfPiece(ItemIdEnum piece) => piece switch
    {
        蒙托碎片 => new() { Draws = true },
        帕洛弥亚碎片 => new() { Duel = true },
        博兰卓碎片 or 库兹碎片 => new() { Event = true },
        >= 霍瑞碎片 => new() { ShopTab = ShopPanel.Packs, Gift = piece == 瓦伦贡达碎片 },
        _ => new() { ShopTab = ShopPanel.Packs, Draws = true, Gift = piece is >= 斐恩琉瑟碎片 and <= 斐恩薇丝碎片 && USDKUtils.UPay.CanCharge },
    };
}
