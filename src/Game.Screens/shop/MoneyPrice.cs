namespace Game.Screens;

/// <summary>The price of a pack in yuan. Some prices differ on iOS, where not every amount can be charged.</summary>
public static class MoneyPrice
{
    private static readonly Dictionary<int, string> IosPrices = new() { [(int)ItemIdEnum.成长礼包] = "40", [(int)ItemIdEnum.超越无限礼包] = "12" };

    public static string Of(int pack)
    {
        if (UIHelp.isIOS && IosPrices.TryGetValue(pack, out var iosPrice)) return iosPrice;
        return Texts.Of(USDKUtils.UPay.GetPayConfigItem(pack, count: 1, UDealPayReason.购买, forceMath: false)?.priceInRMB ?? 0);
    }
}
