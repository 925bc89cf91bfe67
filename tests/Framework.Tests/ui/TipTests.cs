using System.Numerics;

namespace Game.Tests;

public sealed class TipTests : IDisposable
{
    private readonly ScreenWorld screens = new();
    private readonly SceneObject root;

    public TipTests()
    {
        root = new SceneObject("tips", isRect: true);
        screens.Manager.TipRoot = root;
        screens.Manager.tipsStartPos = new Vector3(0, 250, 0);
        screens.Manager.tipsPrefab = Content.Template("UIPrefabs/Tip");
    }

    public void Dispose() => screens.Dispose();

    [Fact]
    public void New_tips_push_older_ones_up_and_all_disappear()
    {
        screens.Manager.ShowTips("first");
        screens.Manager.ShowTips("second");
        Assert.Equal(["first", "second"], root.GetAllInChildren<TestTip>().Select(tip => tip.DisplayedText));
        var heights = root.Transform.Children.Select(tip => tip.LocalPosition.Y).ToArray();
        Assert.Equal([250 + root.GetInChildren<TestTip>()!.Rect!.Height, 250], heights);

        screens.World.Run(30);
        Assert.Equal(0, root.Transform.ChildCount);
    }

    [Fact]
    public void A_custom_tip_handler_replaces_the_default_one_until_removed()
    {
        var tips = new List<string>();
        screens.Manager.ShowTipEvent += tips.Add;
        screens.Manager.ShowTips("theirs");
        screens.Manager.ShowTipEvent -= Console.WriteLine;
        screens.Manager.ShowTips("ours");

        Assert.Equal(["theirs"], tips);
        Assert.Equal("ours", root.GetInChildren<TestTip>()!.DisplayedText);
    }

    [Fact]
    public void A_tip_without_an_animation_is_logged_and_stays()
    {
        screens.Manager.tipsPrefab = Content.Template("UIPrefabs/StuckTip");
        screens.Manager.ShowTips("stuck");
        Assert.Contains("TweenComponent", screens.World.TakeError());

        screens.Manager.tipsPrefab = null;
        screens.Manager.ShowTips("dropped");
        Assert.Equal(1, root.Transform.ChildCount);
    }
}
