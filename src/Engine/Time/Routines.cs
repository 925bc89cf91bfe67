using System.Collections;

namespace Engine;

/// <summary>Routines that run over several frames, and delayed calls. Each belongs to a component.</summary>
public static partial class Routines
{
    /// <summary>Seconds within which a wait counts as over, so that rounding never costs a frame.</summary>
    internal const double Tolerance = 1e-4;

    private static readonly List<Routine> Running = [];

    /// <summary>The number of frame ends so far. A routine that begins to wait for one during a frame end waits for the next.</summary>
    internal static int FrameEnds { get; private set; }

    internal static void Reset()
    {
        Running.Clear();
        Calls.Clear();
        DelayedDestroys.Clear();
    }

    internal static Routine? Start(Component host, IEnumerator steps, string? name)
    {
        if (!CanRun(host, name ?? "a routine")) return null;
        var routine = new Routine(host, steps, name) { NextOfHost = host.FirstRoutine };
        host.FirstRoutine = routine;
        Running.Add(routine);
        routine.Resume();
        return routine;
    }

    internal static Routine? StartByName(Component host, string method, object? argument)
    {
        if (!CanRun(host, method)) return null;
        if (host.Type.Method(method, argument != null) is { } found && typeof(IEnumerator).IsAssignableFrom(found.ReturnType))
        {
            return SceneObject.Call(host, found, argument) is IEnumerator steps ? Start(host, steps, method) : null;
        }
        Log.Error($"{host} has no routine {method}");
        return null;
    }

    internal static void Stop(Routine? routine)
    {
        if (routine is not { IsDone: false }) return;
        routine.End();
        ref var link = ref routine.Host.FirstRoutine;
        while (link != routine) link = ref link!.NextOfHost;
        link = routine.NextOfHost;
    }

    internal static void StopByName(Component host, string method)
    {
        for (var routine = host.FirstRoutine; routine != null; routine = routine.NextOfHost)
        {
            if (routine.Name == method) Stop(routine);
        }
    }

    internal static void StopAll(Component host)
    {
        for (var routine = host.FirstRoutine; routine != null; routine = routine.NextOfHost) routine.End();
        host.FirstRoutine = null;
    }

    /// <summary>Ends routines, delayed calls and repeats for good: the host was hidden or destroyed.</summary>
    internal static void EndAll(Component host)
    {
        if (host.FirstRoutine != null) StopAll(host);
        if (host.PendingCalls > 0) CancelCalls(host, null);
    }

    /// <summary>Resumes the routines whose wait is over, then runs delayed calls.</summary>
    internal static void RunFrame()
    {
        // By index and only up to the old count, because routines may start others.
        var count = Running.Count;
        for (var i = 0; i < count; i++) Running[i].RunFrame();
        Running.RemoveAll(static routine => routine.IsDone);
        RunCalls();
    }

    internal static void RunFrameEnd()
    {
        FrameEnds++;
        var count = Running.Count;
        for (var i = 0; i < count; i++) Running[i].RunFrameEnd(FrameEnds);
    }

    private static bool CanRun(Component host, string what)
    {
        if (!host.IsDestroyed && host.Object.ActiveInTree) return true;
        Log.Error($"{host}: {what} can't start, the object is hidden");
        return false;
    }
}
