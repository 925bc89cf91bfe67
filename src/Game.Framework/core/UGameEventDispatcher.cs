namespace Game.Framework;

public delegate void OnEvent(object? sender, UGameEvent evt);

/// <summary>
/// Where all parts of the game meet: who listens to a tag hears the events fired with it, in the order of the registrations. What
/// handlers register or remove counts from the next event on; registrations come before removals.
/// </summary>
public static class UGameEventDispatcher
{
    private static readonly Dictionary<string, OnEvent[]> events = [];
    private static readonly List<(string Tag, OnEvent Handler)> cacheadd = [];
    private static readonly List<(string Tag, OnEvent Handler)> cacheRemove = [];
    private static readonly Lock lockObj = new();
    private static bool isDispatching;

    static UGameEventDispatcher() => World.Emptied += () =>
    {
        lock (lockObj)
        {
            events.Clear();
            cacheadd.Clear();
            cacheRemove.Clear();
            isDispatching = false;
        }
    };

    /// <summary>Registers a handler, once for each tag.</summary>
    public static void addListener(string tag, OnEvent evt)
    {
        lock (lockObj)
        {
            if (isDispatching) cacheadd.Add((tag, evt));
            else Add(tag, evt);
        }
    }

    public static void removeListener(string tag, OnEvent evt)
    {
        lock (lockObj)
        {
            if (isDispatching) cacheRemove.Add((tag, evt));
            else Remove(tag, evt);
        }
    }

    /// <summary>Tells all listeners of the event's tag. The first one that fails ends it, and the caller gets the exception.</summary>
    public static void dispatcherEvent(object? sender, UGameEvent? evt) => Dispatch(sender, evt, false);

    /// <summary>
    /// Tells news that come while something is paid or granted: who fails is told in the log, and everybody else still hears them.
    /// </summary>
    public static void TellAll(UGameEvent evt) => Dispatch(evt._TAG, evt, true);

    private static void Dispatch(object? sender, UGameEvent? evt, bool goesOn)
    {
        if (evt == null) return;
        lock (lockObj)
        {
            isDispatching = true;
            try
            {
                if (!events.TryGetValue(evt._TAG, out var handlers)) return;
                // The list is replaced when it changes, so everybody who listened at the start hears it, whatever the others do.
                foreach (var handler in handlers)
                {
                    try
                    {
                        handler(sender, evt);
                    }
                    catch (Exception error) when (goesOn)
                    {
                        DravoLog.Error($"{evt._TAG}: {error}");
                    }
                }
            }
            finally
            {
                foreach (var (tag, handler) in cacheadd) Add(tag, handler);
                cacheadd.Clear();
                foreach (var (tag, handler) in cacheRemove) Remove(tag, handler);
                cacheRemove.Clear();
                isDispatching = false;
            }
        }
    }

    private static void Add(string tag, OnEvent handler)
    {
        var handlers = events.GetValueOrDefault(tag, []);
        if (!handlers.Contains(handler)) events[tag] = [.. handlers, handler];
    }

    private static void Remove(string tag, OnEvent handler)
    {
        if (events.TryGetValue(tag, out var handlers)) events[tag] = [.. handlers.Where(known => known != handler)];
    }
}
