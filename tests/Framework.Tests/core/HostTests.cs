namespace Game.Tests;

public sealed class HostTests
{
    private sealed class Helper : USingletonMono<Helper>;

    private sealed class Manager : Singleton<Manager>;

    [Fact]
    public void Update_steps_run_in_order_and_a_failing_one_does_not_stop_the_others()
    {
        using var world = new TestWorld();
        var calls = new List<string>();
        void Once()
        {
            calls.Add("once");
            UTools.UpdateList -= Once;
        }
        void Fail() => throw new InvalidOperationException("broken step");
        void Always() => calls.Add("always");
        UTools.UpdateList += Once;
        UTools.UpdateList += Fail;
        UTools.UpdateList += Always;
        world.Run();
        Assert.Empty(calls);

        UTools.CheckTransform();
        world.Run();
        Assert.Contains("broken step", world.TakeError());
        UTools.UpdateList -= Fail;
        world.Run();

        Assert.Equal(["once", "always", "always"], calls);
    }

    [Fact]
    public void A_manager_keeps_its_object_below_the_host_through_scene_changes()
    {
        using var folder = new ContentFolder(("Scenes/Next.xml", "<Scene/>"));
        using var world = new TestWorld(folder.Path);
        var tools = new SceneObject("UToolsManager").Add<UTools>();
        var managerObject = new SceneObject(nameof(Manager), tools.Transform);

        Assert.Same(managerObject.Transform, Manager.Trans);
        var loading = Scenes.Load("Next");
        world.RunUntil(() => loading.IsDone);
        Assert.Same(managerObject.Transform, Manager.Trans);

        managerObject.Destroy();
        Assert.Equal("UToolsManager", Manager.Trans.Parent!.Object.Name);
        Assert.NotSame(managerObject.Transform, Manager.Trans);
    }

    [Fact]
    public void A_singleton_is_found_again_after_it_was_missing_or_destroyed()
    {
        using var world = new TestWorld();
        Assert.Null(Helper.Instance);
        var helper = new SceneObject("first").Add<Helper>();
        Assert.Same(helper, Helper.Instance);
        helper.Object.Destroy();
        Assert.Null(Helper.Instance);
    }

    [Fact]
    public void A_timer_ticks_pauses_and_ends()
    {
        using var world = new TestWorld();
        var ticks = new List<(int, bool)>();
        var timer = UTimerTick.Get("timer");
        timer.Begin(2.5f, 1, false, (tickCount, isEnd) => ticks.Add((tickCount, isEnd)));

        world.Run(35);
        Assert.Equal([(1, false)], ticks);
        timer.Pause(1);
        world.Run(30);
        Assert.Single(ticks);
        timer.Pause(0);
        world.Run(90);
        Assert.Single(ticks);
        timer.Resume();
        world.Run(60);

        Assert.Equal([(1, false), (2, false), (2, true)], ticks);
        Assert.False(timer.Exists());
    }

    [Fact]
    public void A_looping_timer_never_ends()
    {
        using var world = new TestWorld();
        var ticks = new List<bool>();
        UTimerTick.Get("timer").Begin(0.5f, 0.2f, true, (_, isEnd) => ticks.Add(isEnd));

        world.Run(90);

        Assert.True(ticks.Count > 10);
        Assert.DoesNotContain(true, ticks);
    }
}
