using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Calls Update on all live components, in the order in which they were activated.</summary>
internal static class FrameLoop
{
    private static Component?[] slots = new Component?[1024];
    private static int count;
    private static int emptySlotCount;
    private static int nextSlot;
    /// <summary>The component that was removed during its own Update: names it if that Update throws.</summary>
    private static Component? removedDuringUpdate;
    private static readonly Queue<Component> ActivationQueue = new();

    internal static void Reset()
    {
        Array.Clear(slots, 0, count);
        count = 0;
        emptySlotCount = 0;
        removedDuringUpdate = null;
        ActivationQueue.Clear();
    }

    internal static void Add(Component component)
    {
        var needsQueue = !component.IsStarted || component.Type.HasUpdate;
        if (!needsQueue || component.IsActivationQueued) return;
        component.IsActivationQueued = true;
        ActivationQueue.Enqueue(component);
    }

    internal static void Remove(Component component)
    {
        if (component.FrameSlot < 0) return;
        if (component.FrameSlot == nextSlot - 1) removedDuringUpdate = component;
        slots[component.FrameSlot] = null;
        component.FrameSlot = -1;
        emptySlotCount++;
    }

    /// <summary>
    /// Calls OnStarted on all components activated since the last call, including those activated while it runs. From then on they get frames.
    /// </summary>
    internal static void RunOnStarted()
    {
        while (ActivationQueue.TryDequeue(out var component))
        {
            component.IsActivationQueued = false;
            if (!component.HasJoinedEngine) continue;
            if (!component.IsStarted)
            {
                component.IsStarted = true;
                if (component.Type.HasOnStarted) Lifecycle.RunHook(component, static c => c.OnStarted());
            }
            if (component.HasJoinedEngine && component.Type.HasUpdate && component.FrameSlot < 0) Append(component);
        }
    }

    internal static void RunFrame()
    {
        if (emptySlotCount > 32 && emptySlotCount > count / 4) Compact();
        nextSlot = 0;
        while (nextSlot < count)
        {
            try
            {
                UpdateRemaining();
            }
            catch (Exception error)
            {
                Log.Error($"{slots[nextSlot - 1] ?? removedDuringUpdate}: {error}");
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
        var components = slots.AsSpan(0, count);
        for (var i = nextSlot; i < components.Length; i++)
        {
            nextSlot = i + 1;
            components[i]?.Update();
        }
    }

    private static void Append(Component component)
    {
        if (count == slots.Length) Array.Resize(ref slots, count * 2);
        component.FrameSlot = count;
        slots[count++] = component;
    }

    private static void Compact()
    {
        var to = 0;
        for (var from = 0; from < count; from++)
        {
            var component = slots[from];
            if (component == null) continue;
            component.FrameSlot = to;
            slots[to++] = component;
        }
        Array.Clear(slots, to, count - to);
        count = to;
        emptySlotCount = 0;
    }
}
