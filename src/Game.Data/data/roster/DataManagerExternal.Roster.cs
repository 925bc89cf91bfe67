namespace Game.Data;

/// <summary>Lists of heroes, and checks whether they can be improved.</summary>
public static partial class DataManagerExternal
{
    /// <summary>The share of the list price in diamonds that a step costs if it is also paid with the hero's pieces.</summary>
    public const float DiamondFactorWithPieces = 0.6f;

    /// <summary>Owned heroes in slot order.</summary>
    public static List<int> GetAllGetRole(this DataManager instance)
        => RosterHero.All.Select(hero => hero.Id).Where(id => UDataSupport.Instance.GetItemCount(id) > 0).ToList();

    public static bool CheckAllRoleCount(this DataManager instance, int count) => instance.GetAllGetRole().Count >= count;

    /// <summary>Owned heroes, the strongest first. Each hero's power is computed once.</summary>
    public static List<int> GetHaveRoleId(this DataManager instance)
        => instance.GetAllGetRole().Select(id => (id, power: HeroPower.Of(instance, id))).OrderByDescending(hero => hero.power)
            .Select(hero => hero.id).ToList();

    /// <summary>All heroes as the roster shows them: owned ones by rank, then the others by stars.</summary>
    public static List<UDataItem> GetRoleIdSort(this DataManager instance)
    {
        var rows = HeroRows().ToLookup(row => UDataSupport.Instance.GetItemCount(row.id) > 0);
        return [.. rows[true].OrderByDescending(row => instance.RankOf(row.id)), .. rows[false].OrderByDescending(row => row.stars)];
    }

    /// <summary>All heroes as the PVP choice shows them: owned ones and today's trial heroes by rank, then the others by stars.</summary>
    public static List<UDataItem> GetPvpRoleIdSort(this DataManager instance)
    {
        var trialHeroes = instance.pvpHelper.DailyTestRole;
        var rowsByOwned = HeroRows().ToLookup(row => UDataSupport.Instance.GetItemCount(row.id) > 0);
        var rowsByTrial = rowsByOwned[false].ToLookup(row => trialHeroes.Contains((RolesId)row.id));
        return
        [
            .. rowsByOwned[true].OrderByDescending(row => instance.RankOf(row.id)),
            .. rowsByTrial[true].OrderByDescending(row => instance.RankOf(row.id)),
            .. rowsByTrial[false].OrderByDescending(row => row.stars),
        ];
    }

    /// <summary>
    /// Whether the player can pay for a step of a hero's rank or points. Pieces are the hero's own. Only the first price that isn't 0 is
    /// checked, in the order gold, diamonds, pieces.
    /// </summary>
    public static bool IsCanUp(this DataManager instance, UPayItem? price, int heroId)
    {
        if (price == null) return false;
        var usesPieces = price.priceInFragments is { Count: > 0 };
        var diamonds = usesPieces ? (int)(price.priceInDiamond * DiamondFactorWithPieces) : price.priceInDiamond;
        if (price.priceInCoin != 0) return UDataSupport.Instance.CoinCount >= price.priceInCoin;
        if (diamonds != 0) return UDataSupport.Instance.DiamondCount >= diamonds;
        return usesPieces && UDataSupport.Instance.GetItemCount(instance.GetPlayerPieceId(heroId)) >= price.priceInFragments![0].Count;
    }

    /// <summary>Whether an owned hero's points can be raised now: the rank isn't at its limit, and the player can pay.</summary>
    public static bool CanRaisePoints(this DataManager instance, int heroId)
    {
        var rank = UDataManager.GetValueById<UDataItem>(instance.GetPlayerQualityId(heroId));
        if (instance.RankOf(heroId) >= (rank?.levelLimit ?? 0)) return false;
        var points = UDataSupport.Instance.GetItemLevel(instance.GetPlayerPointId(heroId));
        return instance.IsCanUp(USDKUtils.UPay.GetPayConfigItem((int)ItemIdEnum.通用节点, points, UDealPayReason.升级, forceMath: false), heroId);
    }

    /// <summary>Whether any hero can be bought, or any owned hero's points can be raised.</summary>
    public static bool CheckRolePoint(this DataManager instance)
    {
        foreach (var hero in RosterHero.All)
        {
            var isOwned = UDataSupport.Instance.GetItemCount(hero.Id) > 0;
            var canImprove = isOwned
                ? instance.CanRaisePoints(hero.Id)
                : UDataSupport.Instance.IsCanUp(USDKUtils.UPay.GetPayConfigItem(hero.Id, 1, UDealPayReason.购买, forceMath: false), isBuyRole: false);
            if (canImprove) return true;
        }
        return false;
    }

    private static IEnumerable<UDataItem> HeroRows()
        => RosterHero.All.Select(hero => UDataManager.GetValueById<UDataItem>(hero.Id)).OfType<UDataItem>();
}
