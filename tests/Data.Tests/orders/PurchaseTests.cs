namespace Game.Tests;

public sealed class PurchaseTests
{
    private const int ShopPage = 2;

    private readonly List<UPayResultCode> answers = [];

    [Fact]
    public void Missing_materials_are_listed_instead_of_reporting_a_failed_payment()
    {
        using var world = new PlayerWorld();
        ULanguageManager.SetLanguage("zh_Hans");
        var screens = new FakeScreens();
        CommonMgr.mInstance.SetUIInterface(screens);
        world.Store.AddItemCount((int)ItemIdEnum.精铁石, 5);
        var price = new UPayItem { priceInFragments = [new((int)ItemIdEnum.精铁石, 8), new((int)ItemIdEnum.翡翠石, 2)] };

        PayHelper.UpgradeNew(price, (int)ItemIdEnum.头冠槽, 1, 5, null, false);

        Assert.Equal("还差精铁石 x 3 + 翡翠石 x 2", Assert.Single(screens.Tips));
    }

    /// <summary>Nothing is sold for real money here, so missing diamonds can't be bought.</summary>
    [Fact]
    public void A_message_about_missing_currency_names_its_source()
    {
        using var world = new PlayerWorld();
        foreach (var root in (string[])["_NormalRoot", "_PopupRoot", "Canvas"]) _ = new SceneObject(root, isRect: true);
        var tips = new List<string>();
        world.Add<UPanelManager>().ShowTipEvent += tips.Add;
        ULanguageManager.SetLanguage("zh_Hans");
        world.Store.AddItemCount((int)ItemIdEnum.钻石, 4);

        PayHelper.BuyNew(null, (int)ItemIdEnum.钻石, 36, 5, true, AddAnswer, true);
        PayHelper.UpgradeNew(new UPayItem { priceInDiamond = 40 }, (int)ItemIdEnum.头冠槽, 1, 5, AddAnswer, true);

        Assert.Equal([UPayResultCode.计费失败, UPayResultCode.钻石不足], answers);
        Assert.Equal(2, tips.Count(tip => tip.StartsWith("还差钻石 x 36\n")));
    }

    [Fact]
    public void The_back_key_is_disabled_until_all_payments_are_answered()
    {
        using var world = new PlayerWorld();
        foreach (var root in (string[])["_NormalRoot", "_PopupRoot", "Canvas"]) _ = new SceneObject(root, isRect: true);
        var panels = world.Add<UPanelManager>();
        var loadingCover = world.Add<UIHelp>().payLoading = new SceneObject("payLoading");
        loadingCover.Hide();
        world.Add<USDKLinker>();
        world.World.Run(2);

        // The charge is answered in a later frame, so the immediate upgrade is rejected: only one charge can run.
        PayHelper.BuyNew(null, (int)ItemIdEnum.钻石, 100, ShopPage, false, AddAnswer, false);
        PayHelper.UpgradeNew(null, (int)ItemIdEnum.斐恩芮珂阶级, 2, 5, AddAnswer, false);
        Assert.Equal([UPayResultCode.计费中], answers);
        Assert.Equal((true, false), (loadingCover.ActiveSelf, panels.UseDefaultBackKey));

        world.World.Run(2);
        Assert.Equal(UPayResultCode.计费失败, answers[^1]);
        Assert.Equal((false, true), (loadingCover.ActiveSelf, panels.UseDefaultBackKey));
    }

    private void AddAnswer(UPayResult result, int first, int second) => answers.Add(result.code);
}
