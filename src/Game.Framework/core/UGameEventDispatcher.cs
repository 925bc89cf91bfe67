namespace Game.Framework;

public delegate void OnEvent(object? sender, UGameEvent evt);

/// <summary>
/// The event bus between all parts of the game. Listeners receive events by tag, in the order of registration. Handlers added or removed during an
/// event take effect from the next event on; additions are applied before removals.
/// </summary>
public static class UGameEventDispatcher
{
    private static readonly Dictionary<string, OnEvent[]> events = [];
    // Handlers that are added or removed during an event.
    private static readonly List<(string Tag, OnEvent Handler)> cacheadd = [];
    private static readonly List<(string Tag, OnEvent Handler)> cacheRemove = [];
    private static readonly Lock lockObj = new();
    private static bool isDispatching;

    static UGameEventDispatcher() => World.AfterReset += () =>
    {
        lock (lockObj)
        {
            events.Clear();
            cacheadd.Clear();
            cacheRemove.Clear();
            isDispatching = false;
        }
    };

    /// <summary>Registers a handler, at most once per tag.</summary>
    public static void addListener(string tag, OnEvent evt)
    {
        lock (lockObj)
        {
            if (isDispatching) cacheadd.Add((tag, evt));
            else AddHandler(tag, evt);
        }
    }

    public static void removeListener(string tag, OnEvent evt)
    {
        lock (lockObj)
        {
            if (isDispatching) cacheRemove.Add((tag, evt));
            else RemoveHandler(tag, evt);
        }
    }

    /// <summary>Notifies all listeners of the event's tag. If one throws, the rest are skipped and the caller gets the exception.</summary>
    public static void dispatcherEvent(object? sender, UGameEvent? evt) => Dispatch(sender, evt, continuesOnError: false);

    /// <summary>For events about payments and rewards: a handler that fails is logged, and all others still run.</summary>
    public static void DispatchSafely(UGameEvent evt) => Dispatch(evt._TAG, evt, continuesOnError: true);

    private static void Dispatch(object? sender, UGameEvent? evt, bool continuesOnError)
    {
        if (evt == null) return;
        lock (lockObj)
        {
            isDispatching = true;
            try
            {
                if (!events.TryGetValue(evt._TAG, out var handlers)) return;
                // Changes replace the array, so this loop reaches everyone who was registered when the event began.
                foreach (var handler in handlers)
                {
                    try
                    {
                        handler(sender, evt);
                    }
                    catch (Exception error) when (continuesOnError)
                    {
                        DravoLog.Error($"{evt._TAG}: {error}");
                    }
                }
            }
            finally
            {
                foreach (var (tag, handler) in cacheadd) AddHandler(tag, handler);
                cacheadd.Clear();
                foreach (var (tag, handler) in cacheRemove) RemoveHandler(tag, handler);
                cacheRemove.Clear();
                isDispatching = false;
            }
        }
    }

    private static void AddHandler(string tag, OnEvent handler)
    {
        var handlers = events.GetValueOrDefault(tag, []);
        if (!handlers.Contains(handler)) events[tag] = [.. handlers, handler];
    }

    private static void RemoveHandler(string tag, OnEvent handler)
    {
        if (events.TryGetValue(tag, out var handlers)) events[tag] = [.. handlers.Where(registered => registered != handler)];
    }
}
