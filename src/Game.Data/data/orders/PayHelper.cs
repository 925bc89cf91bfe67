namespace Game;

/// <summary>
/// How screens buy and pay for upgrades. While one runs, the screen is covered and the back key rests. A purchase and an upgrade can be
/// open together.
/// </summary>
public static class PayHelper
{
    private const int ShopPage = 2;

    /// <summary>Bonus for the first purchase of an amount of diamonds.</summary>
    private static readonly Dictionary<int, int> FirstBonus = new() { [1826] = 1494, [3168] = 2592, [6248] = 5112, [12760] = 10440 };

    /// <summary>What counts for events: up to an amount bought, so much.</summary>
    private static readonly (int UpTo, int Counts)[] Tally =
        [(100, 100), (462, 420), (1826, 1660), (3168, 2880), (6248, 5680), (12760, 11600)];

    private static int open;

    static PayHelper() => World.Emptied += () => open = 0;

    public static void BuyNew(
        UPayItem? payItem, int itemId, int buyCount, int pageId, bool needCheckConfirm, Action<UPayResult, int, int>? callback,
        bool callChargeWhenCoinOrDiamondNotEnough)
    {
        Begin();
        USDKUtils.UPay.Buy(payItem, itemId, LeastAmount(itemId, buyCount, pageId), pageId, needCheckConfirm, (result, first, second) =>
        {
            End();
            if (result.code == UPayResultCode.计费失败) TellFailure(second);
            if (result.code == UPayResultCode.计费成功) CountDiamonds(itemId, buyCount);
            callback?.Invoke(result, first, second);
        }, callChargeWhenCoinOrDiamondNotEnough);
    }

    public static void UpgradeNew(
        UPayItem? payItem, int itemId, int toLevel, int pageId, Action<UPayResult, int, int>? callback,
        bool callChargeWhenCoinOrDiamondNotEnough)
    {
        Begin();
        USDKUtils.UPay.Upgrade(payItem, itemId, toLevel, pageId, (result, first, second) =>
        {
            End();
            if (result.code == UPayResultCode.计费失败 && UIHelp.Instance is not { isOnekeyUpLv: true }) TellFailure(second);
            callback?.Invoke(result, first, second);
        }, callChargeWhenCoinOrDiamondNotEnough);
    }

    /// <summary>Tiny purchases of currency aren't worth a payment.</summary>
    private static int LeastAmount(int itemId, int count, int pageId) => itemId switch
    {
        (int)ItemIdEnum.金币 when pageId != ShopPage && count < 101 => 200,
        (int)ItemIdEnum.钻石 when pageId != ShopPage && count < 26 => 100,
        _ => count,
    };

    private static void Begin()
    {
        if (open++ > 0 || UIHelp.Instance is not { } screens || UPanelManager.Instance is not { } panels) return;
        screens.isBack = panels.UseDefaultBackKey;
        screens.SetPayLoading(true);
        panels.UseDefaultBackKey = false;
    }

    private static void End()
    {
        if (--open > 0 || UIHelp.Instance is not { } screens || UPanelManager.Instance is not { } panels) return;
        screens.SetPayLoading(false);
        panels.UseDefaultBackKey = screens.isBack;
    }

    private static void TellFailure(int paidWith)
    {
        // A desktop sells nothing for money, and its payment service has said so already.
        if (paidWith == (int)UPayType.计费点 && Platform.Current.Kind == PlatformKind.Desktop) return;
        if (!UIHelp.isIOS) CommonMgr.mInstance.UI?.ShowTips(Language.Of("购买失败，若您扣款成功，且您未获得所购物品，请尝试重启游戏。"));
    }

    private static void CountDiamonds(int itemId, int asked)
    {
        var profile = DataManager.Instance;
        if (itemId == (int)ItemIdEnum.首充钻石礼包) profile.BuyDiamondCount += 50;
        if (itemId != (int)ItemIdEnum.钻石) return;
        if (FirstBonus.TryGetValue(asked, out var bonus) && profile.IsFirstBuy(asked)) UDataSupport.Instance.AddDiamond(bonus);
        profile.BuyDiamondCount += Array.Find(Tally, step => asked <= step.UpTo).Counts;
    }
}
