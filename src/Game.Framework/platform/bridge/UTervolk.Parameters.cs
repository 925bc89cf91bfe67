using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>Switches, values and time from the server.</summary>
public sealed partial class UTervolk
{
    private Action<string>? mOnGotPackageListDataCallback;

    /// <summary>Raised after every reply, whatever its content.</summary>
    public static event Action? OnGotPackageListData;

    public void getPackageListData(Action<string>? callback = null)
    {
        if (InEditor)
        {
            StartRoutine(TestOnPC(USDKLinker.Instance?.userServerPC + "/haskorn/getPacksList/", nameof(onGotPackageListData)));
            return;
        }
        mOnGotPackageListDataCallback = callback;
        mJavaClass?.Call("getPacksListT", nameof(onGotPackageListData));
    }

    public void onGotPackageListData(string data)
    {
        if (string.IsNullOrEmpty(data))
        {
            USDKUtils.LogOnTestChannel("服务器下发数据为空，检查appId或者网络是否正确");
        }
        else
        {
            USDKUtils.LogOnTestChannel("onGotPackageListData:" + data);
            try
            {
                ApplyReply(data);
            }
            catch (Exception error) when (error is FormatException or OverflowException)
            {
                DravoLog.Log("onGotPackageListData---" + error.Message);
            }
        }
        OnGotPackageListData?.Invoke();
        mOnGotPackageListDataCallback?.Invoke(data);
        if (UUILogCollect.Instance is not { } collector) return;
        collector.NeedSendToServer = USDKUtils.UServerData.GetServerParamB("logCollect", defaultVal: true);
    }

    /// <summary>Stores every value as text. Values from earlier replies stay unless they are replaced.</summary>
    public void ParseParam(JsonObject json)
    {
        foreach (var (key, value) in json)
        {
            if (key == "") continue;
            if (value == null) throw new FormatException(key + " is null");
            USDKUtils.UServerData.serverDynamicData[key] = value.Text();
            USDKUtils.LogOnTestChannel($"{key}==>{value.Text()}");
        }
    }

    /// <summary>Reading stops at the first error; values that were read before it stay.</summary>
    private void ApplyReply(string data)
    {
        var reply = Json.ReadObject(data);
        if (!reply.ContainsKey("status") || ParseInt(reply, "status") < 1) return;
        USDKUtils.UServerData.serverControlData = data;
        if (!reply.ContainsKey("param")) return;
        var param = reply["param"] as JsonObject ?? throw new FormatException("param is no object");
        ParseParam(param);
        if (InEditor && testParamKey != "") param[testParamKey] = testParamValue;
        ApplyBridgeParameters(param);
    }

    /// <summary>Applies the parameters that concern the bridge itself.</summary>
    private void ApplyBridgeParameters(JsonObject param)
    {
        var confirmKey = param.ContainsKey("showConfigDialog") ? "showConfigDialog" : "isShowCostConfirm";
        if (param.ContainsKey(confirmKey)) USDKUtils.UServerData.isNeedCurrencyConfirm = ParseInt(param, confirmKey) >= 1;
        if (param.ContainsKey("appLog")) UPlayerUtils.Save("appLog", param.Int("appLog"));
        USDKUtils.UServerData.isOpenChannelIcon = param.Int("channelIcon", USDKUtils.UServerData.isOpenChannelIcon ? 1 : 0) >= 1;
        startTime = Texts.ToDate(param.Text("datetimes"), startTime);
    }

    private static int ParseInt(JsonObject values, string key) => int.Parse(values.Text(key), CultureInfo.InvariantCulture);
}
