using System.Globalization;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>The server's switches, values and time.</summary>
public sealed partial class UTervolk
{
    private Action<string>? mOnGotPackageListDataCallback;

    /// <summary>Raised after every reply, whatever was in it.</summary>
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
            Accept(data);
        }
        OnGotPackageListData?.Invoke();
        mOnGotPackageListDataCallback?.Invoke(data);
        if (UUILogCollect.Instance is not { } collector) return;
        collector.NeedSendToServer = USDKUtils.UServerData.GetServerParamB("logCollect", true);
    }

    /// <summary>Keeps every value as its text. What an earlier reply brought stays unless this one has it too.</summary>
    public void ParseParam(JsonObject json)
    {
        foreach (var (key, value) in json)
        {
            if (key == "" || value == null) continue;
            USDKUtils.UServerData.serverDynamicData[key] = value.Text();
            USDKUtils.LogOnTestChannel($"{key}==>{value.Text()}");
        }
    }

    private void Accept(string data)
    {
        var reply = Json.ReadObject(data);
        if (!IsNumber(reply, "status", out var status) && reply.ContainsKey("status"))
        {
            DravoLog.Log("onGotPackageListData---the status is no number");
        }
        if (status < 1) return;
        USDKUtils.UServerData.serverControlData = data;
        if (reply.At("param") is not JsonObject param)
        {
            if (reply.ContainsKey("param")) DravoLog.Log("onGotPackageListData---param is no object");
            return;
        }
        ParseParam(param);
        if (InEditor && testParamKey != "") param[testParamKey] = testParamValue;
        Heed(param);
    }

    /// <summary>The parameters that the bridge itself follows. A value that can't be read changes nothing.</summary>
    private void Heed(JsonObject param)
    {
        var confirm = param.ContainsKey("showConfigDialog") ? "showConfigDialog" : "isShowCostConfirm";
        if (IsNumber(param, confirm, out var asks)) USDKUtils.UServerData.isNeedCurrencyConfirm = asks >= 1;
        if (param.ContainsKey("appLog")) UPlayerUtils.Save("appLog", param.Int("appLog"));
        if (IsNumber(param, "channelIcon", out var icon)) USDKUtils.UServerData.isOpenChannelIcon = icon >= 1;
        startTime = Texts.ToDate(param.Text("datetimes"), startTime);
    }

    private static bool IsNumber(JsonObject values, string key, out int number)
        => int.TryParse(values.Text(key), CultureInfo.InvariantCulture, out number);
}
