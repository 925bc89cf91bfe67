namespace Game.Framework;

/// <summary>Makes the login of a shop.</summary>
public static class USDKFactory
{
    public static USDKInstance CreateSDKInstance(USDKType type) => type switch
    {
        USDKType.Qihoo => new UQihooSDKInstance(),
        USDKType.Baidu => new UBaiduSDKInstance(),
        USDKType.PPS => new UPPSSDKInstance(),
        USDKType.AnZhi => new UAnZhiSDKInstance(),
        USDKType.Momo => new UMomoSDKInstance(),
        USDKType.LeTV => new ULeTVSdkInstance(),
        _ => new USDKInstance(),
    };
}
