using System.Collections;

namespace Engine;

/// <summary>Steps that run over several frames, and calls that come later. All of them belong to a component.</summary>
public static class Routines
{
    internal static void Reset() { }
    internal static Routine? Start(Component host, IEnumerator steps, string? name) => throw new NotImplementedException();
    internal static Routine? StartByName(Component host, string method, object? argument) => throw new NotImplementedException();
    internal static void Stop(Routine? routine) => throw new NotImplementedException();
    internal static void StopByName(Component host, string method) => throw new NotImplementedException();
    internal static void StopAll(Component host) { }
    /// <summary>Ends routines, delayed calls and repeats for good: the host was hidden or destroyed.</summary>
    internal static void EndAll(Component host) { }
    internal static void CallLater(Component host, string method, float seconds, float repeat) => throw new NotImplementedException();
    internal static void CancelCalls(Component host, string? method) => throw new NotImplementedException();
    internal static bool IsCallPending(Component host, string method) => false;
    internal static void DestroyLater(SceneObject obj, float seconds) => throw new NotImplementedException();
    /// <summary>Waits for the next frame, for seconds and conditions, then delayed calls.</summary>
    internal static void RunFrame() { }
    internal static void RunFrameEnd() { }
}

/// <summary>A running routine; another routine can wait for it.</summary>
public sealed class Routine : IOperation
{
    public bool IsDone { get; internal set; }
}
