using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The publisher's web pages, and the player data that is passed to them.</summary>
public sealed partial class UTervolk
{
    public void OpenKefu()
    {
        if (InEditor) Web.Open(USDKLinker.Instance?.webServerPC + "/korn/index.php?m=Top&a=kefu");
        else CallMethod("showKefu");
    }

    public void GetAdPage()
    {
        SetParamJson();
        CallMethod("getAdPage");
    }

    public void OpenWebPage(string data, string linkType)
    {
        if (!IsHaveInternet)
        {
            ShowAlertTip(mLanguageInf.getNetErrorTip());
        }
        else if (InEditor)
        {
            var linker = USDKLinker.Instance;
            var playerQuery = $"&appid={Texts.Of(appId)}&uid={linker?.testServerUid}&channel_id={getChannelID()}";
            Web.Open($"{linker?.webServerPC}/korn/index.php?m=Top{playerQuery}");
        }
        else
        {
            SetParamJson();
            ShowWebPage(data, linkType);
        }
    }

    public void ShowWebPage(string data, string id)
    {
        CallMethod("setPlayerData", data);
        CallMethod("showWebPage", id);
    }

    public void ShowMailDialog(string linkType)
    {
        SetParamJson();
        CallMethod("getMailPage");
    }

    public void OpenOnlineChatRoom(int vipLevel)
    {
        if (InEditor) Web.Open($"{USDKLinker.Instance?.chatPagePC}?nickname={Uri.EscapeDataString(NickName)}&vip={Texts.Of(vipLevel)}&sex=1");
        else CallMethod("onlineChatRoom", vipLevel);
    }

    /// <summary>Whether an activity page is available; if not, a notice can explain why.</summary>
    public bool ShowActivityPage(bool autoAlertTip)
    {
        SetParamJson();
        if (mJavaClass == null) return true;
        var isOpen = mJavaClass.Call<bool>("getActivityPage");
        if (!isOpen && autoAlertTip) ShowAlertTip(IsHaveInternet ? mLanguageInf.getActivityNotOpenTip() : mLanguageInf.getNetErrorTip());
        return isOpen;
    }

    public void ShowInitAdBuyPosition(int position) => CallMethod("showInitAdByPositionT", position);

    public string getParamJson(string linkType)
    {
        var text = Json.Write(new JsonObject
        {
            ["distance"] = URank.highestDistance,
            ["score"] = URank.highestScore,
            ["dropCount"] = UInnerDataManager.PakcageData,
            ["dayCharge"] = UPayment.TodayPay,
            ["totalPrice"] = UPayment.TotalPay,
            ["level"] = UInnerDataManager.MaxLevel,
            ["linkType"] = linkType,
        });
        DravoLog.Log("getParamJson:" + text);
        return text;
    }

    private void SetParamJson()
    {
        if (mJavaClass == null) return;
        CallMethod("setPlayerScore", URank.highestScore);
        CallMethod("setPlayerDayCharge", (int)UPayment.TodayPay);
        CallMethod("setPlayerTotalPrice", (int)UPayment.TotalPay);
        CallMethod("setPlayerLevel", UInnerDataManager.MaxLevel);
        CallMethod("setPlayerDropCount", UInnerDataManager.PakcageData);
    }
}
