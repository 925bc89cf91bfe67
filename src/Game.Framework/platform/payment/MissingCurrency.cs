namespace Game.Framework;

/// <summary>
/// Tells the player about missing gold or diamonds where they can't be bought for money: how much is missing, and where to earn it.
/// </summary>
public static class MissingCurrency
{
    /// <summary>Returns false, without a message, if the currency can be bought.</summary>
    public static bool Show(int currency, int missing)
    {
        if (USDKUtils.UPay.CanCharge) return false;
        Tip.Show(Message(currency, missing));
        return true;
    }

    public static string Message(int currency, int missing)
    {
        var name = Language.Of(UInnerDataManager.GetItemName(currency));
        return $"{Language.Of("还差{0}", $"{name} x {Texts.Of(missing)}")}\n{Language.Of(Source(currency))}";
    }

    public static string Source(int currency)
        => currency == UConstants.COIN_ID ? "金币来自闯关、扫荡和金币关。" : "钻石都是打出来的：首次通关、每日任务、竞技场。";
}
