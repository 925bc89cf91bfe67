namespace Game.Tests;

public sealed class EventBusTests : IDisposable
{
    private readonly TestWorld world = new();
    private readonly List<string> heard = [];

    public void Dispose() => world.Dispose();

    [Fact]
    public void Handlers_are_called_once_in_the_order_of_registration()
    {
        void First(object? sender, UGameEvent evt) => heard.Add($"first {sender} {evt._TAG}");
        void Second(object? sender, UGameEvent evt) => heard.Add($"second {sender} {evt._TAG}");
        UGameEventDispatcher.addListener("a", First);
        UGameEventDispatcher.addListener("a", Second);
        UGameEventDispatcher.addListener("a", First);
        UGameEventDispatcher.addListener("b", Second);
        UGameEventDispatcher.removeListener("never used", First);

        Fire("a");
        Fire("b");
        UGameEventDispatcher.removeListener("a", First);
        Fire("a");

        Assert.Equal(["first me a", "second me a", "second me b", "second me a"], heard);
    }

    [Fact]
    public void Registrations_changed_by_a_handler_apply_from_the_next_event()
    {
        void Late(object? sender, UGameEvent evt) => heard.Add("late");
        void Leaving(object? sender, UGameEvent evt) => heard.Add("leaving");
        void Returning(object? sender, UGameEvent evt) => heard.Add("returning");
        void Changing(object? sender, UGameEvent evt)
        {
            heard.Add("changing");
            UGameEventDispatcher.removeListener("a", Changing);
            UGameEventDispatcher.removeListener("a", Leaving);
            UGameEventDispatcher.removeListener("a", Returning);
            UGameEventDispatcher.addListener("a", Returning);
            UGameEventDispatcher.addListener("a", Late);
        }
        UGameEventDispatcher.addListener("a", Changing);
        UGameEventDispatcher.addListener("a", Leaving);
        UGameEventDispatcher.addListener("a", Returning);

        Fire("a");
        Assert.Equal(["changing", "leaving", "returning"], heard);
        heard.Clear();
        Fire("a");
        Assert.Equal(["late"], heard);
    }

    /// <summary>As with the six markers that disappear at the end of a wave, each sending an event.</summary>
    [Fact]
    public void A_handler_that_unregisters_itself_does_not_skip_the_others()
    {
        for (var i = 0; i < 6; i++)
        {
            var name = $"mark {i}";
            void Going(object? sender, UGameEvent evt)
            {
                heard.Add(name);
                UGameEventDispatcher.removeListener("a", Going);
                Fire("gone");
            }
            UGameEventDispatcher.addListener("a", Going);
        }

        Fire("a");
        Fire("a");

        Assert.Equal(["mark 0", "mark 1", "mark 2", "mark 3", "mark 4", "mark 5"], heard);
    }

    [Fact]
    public void A_nested_event_is_handled_completely()
    {
        void Inner(object? sender, UGameEvent evt) => heard.Add("inner");
        void Added(object? sender, UGameEvent evt) => heard.Add("added");
        void Outer(object? sender, UGameEvent evt)
        {
            heard.Add("outer");
            UGameEventDispatcher.addListener("inner", Added);
            Fire("inner");
            Fire("inner");
        }
        void Last(object? sender, UGameEvent evt) => heard.Add("last");
        UGameEventDispatcher.addListener("outer", Outer);
        UGameEventDispatcher.addListener("outer", Last);
        UGameEventDispatcher.addListener("inner", Inner);

        Fire("outer");

        Assert.Equal(["outer", "inner", "inner", "added", "last"], heard);
    }

    [Fact]
    public void A_failing_handler_reaches_the_caller_and_later_registrations_still_work()
    {
        void Late(object? sender, UGameEvent evt) => heard.Add("late");
        void Failing(object? sender, UGameEvent evt)
        {
            UGameEventDispatcher.addListener("b", Late);
            throw new InvalidOperationException();
        }
        UGameEventDispatcher.addListener("a", Failing);
        Assert.Throws<InvalidOperationException>(() => Fire("a"));

        UGameEventDispatcher.addListener("c", Late);
        Fire("b");
        Fire("c");

        Assert.Equal(["late", "late"], heard);
    }

    [Fact]
    public void DispatchSafely_calls_all_handlers_even_if_one_fails()
    {
        UGameEventDispatcher.addListener("a", (_, _) => throw new InvalidOperationException("a screen that has gone"));
        UGameEventDispatcher.addListener("a", (_, evt) => heard.Add(evt._TAG));

        UGameEventDispatcher.DispatchSafely(new UGameEvent("a"));

        Assert.Equal(["a"], heard);
        Assert.Contains("a screen that has gone", world.TakeError());
    }

    private sealed class Listener : Component
    {
        public int heard;

        protected override void OnEnabled() => this.Listen("a", Hear);
        private void Hear(object? sender, UGameEvent evt) => heard++;
    }

    [Fact]
    public void A_component_that_is_hidden_and_shown_again_within_an_event_goes_on_listening()
    {
        var listener = new SceneObject("listener").Add<Listener>();
        UGameEventDispatcher.addListener("reopen", (_, _) =>
        {
            listener.Object.Hide();
            listener.Object.Show();
        });

        Fire("reopen");
        Fire("a");
        listener.Object.Hide();
        Fire("a");

        Assert.Equal(1, listener.heard);
    }

    private static void Fire(string tag) => UGameEventDispatcher.dispatcherEvent("me", new UGameEvent(tag));
}
