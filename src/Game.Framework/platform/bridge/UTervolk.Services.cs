using System.Text.Json;

namespace Game.Framework;

/// <summary>Gift codes, the clipboard, and other small platform queries.</summary>
public sealed partial class UTervolk
{
    private readonly Dictionary<string, Action<string>> callbacks = [];
    private Action<bool, string>? mGotCDKeyResult;

    public void GetCDKeyData(string cdKey, Action<bool, string>? callback)
    {
        if (!IsHaveInternet)
        {
            ShowAlertTip(mLanguageInf.getNetErrorTip());
            callback?.Invoke(false, "网络异常");
            return;
        }
        mGotCDKeyResult = callback;
        if (InEditor) OnGotCDKeyData("");
        else if (mJavaClass != null) mJavaClass.Call("getCDKeyT", cdKey, nameof(OnGotCDKeyData));
        else callback?.Invoke(false, "");
    }

    public void OnGotCDKeyData(string data)
    {
        if (data == "")
        {
            ShowAlertTip(mLanguageInf.getInvalidTip());
            mGotCDKeyResult?.Invoke(false, data);
            return;
        }
        USDKUtils.LogOnTestChannel("onGotCDKeyData:" + data);
        giveUserReward(data);
        mGotCDKeyResult?.Invoke(Json.Read(data).Text("status") == "1", data);
    }

    /// <summary>Calls a method that only the publisher's class knows. Answers go to the latest caller of that method.</summary>
    public void CallCommonMethod(string methodKey, Dictionary<string, string>? param, Action<string> callback)
    {
        callbacks[methodKey] = callback;
        var text = param == null ? "" : Json.Write(JsonSerializer.SerializeToNode(param)!);
        if (InEditor) DravoLog.Log($"调用SDK方法 :{methodKey}({text})");
        mJavaClass?.Call("commonMethodT", methodKey, text, nameof(CallCommonMethodCallback));
    }

    public void CallCommonMethodCallback(string param)
    {
        if (callbacks.TryGetValue(Json.Read(param).Text("name"), out var callback)) callback(param);
    }

    public bool CanShowLottery() => USDKUtils.UServerData.GetServerParamB("RandomControl", defaultVal: false);

    public int GetSignedDay() => -1;

    /// <summary>Whether a purchase needs its own confirmation screen.</summary>
    public bool UseValidateUI(bool isGift = false)
        => IsForceValidateUIChannel
           || (isGift && UPayment.Instance?.paySDK is { IsSpecialUser: true })
           || USDKUtils.UServerData.GetServerParamB("ShowBtUI", defaultVal: true);

    public bool hasSpreadData() => InEditor || (mJavaClass?.Call<bool>("hasSpreadData") ?? false);

    public void showSpreadDialog(Action<bool> callback)
    {
        if (mJavaClass == null)
        {
            callback(InEditor);
            return;
        }
        var receiverName = UTools_StringCallback.newInstance("showSpreadDialog", text => callback(Texts.ToInt(text) == 1));
        mJavaClass.Call("showSpreadDialog", receiverName);
    }

    public void GetClipboardContent(Action<string> callback)
    {
        if (mJavaClass != null) mJavaClass.Call("getClipboardStr", UTools_StringCallback.newInstance("GetClipboardContent", callback));
        else if (!InEditor) callback("");
    }

    public void CopyMessageToClipboard(string message) => CallMethod("setClipboardStr", message);

    public bool isFormGameCenter() => InEditor || (mJavaClass?.Call<bool>("isFormGameCenter") ?? false);

    public void launchGameCenter() => CallMethod("launchGameCenter");
}
