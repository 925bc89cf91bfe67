using System.Collections.Concurrent;

namespace Engine;

/// <summary>Runs the callbacks of background work on the main thread, at the start of a frame.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Callbacks = new();

    /// <summary>Counts the resets of the world, to recognise callbacks from before the last one.</summary>
    internal static int Generation { get; private set; }

    internal static void Reset()
    {
        Generation++;
        Callbacks.Clear();
    }

    public static void Post(Action callback) => Callbacks.Enqueue(callback);

    /// <summary>Posts a callback, unless the world was reset since its work began.</summary>
    internal static void Post(int generation, Action callback)
    {
        if (generation == Generation) Post(callback);
    }

    internal static void RunCallbacks()
    {
        // Callbacks that are posted meanwhile wait for the next frame.
        for (var remaining = Callbacks.Count; remaining > 0; remaining--)
        {
            if (!Callbacks.TryDequeue(out var callback)) return;
            try
            {
                callback();
            }
            catch (Exception error)
            {
                Log.Error($"a callback from the background failed: {error}");
            }
        }
    }
}
