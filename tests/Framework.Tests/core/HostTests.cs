namespace Game.Tests;

public sealed class HostTests
{
    private sealed class Helper : USingletonMono<Helper>;

    private sealed class Manager : Singleton<Manager>;

    [Fact]
    public void Update_steps_run_in_order_and_a_failing_one_does_not_stop_the_others()
    {
        using var world = new TestWorld();
        var ran = new List<string>();
        void Once()
        {
            ran.Add("once");
            UTools.UpdateList -= Once;
        }
        void Fail() => throw new InvalidOperationException("broken step");
        void Always() => ran.Add("always");
        UTools.UpdateList += Once;
        UTools.UpdateList += Fail;
        UTools.UpdateList += Always;
        world.Run();
        Assert.Empty(ran);

        UTools.CheckTransform();
        world.Run();
        Assert.Contains("broken step", world.TakeError());
        UTools.UpdateList -= Fail;
        world.Run();

        Assert.Equal(["once", "always", "always"], ran);
    }

    [Fact]
    public void A_manager_keeps_its_object_below_the_host_through_scene_changes()
    {
        using var folder = new ContentFolder(("Scenes/Next.xml", "<Scene/>"));
        using var world = new TestWorld(folder.Path);
        var placed = new SceneObject("UToolsManager").Add<UTools>();
        var prepared = new SceneObject(nameof(Manager), placed.Transform);

        Assert.Same(prepared.Transform, Manager.Trans);
        var loading = Scenes.Load("Next");
        world.RunUntil(() => loading.IsDone);
        Assert.Same(prepared.Transform, Manager.Trans);

        prepared.Destroy();
        Assert.Equal("UToolsManager", Manager.Trans.Parent!.Object.Name);
        Assert.NotSame(prepared.Transform, Manager.Trans);
    }

    [Fact]
    public void A_singleton_is_found_again_after_it_was_missing_or_destroyed()
    {
        using var world = new TestWorld();
        Assert.Null(Helper.Instance);
        var first = new SceneObject("first").Add<Helper>();
        Assert.Same(first, Helper.Instance);
        first.Object.Destroy();
        Assert.Null(Helper.Instance);
    }

    [Fact]
    public void A_timer_ticks_pauses_and_ends()
    {
        using var world = new TestWorld();
        var heard = new List<(int, bool)>();
        var timer = UTimerTick.Get("timer");
        timer.Begin(2.5f, 1, false, (times, isEnd) => heard.Add((times, isEnd)));

        world.Run(35);
        Assert.Equal([(1, false)], heard);
        timer.Pause(1);
        world.Run(30);
        Assert.Single(heard);
        timer.Pause(0);
        world.Run(90);
        Assert.Single(heard);
        timer.Resume();
        world.Run(60);

        Assert.Equal([(1, false), (2, false), (2, true)], heard);
        Assert.False(timer.Exists());
    }

    [Fact]
    public void A_looping_timer_never_ends()
    {
        using var world = new TestWorld();
        var heard = new List<bool>();
        UTimerTick.Get("timer").Begin(0.5f, 0.2f, true, (_, isEnd) => heard.Add(isEnd));

        world.Run(90);

        Assert.True(heard.Count > 10);
        Assert.DoesNotContain(true, heard);
    }
}
