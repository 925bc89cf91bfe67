namespace Game.Screens;

/// <summary>The publisher's pages, named by the parameters that hold their addresses. On phones all of them exist.</summary>
internal static class PublisherPages
{
    public const string Privacy = "privacyPage";
    public const string Agreement = "agreementPage";
    public const string News = "activityPage";
    public const string Help = "supportPage";

    public static bool Has(string page)
        => Platform.Current.IsPhone || USDKUtils.UServerData.GetServerParamS(page, "") != "";
}
