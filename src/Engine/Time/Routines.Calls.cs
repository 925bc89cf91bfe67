using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>Delayed and repeated calls by name, and delayed destruction of objects.</summary>
public static partial class Routines
{
    private sealed class Call(Component host, MethodInfo method, float delaySeconds, float repeatSeconds)
    {
        public readonly Component Host = host;
        public readonly MethodInfo Method = method;
        public readonly float RepeatSeconds = repeatSeconds;
        public readonly int StartFrame = Time.Frame;
        public double RemainingSeconds = delaySeconds;
        public bool IsOver;
    }

    private static readonly List<Call> Calls = [];
    private static readonly List<(SceneObject Object, double RemainingSeconds)> DelayedDestroys = [];

    internal static void CallLater(Component host, string methodName, float delaySeconds, float repeatSeconds)
    {
        if (!CanRun(host, methodName)) return;
        if (host.Type.FindMethod(methodName, hasArgument: false) is not { } method)
        {
            Log.Error($"{host} has no method {methodName}");
            return;
        }
        host.PendingCallCount++;
        Calls.Add(new Call(host, method, delaySeconds, repeatSeconds));
    }

    internal static void CancelCalls(Component host, string? methodName)
    {
        if (host.PendingCallCount == 0) return;
        foreach (var call in Calls)
        {
            if (call.Host == host && (methodName == null || call.Method.Name == methodName)) Finish(call);
        }
    }

    internal static void DestroyLater(SceneObject obj, float delaySeconds) => DelayedDestroys.Add((obj, delaySeconds));

    private static void RunCallsAndDestroys()
    {
        // Only up to the old count, because the methods may schedule further calls.
        var count = Calls.Count;
        for (var i = 0; i < count; i++) AdvanceCall(Calls[i]);
        Calls.RemoveAll(static call => call.IsOver);

        for (var i = DelayedDestroys.Count - 1; i >= 0; i--)
        {
            var (obj, remainingSeconds) = DelayedDestroys[i];
            remainingSeconds -= Time.Step;
            DelayedDestroys[i] = (obj, remainingSeconds);
            if (remainingSeconds > Tolerance && obj.Exists()) continue;
            DelayedDestroys.RemoveAt(i);
            obj.Destroy();
        }
    }

    private static void AdvanceCall(Call call)
    {
        if (call.IsOver || call.StartFrame == Time.Frame) return;
        call.RemainingSeconds -= Time.Step;
        if (call.RemainingSeconds > Tolerance) return;
        // Update the call before invoking it, because the method may cancel it or schedule another.
        // However short the interval, some game time must pass before the next call, so that none comes while the game time stands still.
        if (call.RepeatSeconds > 0) call.RemainingSeconds = Math.Max(call.RemainingSeconds + call.RepeatSeconds, 2 * Tolerance);
        else Finish(call);
        if (SceneObject.Call(call.Host, call.Method, null) is IEnumerator steps) Start(call.Host, steps, call.Method.Name);
    }

    private static void Finish(Call call)
    {
        if (call.IsOver) return;
        call.IsOver = true;
        call.Host.PendingCallCount--;
    }
}
