namespace Game.Data;

/// <summary>Amounts of diamonds that were bought before, and the day after the spring pack.</summary>
public static partial class DataManagerExternal
{
    private const string FirstBuysKey = "HaveBuyInfo";

    public static List<FirstBuyInfo> dir_BuyInfo = [];

    public static void LoadFirstBuy(this DataManager instance)
        => dir_BuyInfo = SaveText.List(UPlayerUtils.GetString(FirstBuysKey, ""), 2, numbers => new FirstBuyInfo(numbers[0], numbers[1]), ';');

    /// <summary>Phone companies' shops know no first purchase.</summary>
    public static bool IsFirstBuy(this DataManager instance, int num)
        => !USDKUtils.UChannelID.IsOperators && !dir_BuyInfo.Exists(bought => bought.buyNum == num);

    public static void SaveFirstBuy(this DataManager instance, FirstBuyInfo buyInfo)
    {
        dir_BuyInfo.Add(buyInfo);
        UPlayerUtils.Save(FirstBuysKey, SaveText.OfList(dir_BuyInfo, bought => $"{bought.buyNum}_{bought.status}", ';'));
    }

    public static bool IsSpringSecDay(this DataManager instance)
        => DataManager.Instance.GetCurSeverTime().Date > DataManager.Instance.SpringBuyTime.Date;
}
