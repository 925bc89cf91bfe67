namespace Game.Tests;

public sealed class EventBusTests : IDisposable
{
    private readonly TestWorld world = new();
    private readonly List<string> calls = [];

    public void Dispose() => world.Dispose();

    [Fact]
    public void Handlers_are_called_once_in_the_order_of_registration()
    {
        void First(object? sender, UGameEvent evt) => calls.Add($"first {sender} {evt._TAG}");
        void Second(object? sender, UGameEvent evt) => calls.Add($"second {sender} {evt._TAG}");
        UGameEventDispatcher.addListener("a", First);
        UGameEventDispatcher.addListener("a", Second);
        UGameEventDispatcher.addListener("a", First);
        UGameEventDispatcher.addListener("b", Second);
        UGameEventDispatcher.removeListener("never used", First);

        Dispatch("a");
        Dispatch("b");
        UGameEventDispatcher.removeListener("a", First);
        Dispatch("a");

        Assert.Equal(["first me a", "second me a", "second me b", "second me a"], calls);
    }

    [Fact]
    public void Registrations_changed_by_a_handler_apply_from_the_next_event()
    {
        void Late(object? sender, UGameEvent evt) => calls.Add("late");
        void Leaving(object? sender, UGameEvent evt) => calls.Add("leaving");
        void Returning(object? sender, UGameEvent evt) => calls.Add("returning");
        void Changing(object? sender, UGameEvent evt)
        {
            calls.Add("changing");
            UGameEventDispatcher.removeListener("a", Changing);
            UGameEventDispatcher.removeListener("a", Leaving);
            UGameEventDispatcher.removeListener("a", Returning);
            UGameEventDispatcher.addListener("a", Returning);
            UGameEventDispatcher.addListener("a", Late);
        }
        UGameEventDispatcher.addListener("a", Changing);
        UGameEventDispatcher.addListener("a", Leaving);
        UGameEventDispatcher.addListener("a", Returning);

        Dispatch("a");
        Assert.Equal(["changing", "leaving", "returning"], calls);
        calls.Clear();
        Dispatch("a");
        Assert.Equal(["late"], calls);
    }

    /// <summary>As with the six markers that disappear at the end of a wave, each sending an event.</summary>
    [Fact]
    public void A_handler_that_unregisters_itself_does_not_skip_the_others()
    {
        for (var i = 0; i < 6; i++)
        {
            var name = $"mark {i}";
            void RemoveSelf(object? sender, UGameEvent evt)
            {
                calls.Add(name);
                UGameEventDispatcher.removeListener("a", RemoveSelf);
                Dispatch("gone");
            }
            UGameEventDispatcher.addListener("a", RemoveSelf);
        }

        Dispatch("a");
        Dispatch("a");

        Assert.Equal(["mark 0", "mark 1", "mark 2", "mark 3", "mark 4", "mark 5"], calls);
    }

    [Fact]
    public void A_nested_event_is_handled_completely()
    {
        void Inner(object? sender, UGameEvent evt) => calls.Add("inner");
        void Added(object? sender, UGameEvent evt) => calls.Add("added");
        void Outer(object? sender, UGameEvent evt)
        {
            calls.Add("outer");
            UGameEventDispatcher.addListener("inner", Added);
            Dispatch("inner");
            Dispatch("inner");
        }
        void Last(object? sender, UGameEvent evt) => calls.Add("last");
        UGameEventDispatcher.addListener("outer", Outer);
        UGameEventDispatcher.addListener("outer", Last);
        UGameEventDispatcher.addListener("inner", Inner);

        Dispatch("outer");

        Assert.Equal(["outer", "inner", "inner", "added", "last"], calls);
    }

    [Fact]
    public void A_failing_handler_reaches_the_caller_and_later_registrations_still_work()
    {
        void Late(object? sender, UGameEvent evt) => calls.Add("late");
        void Failing(object? sender, UGameEvent evt)
        {
            UGameEventDispatcher.addListener("b", Late);
            throw new InvalidOperationException();
        }
        UGameEventDispatcher.addListener("a", Failing);
        Assert.Throws<InvalidOperationException>(() => Dispatch("a"));

        UGameEventDispatcher.addListener("c", Late);
        Dispatch("b");
        Dispatch("c");

        Assert.Equal(["late", "late"], calls);
    }

    [Fact]
    public void DispatchSafely_calls_all_handlers_even_if_one_fails()
    {
        UGameEventDispatcher.addListener("a", (_, _) => throw new InvalidOperationException("a screen that has gone"));
        UGameEventDispatcher.addListener("a", (_, evt) => calls.Add(evt._TAG));

        UGameEventDispatcher.DispatchSafely(new UGameEvent("a"));

        Assert.Equal(["a"], calls);
        Assert.Contains("a screen that has gone", world.TakeError());
    }

    private sealed class Listener : Component
    {
        public int callCount;

        protected override void OnEnabled() => this.Listen("a", OnEvent);
        private void OnEvent(object? sender, UGameEvent evt) => callCount++;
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

        Dispatch("reopen");
        Dispatch("a");
        listener.Object.Hide();
        Dispatch("a");

        Assert.Equal(1, listener.callCount);
    }

    private static void Dispatch(string tag) => UGameEventDispatcher.dispatcherEvent("me", new UGameEvent(tag));
}
