using System.Collections;

namespace Game.Framework;

/// <summary>
/// Lets developers test requests that normally only phones send, by querying one of the publisher's test servers. It belongs in a test scene, and
/// works only in developer mode.
/// </summary>
public sealed class UServerTest : Component
{
    private static UServerTest? _instance;

    public SDKType mSDKType;
    /// <summary>Addresses of the test servers, ending in "/".</summary>
    public string apiServer = "";
    public string accountServer = "";

    public static UServerTest? Instance
    {
        get
        {
            if (!_instance.Exists() && UTervolk.InEditor)
            {
                DravoLog.Error("你可以在场景中挂载UServerTest脚本，用来在PC上测试服务器的一些访问请求,手机无效");
            }
            return _instance.OrNull();
        }
    }

    /// <summary>Returns the body of any answer through the callback. The caller must run the routine.</summary>
    public IEnumerator getFromServer(string url, Dictionary<string, string>? datas, Action<string>? callback)
    {
        if (!UTervolk.InEditor || callback == null) yield break;
        var server = mSDKType switch
        {
            SDKType.安卓 or SDKType.国内IOS => apiServer,
            SDKType.海外IOS => accountServer,
            _ => "",
        };
        var request = Web.Post(server + url, [.. BasicForm(), .. datas ?? []]);
        yield return request;
        callback(request.Text);
    }

    /// <summary>Like <see cref="getFromServer"/>, but also runs the routine.</summary>
    public void getFromServer_(string url, Dictionary<string, string>? datas, Action<string>? callback)
        => StartRoutine(getFromServer(url, datas, callback));

    protected override void OnCreated()
    {
        if (!UTervolk.InEditor) return;
        Object.SurviveSceneLoads();
        _instance = this;
    }

    private static KeyValuePair<string, string>[] BasicForm() =>
    [
        new("channel_id", USDKUtils.UChannelID.Current),
        new("app_id", Texts.Of(USDKLinker.Instance?.appId ?? 0)),
        new("guid", USDKUtils.UUser.UID),
        new("uid", USDKUtils.UUser.UID),
        new("versionCode", Device.Current.GameVersion),
        new("unlock", "1"),
    ];
}
