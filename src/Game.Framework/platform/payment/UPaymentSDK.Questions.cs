namespace Game.Framework;

/// <summary>Queries to the payment class, with fallbacks if it is missing.</summary>
public sealed partial class UPaymentSDK
{
    private string phoneCardSymbl = "";
    private string _bwcCode = "";

    public bool IsCTCard => Logged(InEditor ? Link is { mIsCTCardPC: true } : Ask("isCT"), "当前使用的是电信卡", "当前使用的不是电信卡");
    public bool IsCMCard => Logged(InEditor ? Link is { mIsCMUserPC: true } : Ask("isCMuser"), "当前使用的是移动卡", "当前使用的不是移动卡");
    public bool IsCUCard => InEditor ? Link is { mIsCUCardPC: true } : GetPhoneCardSymbol() == "CU";

    public string BwcCode
    {
        get
        {
            if (_bwcCode != "") return _bwcCode;
            if (InEditor || mJavaClass == null) return "0";
            return _bwcCode = mJavaClass.Ask<string>("getBwcCode") ?? "";
        }
    }

    /// <summary>A player who needs an additional confirmation before paying.</summary>
    public bool IsSpecialUser
        => UPayment.keepSpecialFunc && USDKUtils.UServerData.GetServerParamB("SpecialControl", true)
           && (InEditor ? Link is { mIsSpecialUserPC: true } : BwcCode.Trim() == "1");

    /// <summary>Players who have never paid may be offered a small gift.</summary>
    public bool NeedShowSmallGiftPush
        => UPayment.keepSpecialFunc && USDKUtils.UServerData.GetServerParamB("issamllpaypush", false) && UPayment.TotalPay <= 0
           && (!InEditor || Link is { mNeedShowSmallGiftPushPC: true });

    public bool MonthlyStatus => InEditor ? Link is { mIsMonthlyStatusPC: true } : Ask("getMonthlyStatus");

    public void InitOperator() => mJavaClass?.Call("initOperator", JavaClass.Activity);
    public void SetMobileNet(bool isOpen) => mJavaClass?.Call("setMobileNet", JavaClass.Activity, isOpen);

    /// <summary>On a phone, the payment class asks for confirmation first.</summary>
    public void exitGame()
    {
        if (mJavaClass == null) World.Quit();
        else mJavaClass.Call("exitGame", JavaClass.Activity);
    }

    public bool HaveMoreGame() => Ask("haveMoreGame");
    public void StartMoreGame() => mJavaClass?.Call("startMoreGame", JavaClass.Activity);
    public bool IsMusicOpen() => mJavaClass == null || Ask("isMusicon");

    public string GetAbout() => InEditor ? "这里是关于信息文本" : mJavaClass?.Ask<string>("getaboutstr") ?? "";
    public string GetHelp() => InEditor ? "这里是帮助信息文本" : mJavaClass?.Ask<string>("gethelpstr") ?? "";

    /// <summary>The mobile operator: "CU", "CM" or "CT".</summary>
    public string GetPhoneCardSymbol()
    {
        if (phoneCardSymbl == "" && !InEditor) phoneCardSymbl = mJavaClass?.Ask<string>("getPcardType", JavaClass.Activity) ?? "";
        return phoneCardSymbl;
    }

    private bool Ask(string method) => mJavaClass?.Ask<bool>(method) ?? false;

    private static bool Logged(bool answer, string yes, string no)
    {
        DravoLog.Log(answer ? yes : no);
        return answer;
    }
}
