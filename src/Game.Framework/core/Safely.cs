namespace Game.Framework;

/// <summary>For steps that must run even if others fail: a failure is logged, and the caller continues.</summary>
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

    /// <summary>Calls each listener of an event, even if an earlier one fails.</summary>
    public static void InvokeAll<T>(string what, T? listeners, Action<T> call) where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Run(what, () => call(listener));
    }
}
