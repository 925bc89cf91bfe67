using System.Globalization;

namespace Game.Framework;

/// <summary>The publisher's library for adverts and rewarded videos. Positions are numbers; those of videos are negative.</summary>
public static class KVTSDK
{
    public static readonly Push push = new();
    public static readonly User user = new();

    /// <summary>Optional listeners for the library's messages.</summary>
    public static SDKCallback? mInf;
    public static Action<string>? _onGotPackageListDataEvent;
    public static Action<string>? _onKVTMissOrderEvent;
    public static Action? _onRefuseStoragePermissionEvent;

    /// <summary>The server's last parameters as raw text, and all of them by name.</summary>
    public static string serverControlData = "";
    public static readonly Dictionary<string, string> serverDynamicData = [];
    public static readonly List<string> missOrdersBeforeEventReg = [];
    public static bool isAlreadyRefuseStoragePermission;

    static KVTSDK() => World.AfterReset += () =>
    {
        mInf = null;
        _onGotPackageListDataEvent = null;
        _onKVTMissOrderEvent = null;
        _onRefuseStoragePermissionEvent = null;
        serverControlData = "";
        isAlreadyRefuseStoragePermission = false;
        user.callback = null;
        serverDynamicData.Clear();
        missOrdersBeforeEventReg.Clear();
    };

    /// <summary>Calls back with success, the kind, the reason for a failure, and a number: the seconds to wait, or the amount earned.</summary>
    public static void ShowAdAndVideo(int position, Action<bool, PushType, AdPlayResultCode, int>? callback)
        => push.ShowAdAndVideo(position, callback);

    /// <summary>The available positions.</summary>
    public static List<int> getVideoDisplayPosInfo()
    {
        List<int> positions = [];
        foreach (var entry in Json.Read(push.getVideoPosInfo()).Items())
        {
            if (int.TryParse(entry.Text(), CultureInfo.InvariantCulture, out var position)) positions.Add(position);
        }
        return positions;
    }

    public static string getCountryCode() => user.getCountryCode();

    internal static PushType GetPushType(int position) => position < 0 ? PushType.Video : PushType.AD;
}
