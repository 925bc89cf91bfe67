namespace Game.Framework;

/// <summary>Event subscriptions that end when their component is hidden. Add them when it is shown; they needn't be removed.</summary>
public static class EventSubscriptions
{
    /// <summary>Handles every event with this tag and of type <typeparamref name="T"/> until the component is hidden.</summary>
    public static void Listen<T>(this Component listener, string tag, Action<T> answer) where T : UGameEvent
        => listener.Listen(tag, (_, evt) =>
        {
            if (evt is T known) answer(known);
        });

    public static void Listen(this Component listener, string tag, Action answer) => listener.Listen(tag, (_, _) => answer());

    /// <summary>Like the overload above, but for all events of the tag, and with their sender.</summary>
    public static void Listen(this Component listener, string tag, OnEvent answer)
    {
        // Each call needs its own delegate: if a component is hidden and shown again during one event, the delayed removal must not remove the new
        // listener.
        OnEvent own = (sender, evt) => answer(sender, evt);
        UGameEventDispatcher.addListener(tag, own);
        listener.UntilHidden(() => UGameEventDispatcher.removeListener(tag, own));
    }
}
