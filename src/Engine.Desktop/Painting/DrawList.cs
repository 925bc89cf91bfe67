namespace Engine.Desktop;

/// <summary>What is to be drawn, in the order of a number that says what must be drawn first or is cheap to draw together.</summary>
internal sealed class DrawList
{
    /// <summary>Its last 16 bits tell which item it stands for: sorting numbers alone is far quicker.</summary>
    private ulong[] keys = new ulong[256];
    private (Renderer Renderer, int Part)[] items = new (Renderer, int)[256];
    // What was sorted last, and how it came out.
    private ulong[] before = [], after = [];
    private int sorted;

    public int Count { get; private set; }
    public (Renderer Renderer, int Part) this[int index] => items[keys[index] & 0xFFFF];

    public void Clear() => Count = 0;

    public void Add(ulong key, Renderer renderer, int part)
    {
        if (Count > 0xFFFF) return;
        if (Count == keys.Length)
        {
            Array.Resize(ref keys, Count * 2);
            Array.Resize(ref items, Count * 2);
        }
        // The place in the list decides between equals, so that nothing flickers.
        keys[Count] = key << 16 | (uint)Count;
        items[Count++] = (renderer, part);
    }

    /// <summary>From one frame to the next mostly the same is seen: then it has been sorted already.</summary>
    public void Sort()
    {
        // What was seen before must not stay in memory when its scene is gone.
        if (Count < sorted) Array.Clear(items, Count, sorted - Count);
        var now = keys.AsSpan(0, Count);
        if (Count == sorted && now.SequenceEqual(before.AsSpan(0, Count)))
        {
            after.AsSpan(0, Count).CopyTo(now);
            return;
        }
        if (before.Length < Count) (before, after) = (new ulong[keys.Length], new ulong[keys.Length]);
        now.CopyTo(before);
        now.Sort();
        now.CopyTo(after);
        sorted = Count;
    }

    /// <summary>By order, then the far ones first, unless the material says otherwise.</summary>
    public static ulong ByDistance(Renderer renderer, float distance)
    {
        if (renderer.material is { Queue: not Material.UsualQueue and var queue }) distance = queue < Material.UsualQueue ? float.MaxValue : 0;
        return (ulong)Order(renderer.order) << 16 | (ushort)(ushort.MaxValue - Math.Clamp(distance * 64, 0, ushort.MaxValue));
    }

    private static uint Order(int order) => (uint)order ^ 0x80000000;
}
