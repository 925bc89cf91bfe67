namespace Game.Screens;

/// <summary>
/// The two texts to which the player agrees. Phones have the publisher's pages, elsewhere they stand on the web, and without an address
/// the game shows them itself.
/// </summary>
public static class Terms
{
    private const string Privacy = "privacyPage";
    private const string Agreement = "agreementPage";

    /// <summary>There the publisher has a page for everything.</summary>
    public static bool IsOnPhone => Platform.Current is { IsAndroid: true } or { IsIOS: true };

    public static bool HasPrivacyPage => IsOnPhone || AddressOf(Privacy) != "";
    public static bool HasAgreementPage => IsOnPhone || AddressOf(Agreement) != "";

    public static void ShowPrivacy() => Show(Privacy, UserJumpAPI.jumpUserprivacyPage);

    public static void ShowAgreement() => Show(Agreement, UserJumpAPI.jumpUserServerPage);

    private static void Show(string setting, Action publishersPage)
    {
        var address = AddressOf(setting);
        if (IsOnPhone) publishersPage();
        else if (address != "") Web.Open(address);
        else UserPolicyPanel.Read();
    }

    private static string AddressOf(string setting) => USDKUtils.UServerData.GetServerParamS(setting, "");
}
