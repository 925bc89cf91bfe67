namespace Game.Framework;

/// <summary>Queries to the payment class, with fallbacks if it is missing.</summary>
public sealed partial class UPaymentSDK
{
    private string phoneCardSymbl = "";
    private string _bwcCode = "";

    // Reading one of the first two properties also logs the answer.
    public bool IsCTCard => LogAnswer(InEditor ? Linker is { mIsCTCardPC: true } : QueryFlag("isCT"), "当前使用的是电信卡", "当前使用的不是电信卡");
    public bool IsCMCard => LogAnswer(InEditor ? Linker is { mIsCMUserPC: true } : QueryFlag("isCMuser"), "当前使用的是移动卡", "当前使用的不是移动卡");
    public bool IsCUCard => InEditor ? Linker is { mIsCUCardPC: true } : GetPhoneCardSymbol() == "CU";

    public string BwcCode
    {
        get
        {
            if (_bwcCode != "") return _bwcCode;
            if (InEditor || mJavaClass == null) return "0";
            _bwcCode = mJavaClass.Call<string>("getBwcCode") ?? "";
            return _bwcCode;
        }
    }

    /// <summary>A player who needs an additional confirmation before paying.</summary>
    public bool IsSpecialUser
        => UPayment.keepSpecialFunc && USDKUtils.UServerData.GetServerParamB("SpecialControl", defaultVal: true)
           && (InEditor ? Linker is { mIsSpecialUserPC: true } : BwcCode.Trim() == "1");

    /// <summary>Players who have never paid may be offered a small gift.</summary>
    public bool NeedShowSmallGiftPush
        => UPayment.keepSpecialFunc && USDKUtils.UServerData.GetServerParamB("issamllpaypush", defaultVal: false) && UPayment.TotalPay <= 0
           && (!InEditor || Linker is { mNeedShowSmallGiftPushPC: true });

    public bool MonthlyStatus => InEditor ? Linker is { mIsMonthlyStatusPC: true } : QueryFlag("getMonthlyStatus");

    public void InitOperator() => mJavaClass?.Call("initOperator", JavaClass.Activity);
    public void SetMobileNet(bool isOpen) => mJavaClass?.Call("setMobileNet", JavaClass.Activity, isOpen);

    /// <summary>On a phone, the payment class asks for confirmation first.</summary>
    public void exitGame()
    {
        if (mJavaClass == null) World.Quit();
        else mJavaClass.Call("exitGame", JavaClass.Activity);
    }

    public bool HaveMoreGame() => QueryFlag("haveMoreGame");
    public void StartMoreGame() => mJavaClass?.Call("startMoreGame", JavaClass.Activity);
    public bool IsMusicOpen() => mJavaClass == null || QueryFlag("isMusicon");

    public string GetAbout() => InEditor ? "这里是关于信息文本" : mJavaClass?.Call<string>("getaboutstr") ?? "";
    public string GetHelp() => InEditor ? "这里是帮助信息文本" : mJavaClass?.Call<string>("gethelpstr") ?? "";

    /// <summary>The mobile operator: "CU", "CM" or "CT".</summary>
    public string GetPhoneCardSymbol()
    {
        if (phoneCardSymbl == "" && !InEditor) phoneCardSymbl = mJavaClass?.Call<string>("getPcardType", JavaClass.Activity) ?? "";
        return phoneCardSymbl;
    }

    private bool QueryFlag(string method) => mJavaClass?.Call<bool>(method) ?? false;

    private static bool LogAnswer(bool answer, string positiveMessage, string negativeMessage)
    {
        DravoLog.Log(answer ? positiveMessage : negativeMessage);
        return answer;
    }
}
