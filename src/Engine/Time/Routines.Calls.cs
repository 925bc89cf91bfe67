using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>Delayed and repeated calls by name, and delayed destruction of objects.</summary>
public static partial class Routines
{
    private sealed class Call(Component host, MethodInfo method, float seconds, float repeat)
    {
        public readonly Component Host = host;
        public readonly MethodInfo Method = method;
        public readonly float Repeat = repeat;
        public readonly int Since = Time.Frame;
        public double Left = seconds;
        public bool IsOver;
    }

    private static readonly List<Call> Calls = [];
    private static readonly List<(SceneObject Object, double Left)> DelayedDestroys = [];

    internal static void CallLater(Component host, string method, float seconds, float repeat)
    {
        if (!CanRun(host, method)) return;
        if (host.Type.Method(method, false) is not { } found)
        {
            Log.Error($"{host} has no method {method}");
            return;
        }
        host.PendingCalls++;
        Calls.Add(new Call(host, found, seconds, repeat));
    }

    internal static void CancelCalls(Component host, string? method)
    {
        if (host.PendingCalls == 0) return;
        foreach (var call in Calls)
        {
            if (call.Host == host && (method == null || call.Method.Name == method)) Finish(call);
        }
    }

    internal static void DestroyLater(SceneObject obj, float seconds) => DelayedDestroys.Add((obj, seconds));

    private static void RunCalls()
    {
        var count = Calls.Count;
        for (var i = 0; i < count; i++) Run(Calls[i]);
        Calls.RemoveAll(static call => call.IsOver);

        for (var i = DelayedDestroys.Count - 1; i >= 0; i--)
        {
            var (obj, left) = DelayedDestroys[i];
            left -= Time.Step;
            DelayedDestroys[i] = (obj, left);
            if (left > Tolerance && obj.Exists()) continue;
            DelayedDestroys.RemoveAt(i);
            obj.Destroy();
        }
    }

    private static void Run(Call call)
    {
        if (call.IsOver || call.Since == Time.Frame) return;
        call.Left -= Time.Step;
        if (call.Left > Tolerance) return;
        // Update the call before invoking it, because the method may cancel it or schedule another.
        // However short the interval, some game time must pass before the next call, so that none comes while the game time stands still.
        if (call.Repeat > 0) call.Left = Math.Max(call.Left + call.Repeat, 2 * Tolerance);
        else Finish(call);
        if (SceneObject.Call(call.Host, call.Method, null) is IEnumerator steps) Start(call.Host, steps, call.Method.Name);
    }

    private static void Finish(Call call)
    {
        if (call.IsOver) return;
        call.IsOver = true;
        call.Host.PendingCalls--;
    }
}
