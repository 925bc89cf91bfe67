namespace Game.Data;

/// <summary>Which amounts of diamonds were bought before, and whether the day after the spring pack has come.</summary>
public static partial class DataManagerExternal
{
    private const string FirstBuysKey = "HaveBuyInfo";

    public static List<FirstBuyInfo> dir_BuyInfo = [];

    public static void LoadFirstBuy(this DataManager instance)
        => dir_BuyInfo = SaveText.ParseList(UPlayerUtils.GetString(FirstBuysKey, ""), 2, numbers => new FirstBuyInfo(numbers[0], numbers[1]), ';');

    /// <summary>Whether this is the first purchase of an amount. The shops of phone companies have no bonus for it.</summary>
    public static bool IsFirstBuy(this DataManager instance, int num)
        => !USDKUtils.UChannelID.IsOperators && !dir_BuyInfo.Exists(purchase => purchase.buyNum == num);

    public static void SaveFirstBuy(this DataManager instance, FirstBuyInfo buyInfo)
    {
        dir_BuyInfo.Add(buyInfo);
        UPlayerUtils.Save(FirstBuysKey, SaveText.OfList(dir_BuyInfo, purchase => $"{purchase.buyNum}_{purchase.status}", ';'));
    }

    public static bool IsSpringSecDay(this DataManager instance)
        => DataManager.Instance.GetCurSeverTime().Date > DataManager.Instance.SpringBuyTime.Date;
}
