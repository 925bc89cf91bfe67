namespace Game.Framework;

/// <summary>For steps that must run even if others fail: a failure is logged, and the caller continues.</summary>
public static class Safely
{
    public static void Run(string context, Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            DravoLog.Error($"{context}: {error}");
        }
    }

    /// <summary>Calls each listener of an event, even if an earlier one fails.</summary>
    public static void InvokeAll<T>(string context, T? listeners, Action<T> invoke) where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Run(context, () => invoke(listener));
    }
}
