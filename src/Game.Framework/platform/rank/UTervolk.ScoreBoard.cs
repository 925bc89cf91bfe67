using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>Access to the publisher's score board.</summary>
public sealed partial class UTervolk
{
    private Action<string>? OnGotRankDataCB;

    /// <summary>Without a network, the callback isn't called.</summary>
    public void GetGameRank(Action<string> callBack)
    {
        if (!IsHaveInternet)
        {
            ShowAlertTip(mLanguageInf.getNetErrorTip());
            return;
        }
        OnGotRankDataCB = callBack;
        if (InEditor)
        {
            var url = $"{USDKLinker.Instance?.userServerPC}/haskorn/getAddRank/?app_id={Texts.Of(appId)}";
            StartRoutine(TestOnPC(url, nameof(OnGotRankInfo)));
        }
        else if (mJavaClass != null)
        {
            mJavaClass.Call("getAddRankT", "0", nameof(OnGotRankInfo));
        }
        else
        {
            OnGotRankInfo("");
        }
    }

    public void OnGotRankInfo(string text) => OnGotRankDataCB?.Invoke(text);

    public void submitRankScore(int score)
    {
        if (!IsHaveInternet) return;
        var entry = new JsonObject
        {
            ["score"] = score,
            ["startTime"] = "0",
            ["nickname"] = NickName,
            // The board uses this field for the date.
            ["distance"] = Time.Clock.Now.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture),
        };
        mJavaClass?.Call("addRankDataT", Json.Write(entry), "");
    }
}
