using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Calls Update on all live components, in the order in which they were activated.</summary>
internal static class FrameLoop
{
    private static Component?[] running = new Component?[1024];
    private static int count;
    private static int holes;
    private static int next;
    /// <summary>The component that was removed during its own Update: names it if that Update throws.</summary>
    private static Component? current;
    private static readonly Queue<Component> Starting = new();

    internal static void Reset()
    {
        Array.Clear(running, 0, count);
        count = 0;
        holes = 0;
        current = null;
        Starting.Clear();
    }

    internal static void Add(Component component)
    {
        if (!component.IsStarted || component.Type.HasUpdate)
        {
            if (component.StartQueued) return;
            component.StartQueued = true;
            Starting.Enqueue(component);
        }
    }

    internal static void Remove(Component component)
    {
        if (component.FrameSlot < 0) return;
        if (component.FrameSlot == next - 1) current = component;
        running[component.FrameSlot] = null;
        component.FrameSlot = -1;
        holes++;
    }

    /// <summary>Calls OnStarted on all components activated since the last call, including those activated while it runs.</summary>
    internal static void RunStarts()
    {
        while (Starting.TryDequeue(out var component))
        {
            component.StartQueued = false;
            if (!component.IsLive) continue;
            if (!component.IsStarted)
            {
                component.IsStarted = true;
                if (component.Type.HasStarted) Lifecycle.Guard(component, static c => c.OnStarted());
            }
            if (component.IsLive && component.Type.HasUpdate && component.FrameSlot < 0) Append(component);
        }
    }

    internal static void RunFrame()
    {
        if (holes > 32 && holes > count / 4) Compact();
        next = 0;
        while (next < count)
        {
            try
            {
                UpdateRemaining();
            }
            catch (Exception error)
            {
                Log.Error($"{running[next - 1] ?? current}: {error}");
            }
        }
    }

    /// <summary>
    /// Kept outside the try block for speed. The list only grows between frames, so the span stays valid. AggressiveOptimization skips
    /// tiered profiling, whose guesses from the first frames about the component types make the loop slower by half.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void UpdateRemaining()
    {
        var components = running.AsSpan(0, count);
        for (var i = next; i < components.Length; i++)
        {
            next = i + 1;
            components[i]?.Update();
        }
    }

    private static void Append(Component component)
    {
        if (count == running.Length) Array.Resize(ref running, count * 2);
        component.FrameSlot = count;
        running[count++] = component;
    }

    private static void Compact()
    {
        var to = 0;
        for (var from = 0; from < count; from++)
        {
            var component = running[from];
            if (component == null) continue;
            component.FrameSlot = to;
            running[to++] = component;
        }
        Array.Clear(running, to, count - to);
        count = to;
        holes = 0;
    }
}
