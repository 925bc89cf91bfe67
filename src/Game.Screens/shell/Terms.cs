namespace Game.Screens;

/// <summary>The two texts to which the player agrees. Where the publisher has no page for them, the game shows them itself.</summary>
public static class Terms
{
    public static void ShowPrivacy() => Show(PublisherPages.Privacy, UserJumpAPI.jumpUserprivacyPage);

    public static void ShowAgreement() => Show(PublisherPages.Agreement, UserJumpAPI.jumpUserServerPage);

    private static void Show(string page, Action openPage)
    {
        if (PublisherPages.Has(page)) openPage();
        else UserPolicyPanel.Read();
    }
}
