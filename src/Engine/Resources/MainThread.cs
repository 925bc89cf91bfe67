using System.Collections.Concurrent;

namespace Engine;

/// <summary>Runs the callbacks of background work on the main thread, at the start of a frame.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Answers = new();

    /// <summary>Counts the resets of the world, to recognise callbacks from before the last one.</summary>
    internal static int Generation { get; private set; }

    internal static void Reset()
    {
        Generation++;
        Answers.Clear();
    }

    public static void Post(Action answer) => Answers.Enqueue(answer);

    /// <summary>Posts a callback, unless the world was reset since its work began.</summary>
    internal static void Post(int generation, Action answer)
    {
        if (generation == Generation) Post(answer);
    }

    internal static void RunCallbacks()
    {
        for (var left = Answers.Count; left > 0 && Answers.TryDequeue(out var answer); left--)
        {
            try
            {
                answer();
            }
            catch (Exception error)
            {
                Log.Error($"an answer from the background failed: {error}");
            }
        }
    }
}
