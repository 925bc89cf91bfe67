using System.Collections;

namespace Engine;

/// <summary>Routines that run over several frames, and delayed calls. Each belongs to a component.</summary>
public static partial class Routines
{
    /// <summary>Seconds within which a wait counts as over, so that rounding never costs a frame.</summary>
    internal const double Tolerance = 1e-4;

    private static readonly List<Routine> RunningRoutines = [];

    /// <summary>The number of frame ends so far. A routine that begins to wait for one during a frame end waits for the next.</summary>
    internal static int FrameEndCount { get; private set; }

    internal static void Reset()
    {
        RunningRoutines.Clear();
        Calls.Clear();
        DelayedDestroys.Clear();
    }

    internal static Routine? Start(Component host, IEnumerator steps, string? name)
    {
        if (!CanRun(host, name ?? "a routine")) return null;
        var routine = new Routine(host, steps, name) { NextOfHost = host.FirstRoutine };
        host.FirstRoutine = routine;
        RunningRoutines.Add(routine);
        routine.Resume();
        return routine;
    }

    internal static Routine? StartByName(Component host, string methodName, object? argument)
    {
        if (!CanRun(host, methodName)) return null;
        if (host.Type.FindMethod(methodName, argument != null) is { } method && typeof(IEnumerator).IsAssignableFrom(method.ReturnType))
        {
            return SceneObject.Call(host, method, argument) is IEnumerator steps ? Start(host, steps, methodName) : null;
        }
        Log.Error($"{host} has no routine {methodName}");
        return null;
    }

    internal static void Stop(Routine? routine)
    {
        if (routine == null || routine.IsDone) return;
        routine.End();
        // Remove it from the linked list of its host.
        ref var link = ref routine.Host.FirstRoutine;
        while (link != routine) link = ref link!.NextOfHost;
        link = routine.NextOfHost;
    }

    internal static void StopByName(Component host, string methodName)
    {
        for (var routine = host.FirstRoutine; routine != null; routine = routine.NextOfHost)
        {
            if (routine.Name == methodName) Stop(routine);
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
        if (host.PendingCallCount > 0) CancelCalls(host, methodName: null);
    }

    /// <summary>Resumes the routines whose wait is over, then runs the delayed calls and destroys.</summary>
    internal static void RunFrame()
    {
        // By index and only up to the old count, because routines may start others.
        var count = RunningRoutines.Count;
        for (var i = 0; i < count; i++) RunningRoutines[i].RunFrame();
        RunningRoutines.RemoveAll(static routine => routine.IsDone);
        RunCallsAndDestroys();
    }

    internal static void RunFrameEnd()
    {
        FrameEndCount++;
        var count = RunningRoutines.Count;
        for (var i = 0; i < count; i++) RunningRoutines[i].RunFrameEnd(FrameEndCount);
    }

    private static bool CanRun(Component host, string name)
    {
        if (!host.IsDestroyed && host.Object.ActiveInTree) return true;
        Log.Error($"{host}: {name} can't start, the object is hidden");
        return false;
    }
}
