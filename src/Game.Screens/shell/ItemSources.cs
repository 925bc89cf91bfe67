namespace Game;

/// <summary>Which doors lead to an item. The shop is told by its tab, 0 for none.</summary>
public sealed record ItemSources
{
    private static readonly ItemSources Nowhere = new();

    public VideoWatchPos? Video { get; init; }
    public bool Level { get; init; }
    public bool IsClosedInBattle { get; init; }
    public int ShopTab { get; init; }
    public bool Draws { get; init; }
    public bool Compose { get; init; }
    public bool Gift { get; init; }
    public bool Laboratory { get; init; }
    public bool Element { get; init; }
    public bool Duel { get; init; }
    public bool Event { get; init; }

    public static ItemSources Of(int itemId)
    {
        var profile = DataManager.Instance;
        switch (itemId)
        {
            case 201: return new() { Video = VideoWatchPos.LackHolyItem, Level = true };
            case >= 202 and <= 206: return new() { Video = VideoWatchPos.LackHolyItem, ShopTab = 1, Draws = true };
            case 210: return new() { ShopTab = 1 };
            case >= 223 and <= 225:
                return new() { Video = VideoWatchPos.LackDeviceItem, Level = true, IsClosedInBattle = true, ShopTab = 2, Compose = itemId > 223 };
        }
        if (profile.PlayerPieceIds.Contains(itemId)) return OfPiece(itemId) with { Video = VideoWatchPos.LackLMRPiece };
        if (ItemRange.IsCard(itemId)) return new() { ShopTab = 1, Draws = true };
        if (itemId is >= 81 and <= 83) return new() { Laboratory = true, Gift = true };
        if (itemId == 84 || ItemRange.IsCapsule(itemId)) return new() { Laboratory = true };
        if (ItemRange.IsCardPiece(itemId)) return new() { Element = true };
        DravoLog.Error("检查这个物品应该在哪个界面获得！！！", itemId);
        return Nowhere;
    }

    private static ItemSources OfPiece(int itemId) => itemId switch
    {
        >= 559 and <= 563 or 1051 or 1052 or 1054 or 1056 => new() { ShopTab = 1, Gift = itemId == 560 },
        1053 => new() { Draws = true },
        1055 => new() { Duel = true },
        1057 or 1058 => new() { Event = true },
        _ => new() { ShopTab = 1, Draws = true, Gift = itemId is >= 551 and <= 553 },
    };
}
