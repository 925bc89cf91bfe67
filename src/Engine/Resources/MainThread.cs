using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings answers from the background to the main thread, at the start of a frame.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Answers = new();

    /// <summary>Raised whenever the world starts over.</summary>
    internal static int Age { get; private set; }

    internal static void Reset()
    {
        Age++;
        Answers.Clear();
    }

    public static void Post(Action answer) => Answers.Enqueue(answer);

    /// <summary>An answer that is dropped when the world in which it was asked for is over.</summary>
    internal static void Post(int age, Action answer)
    {
        if (age == Age) Post(answer);
    }

    internal static void RunAnswers()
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
