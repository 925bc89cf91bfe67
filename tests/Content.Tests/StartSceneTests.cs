using System.Reflection;
using Engine.Tests;

namespace Game.Tests;

public sealed class StartSceneTests
{
    [Fact]
    public void Notices_are_shown_above_all_screens_from_the_start()
    {
        using var world = new TestWorld(Folders.FindContent());
        foreach (var project in (string[])["Game.Framework", "Game.Data", "Game.Battle", "Game.Screens"])
        {
            ComponentType.Register(Assembly.Load(project));
        }
        var loading = Scenes.Load("Start");
        world.RunUntil(() => loading.IsDone);

        UPanelManager.Instance!.ShowTips("恭喜你解锁所有关卡");
        world.Run(10);

        var tip = World.First<TipsPanel>()!;
        Assert.True(tip.Rect!.Width > 200);
        Assert.True(tip.GetInParents<Canvas>()!.EffectiveOrder > UPanelManager.Instance.GetPanelRootsLayer(UPanelType.弹窗界面));
        world.Run(90);
        Assert.False(tip.Exists());
    }
}
