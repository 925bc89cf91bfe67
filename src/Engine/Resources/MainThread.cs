using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings answers from the background to the main thread, at the start of a frame.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Answers = new();

    internal static void Reset() => Answers.Clear();

    public static void Post(Action answer) => Answers.Enqueue(answer);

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
