namespace Game.Framework;

/// <summary>Listeners that end with their component: call these when it is shown, and nobody has to take them off.</summary>
public static class Listening
{
    /// <summary>Answers every event of the tag that is of the kind <typeparamref name="T"/>, until the component is hidden.</summary>
    public static void Listen<T>(this Component listener, string tag, Action<T> answer) where T : UGameEvent
        => listener.Listen(tag, (_, evt) =>
        {
            if (evt is T known) answer(known);
        });

    public static void Listen(this Component listener, string tag, Action answer) => listener.Listen(tag, (_, _) => answer());

    /// <summary>With whoever sent it.</summary>
    public static void Listen(this Component listener, string tag, OnEvent answer)
    {
        // A new one each time: who is hidden and shown again within one event would end up without any.
        OnEvent own = (sender, evt) => answer(sender, evt);
        UGameEventDispatcher.addListener(tag, own);
        listener.UntilHidden(() => UGameEventDispatcher.removeListener(tag, own));
    }
}
