namespace Game.Framework;

/// <summary>Event subscriptions that end when their component is hidden. Add them when it is shown; they needn't be removed.</summary>
public static class EventSubscriptions
{
    /// <summary>Handles every event with this tag and of type <typeparamref name="T"/> until the component is hidden.</summary>
    public static void Listen<T>(this Component listener, string tag, Action<T> handler) where T : UGameEvent
        => listener.Listen(tag, (_, evt) =>
        {
            if (evt is T typedEvent) handler(typedEvent);
        });

    public static void Listen(this Component listener, string tag, Action handler) => listener.Listen(tag, (_, _) => handler());

    /// <summary>Like the overload above, but for all events of the tag, and with their sender.</summary>
    public static void Listen(this Component listener, string tag, OnEvent handler)
    {
        // Each call needs its own delegate: if a component is hidden and shown again during one event, the delayed removal must not remove the new
        // listener.
        OnEvent registeredHandler = (sender, evt) => handler(sender, evt);
        UGameEventDispatcher.addListener(tag, registeredHandler);
        listener.RunOnNextDisable(() => UGameEventDispatcher.removeListener(tag, registeredHandler));
    }
}
