namespace Game.Tests;

public sealed class PurchaseTests
{
    [Fact]
    public void The_back_key_rests_until_all_payments_are_answered()
    {
        using var world = new PlayerWorld();
        foreach (var root in (string[])["_NormalRoot", "_PopupRoot", "Canvas"]) _ = new SceneObject(root, isRect: true);
        var panels = world.With<UPanelManager>();
        var cover = world.With<UIHelp>().payLoading = new SceneObject("payLoading");
        cover.Hide();
        world.With<USDKLinker>();
        world.World.Run(2);
        var answers = new List<UPayResultCode>();

        // The charge is answered in a later frame, the upgrade at once: only one charge can run.
        PayHelper.BuyNew(null, (int)ItemIdEnum.钻石, 100, 5, false, Hear, false);
        PayHelper.UpgradeNew(null, (int)ItemIdEnum.斐恩芮珂阶级, 2, 5, Hear, false);
        Assert.Equal([UPayResultCode.计费中], answers);
        Assert.Equal((true, false), (cover.ActiveSelf, panels.UseDefaultBackKey));

        world.World.Run(2);
        Assert.Equal(UPayResultCode.计费失败, answers[^1]);
        Assert.Equal((false, true), (cover.ActiveSelf, panels.UseDefaultBackKey));

        void Hear(UPayResult result, int first, int second) => answers.Add(result.code);
    }
}
