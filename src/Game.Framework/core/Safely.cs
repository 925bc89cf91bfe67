namespace Game.Framework;

/// <summary>For what must happen whatever others do: a failure is told in the log, and the caller goes on.</summary>
public static class Safely
{
    public static void Run(string what, Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            DravoLog.Error($"{what}: {error}");
        }
    }

    /// <summary>Calls each listener of an event: none keeps the next one from hearing it.</summary>
    public static void Tell<T>(string what, T? listeners, Action<T> call) where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Run(what, () => call(listener));
    }
}
