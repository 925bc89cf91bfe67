namespace Game.Screens;

/// <summary>
/// The two texts to which the player agrees. Phones have the publisher's pages, elsewhere they stand on the web, and without an address
/// the game shows them itself.
/// </summary>
public static class Terms
{
    /// <summary>There the publisher has a page for everything.</summary>
    public static bool IsOnPhone => Platform.Current is { IsAndroid: true } or { IsIOS: true };

    public static void ShowPrivacy() => Show("privacyPage", UserJumpAPI.jumpUserprivacyPage);

    public static void ShowAgreement() => Show("agreementPage", UserJumpAPI.jumpUserServerPage);

    private static void Show(string setting, Action publishersPage)
    {
        var address = USDKUtils.UServerData.GetServerParamS(setting, "");
        if (IsOnPhone) publishersPage();
        else if (address != "") Web.Open(address);
        else UserPolicyPanel.Read();
    }
}
