namespace Game.Data;

/// <summary>The present moment for every daily rule, timer and offer: the server's on a phone, the computer's own elsewhere.</summary>
internal static class GameClock
{
    /// <summary>The first look at the server's clock has been taken.</summary>
    private static bool isHaveGetSever;

    static GameClock() => World.Emptied += () => isHaveGetSever = false;

    public static DateTime Now
    {
        get
        {
            if (!IsServed || UPlayerUtils.GetInt("SeverTime", 0) == 0) return Time.Clock.Now;
            if (isHaveGetSever) return USDKUtils.UCommon.StartTime.AddSeconds((int)Time.Real);
            isHaveGetSever = true;
            return USDKUtils.UCommon.StartTime;
        }
    }

    private static bool IsServed => Platform.Current.Kind switch
    {
        PlatformKind.Android or PlatformKind.IPhone => true,
        PlatformKind.Editor => DataManager.Instance is not { TestCurTime: true },
        _ => false,
    };
}
