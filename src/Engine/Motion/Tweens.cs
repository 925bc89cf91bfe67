namespace Engine;

/// <summary>All running tweens.</summary>
public static class Tweens
{
    private static readonly List<Tween> Running = [];

    internal static void Reset() => Running.Clear();

    internal static void Add(Tween tween)
    {
        if (tween.IsListed) return;
        tween.IsListed = true;
        Running.Add(tween);
    }

    internal static void KillAll(object target, bool complete)
    {
        // By index, because callbacks may start other tweens.
        var count = Running.Count;
        for (var i = 0; i < count; i++)
        {
            if (!Running[i].IsDone && Running[i].HasTarget(target)) Running[i].Kill(complete);
        }
    }

    internal static void Step()
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
        {
            // Paused tweens are only stepped to end them, if their target is gone.
            if (Running[i].IsPlaying || Running[i].IsTargetDestroyed) Running[i].Step();
        }
        Running.RemoveAll(static tween =>
        {
            if (tween.IsDone) tween.IsListed = false;
            return tween.IsDone;
        });
    }
}
