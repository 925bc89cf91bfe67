using System.Collections;

namespace Engine.Tests;

public sealed class RoutineTests
{
    private sealed class Host : Component
    {
        public List<string> Entries { get; } = [];

        public void Record(string text) => Entries.Add($"{text}@{Time.Frame}");
        public void Tick() => Record("tick");
        public void Fail() => throw new InvalidOperationException("broken");

        public IEnumerator Steps(string name)
        {
            Record($"{name}0");
            yield return null;
            Record($"{name}1");
            yield return Wait.Seconds(0.1f);
            Record($"{name}2");
        }

        public IEnumerator WaitFor(params object?[] waits)
        {
            foreach (var wait in waits) yield return wait;
            Record("done");
        }
    }

    private static Host NewHost() => new SceneObject("host").Add<Host>();

    public static TheoryData<string, int> Waits => new()
    {
        { "frame", 1 }, { "end", 0 }, { "two ends", 1 }, { "0.1 s", 3 }, { "0 s", 1 }, { "true", 1 }, { "routine", 1 }, { "real", 3 },
    };

    [Theory, MemberData(nameof(Waits))]
    public void A_routine_waits_for_the_requested_time(string waitKind, int frames)
    {
        using var world = new TestWorld();
        var host = NewHost();
        object?[] waits = waitKind switch
        {
            "frame" => [null],
            "end" => [Wait.FrameEnd],
            "two ends" => [Wait.FrameEnd, Wait.FrameEnd],
            "0.1 s" => [Wait.Seconds(0.1f)],
            "0 s" => [Wait.Seconds(0)],
            "true" => [Wait.Until(() => true)],
            "real" => [Wait.RealSeconds(0.1f)],
            _ => [host.StartRoutine(host.WaitFor(null, null))],
        };
        host.Entries.Clear();
        var starter = new SceneObject("starter").Add<Starter>();
        starter.Steps = () => host.StartRoutine(host.WaitFor(waits));
        world.Run();
        var startFrame = Time.Frame;
        for (var i = 0; i < 10 && host.Entries.Count == 0; i++) world.Run();
        Assert.Equal($"done@{startFrame + frames}", host.Entries[^1]);
    }

    /// <summary>Starts something during a frame.</summary>
    private sealed class Starter : Component
    {
        public Action? Steps;

        protected override void Update()
        {
            Steps?.Invoke();
            Steps = null;
        }
    }

    [Fact]
    public void At_time_scale_0_only_waits_for_frames_and_real_time_continue()
    {
        using var world = new TestWorld();
        var host = NewHost();
        Time.Scale = 0;
        var scaledWait = host.StartRoutine(host.WaitFor(Wait.Seconds(0.1f)));
        var frameWait = host.StartRoutine(host.WaitFor(Wait.Seconds(0)));
        var realWait = host.StartRoutine(host.WaitFor(Wait.RealSeconds(0.1f)));
        world.Run(5);
        Assert.False(scaledWait!.IsDone);
        Assert.True(frameWait!.IsDone);
        Assert.True(realWait!.IsDone);
        Time.Scale = 1;
        world.Run(3);
        Assert.True(scaledWait.IsDone);
    }

    [Fact]
    public void A_routine_can_be_stopped_by_its_handle_or_by_name()
    {
        using var world = new TestWorld();
        var host = NewHost();
        host.StartRoutine(nameof(Host.Steps), "a");
        host.StartRoutine(nameof(Host.Steps), "b");
        var third = host.StartRoutine(host.Steps("c"));
        var fourth = host.StartRoutine(host.Steps("d"));
        world.Run();
        host.StopRoutine(nameof(Host.Steps));
        host.StopRoutine(third);
        world.Run(5);
        Assert.Equal(["a0@0", "b0@0", "c0@0", "d0@0", "a1@1", "b1@1", "c1@1", "d1@1", "d2@4"], host.Entries);
        Assert.True(fourth!.IsDone && third!.IsDone);
        host.StartRoutine("Nothing");
        Assert.Contains("no routine Nothing", world.TakeError());
    }

    [Theory, InlineData("hide"), InlineData("destroy"), InlineData("stop")]
    public void A_routine_that_stops_itself_runs_on_to_its_next_wait(string action)
    {
        using var world = new TestWorld();
        var host = NewHost();
        host.StartRoutine(StopSelf());
        host.CallLater(nameof(Host.Tick), 0.1f);
        world.Run();
        host.Object.SetActive(true);
        world.Run(5);
        Assert.Equal(action == "stop" ? ["ended@1", "tick@3"] : ["ended@1"], host.Entries);

        IEnumerator StopSelf()
        {
            yield return null;
            if (action == "hide") host.Object.Hide();
            else if (action == "destroy") host.Object.Destroy();
            else host.StopAllRoutines();
            host.Record("ended");
            yield return null;
            host.Record("never");
        }
    }

    [Fact]
    public void A_routine_runs_on_a_disabled_component_but_not_on_a_hidden_object()
    {
        using var world = new TestWorld();
        var host = NewHost();
        host.Enabled = false;
        host.StartRoutine(host.WaitFor(null, null));
        world.Run(2);
        Assert.Equal(["done@2"], host.Entries);
        host.Object.Hide();
        Assert.Null(host.StartRoutine(host.WaitFor()));
        Assert.Contains("hidden", world.TakeError());
        host.CallLater(nameof(Host.Tick), 0);
        Assert.Contains("hidden", world.TakeError());
        Assert.Single(host.Entries);
    }

    [Fact]
    public void An_exception_is_logged_with_its_component_and_ends_only_its_own_routine()
    {
        using var world = new TestWorld();
        var host = NewHost();
        host.StartRoutine(host.WaitFor(Wait.Until(() => throw new InvalidOperationException("bad"))));
        host.StartRoutine(host.WaitFor(null, null));
        host.CallLater(nameof(Host.Fail), 0);
        world.Run(3);
        Assert.Equal(["done@2"], host.Entries);
        Assert.All(world.Errors, error => Assert.Contains("Host on host", error));
        Assert.Equal(2, world.Errors.Count);
        world.Errors.Clear();
    }

    [Fact]
    public void Delayed_and_repeated_calls_end_when_cancelled_or_hidden()
    {
        using var world = new TestWorld();
        var host = NewHost();
        host.CallLater(nameof(Host.Tick), 0.1f);
        host.CallLater(nameof(Host.Tick), 0.2f, 0.05f);
        world.Run(12);
        // The repeated call keeps its own interval, independent of the frames.
        Assert.Equal(["tick@3", "tick@6", "tick@8", "tick@9", "tick@11", "tick@12"], host.Entries);
        host.CancelCalls(nameof(Host.Tick));

        host.CallLater(nameof(Host.Tick), 0.5f, 0.01f);
        Time.Scale = 0;
        world.Run(20);
        Time.Scale = 1;
        host.CancelCalls();

        host.CallLater(nameof(Host.Tick), 0.1f, 0.1f);
        host.Object.Hide();
        host.Object.Show();
        world.Run(5);
        Assert.Equal(6, host.Entries.Count);
    }

    [Fact]
    public void A_delayed_destruction_also_works_on_a_hidden_object()
    {
        using var world = new TestWorld();
        var obj = new SceneObject("spark");
        obj.Destroy(0.1f);
        obj.Hide();
        world.Run(2);
        Assert.True(obj.Exists());
        world.Run();
        Assert.False(obj.Exists());
    }
}
