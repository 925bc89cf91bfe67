namespace Game.Framework;

/// <summary>
/// Tells the player about missing gold or diamonds where they can't be bought for money: how much is missing, and where to earn it.
/// </summary>
public static class MissingCurrency
{
    /// <summary>Returns false, without a message, if the currency can be bought.</summary>
    public static bool Show(int currencyId, int missingCount)
    {
        if (USDKUtils.UPay.CanCharge) return false;
        Tip.Show(Message(currencyId, missingCount));
        return true;
    }

    public static string Message(int currencyId, int missingCount)
    {
        var name = Language.Of(UInnerDataManager.GetItemName(currencyId));
        var shortage = Language.Of("还差{0}", $"{name} x {Texts.Of(missingCount)}");
        return $"{shortage}\n{Language.Of(SourceHint(currencyId))}";
    }

    public static string SourceHint(int currencyId)
        => currencyId == UConstants.COIN_ID ? "金币来自闯关、扫荡和金币关。" : "钻石都是打出来的：首次通关、任务、竞技场。";
}
