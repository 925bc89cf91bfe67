namespace Game.Data;

/// <summary>The current time for all daily rules, timers and offers: the server's time on a phone, the computer's own elsewhere.</summary>
internal static class GameClock
{
    /// <summary>
    /// Whether the server's time was read before. The first read returns the start time itself, later ones add the running time.
    /// </summary>
    private static bool isHaveGetSever;

    static GameClock() => World.AfterReset += () => isHaveGetSever = false;

    public static DateTime Now
    {
        get
        {
            if (!HasServerTime || UPlayerUtils.GetInt("SeverTime", 0) == 0) return Time.Clock.Now;
            if (isHaveGetSever) return USDKUtils.UCommon.StartTime.AddSeconds((int)Time.RealNow);
            isHaveGetSever = true;
            return USDKUtils.UCommon.StartTime;
        }
    }

    private static bool HasServerTime => Platform.Current.Kind switch
    {
        PlatformKind.Android or PlatformKind.IPhone => true,
        PlatformKind.Editor => DataManager.Instance is not { TestCurTime: true },
        _ => false,
    };
}
