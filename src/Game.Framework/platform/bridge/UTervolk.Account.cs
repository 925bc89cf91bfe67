using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The player's account, and logins of other app stores.</summary>
public sealed partial class UTervolk
{
    internal const string UnknownUser = "******";
    internal const string RenamedKey = "is_user_nickname_has_modify___-1111";
    private const string NicknameKey = "nickname";

    private Action<bool, string>? mUpdateNicknameCallback;

    public static event Action<bool>? OnChannelLoginListener;

    public string UID
    {
        get
        {
            if (InEditor) return USDKLinker.Instance?.testUIDPC ?? "";
            return mJavaClass?.Call<string>("getUid") ?? UnknownUser;
        }
    }

    public string NickName
    {
        get
        {
            if (InEditor) return UPlayerUtils.GetString(NicknameKey, "PC_" + Device.Current.Name);
            return mJavaClass?.Call<string>("getNickNameT") ?? "";
        }
    }

    /// <summary>These app stores require a confirmation screen for payments.</summary>
    public bool IsForceValidateUIChannel
        => USDKUtils.UChannelID.IsOppo || USDKUtils.UChannelID.Is4399 || USDKUtils.UChannelID.IsHuawei || USDKUtils.UChannelID.IsVIVO;

    public void UpdateNickName(string nickName, string phoneNum, Action<bool, string>? callback)
    {
        if (!IsHaveInternet)
        {
            ShowAlertTip(mLanguageInf.getNetErrorTip());
            callback?.Invoke(false, "网络无连接");
            return;
        }
        mUpdateNicknameCallback = callback;
        if (InEditor && UServerTest.Instance is { } server)
        {
            server.getFromServer_("user/updateUser", new() { ["nickname"] = nickName, ["phone"] = phoneNum }, IsNameOK);
            return;
        }
        if (InEditor) IsNameOK(Json.Write(new JsonObject { ["status"] = 1, ["nickname"] = nickName }));
        else if (mJavaClass != null) mJavaClass.Call("updateUserT", nickName, phoneNum, nameof(IsNameOK));
        else IsNameOK("");
    }

    /// <summary>Receives the answer to <see cref="UpdateNickName"/>.</summary>
    public void IsNameOK(string res)
    {
        USDKUtils.LogOnTestChannel("修改昵称服务器返回:" + res);
        var reply = Json.ReadObject(res);
        var status = reply.Text("status");
        if (status == "0") ShowAlertTip(mLanguageInf.getSensitivewordTip());
        if (status == "1")
        {
            UPlayerUtils.Save(RenamedKey, 1);
            if (InEditor && reply.ContainsKey("nickname")) UPlayerUtils.Save(NicknameKey, reply.Text("nickname"));
        }
        mUpdateNicknameCallback?.Invoke(status == "1", res);
    }

    public void LeShiLoginStatus(string status) => OnChannelLoginResult(Texts.ToInt(status) == 1);
    public void LoginQHSuccess() => OnChannelLoginResult(isLoginSuccess: true);
    public void LoginAZSuccess() => OnChannelLoginResult(isLoginSuccess: true);

    public void OnChannelLoginResult(bool isLoginSuccess) => OnChannelLoginListener?.Invoke(isLoginSuccess);

    public void addMemWatcher() => CallMethod("addMemListener");
}
