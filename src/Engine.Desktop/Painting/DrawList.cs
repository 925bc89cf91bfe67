namespace Engine.Desktop;

/// <summary>Renderers sorted by a key that decides what is drawn first and what can be drawn together.</summary>
internal sealed class DrawList
{
    /// <summary>The last 16 bits are the item's index: sorting plain numbers is much faster than sorting items.</summary>
    private ulong[] keys = new ulong[256];
    private (Renderer Renderer, GpuMesh? Mesh)[] items = new (Renderer, GpuMesh?)[256];
    // The previous keys, before and after sorting.
    private ulong[] previousKeys = [], previousSortedKeys = [];
    private int sortedCount;

    public int Count { get; private set; }
    public (Renderer Renderer, GpuMesh? Mesh) this[int index] => items[keys[index] & 0xFFFF];

    public void Clear() => Count = 0;

    public void Add(ulong key, Renderer renderer, GpuMesh? mesh = null)
    {
        if (Count > 0xFFFF) return;
        if (Count == keys.Length)
        {
            Array.Resize(ref keys, Count * 2);
            Array.Resize(ref items, Count * 2);
        }
        // The index breaks ties, so that equal keys never flicker.
        keys[Count] = (key << 16) | (uint)Count;
        items[Count] = (renderer, mesh);
        Count++;
    }

    /// <summary>Reuses the previous result if the keys haven't changed, as in most frames.</summary>
    public void Sort()
    {
        // Drop old references, or they would keep a finished scene in memory.
        if (Count < sortedCount) Array.Clear(items, Count, sortedCount - Count);
        var currentKeys = keys.AsSpan(0, Count);
        if (Count == sortedCount && currentKeys.SequenceEqual(previousKeys.AsSpan(0, Count)))
        {
            previousSortedKeys.AsSpan(0, Count).CopyTo(currentKeys);
            return;
        }
        if (previousKeys.Length < Count)
        {
            previousKeys = new ulong[keys.Length];
            previousSortedKeys = new ulong[keys.Length];
        }
        currentKeys.CopyTo(previousKeys);
        currentKeys.Sort();
        currentKeys.CopyTo(previousSortedKeys);
        sortedCount = Count;
    }

    /// <summary>A key that sorts by order, then from far to near, unless the material's queue says otherwise.</summary>
    public static ulong DistanceKey(Renderer renderer, float distance)
    {
        var queue = renderer.material?.Queue ?? Material.DefaultQueue;
        if (queue != Material.DefaultQueue) distance = queue < Material.DefaultQueue ? float.MaxValue : 0;
        // In steps of 1/64 unit.
        var nearness = (ushort)(ushort.MaxValue - Math.Clamp(distance * 64, 0, ushort.MaxValue));
        return ((ulong)SortableOrder(renderer.order) << 16) | nearness;
    }

    /// <summary>Unsigned, so that negative orders come before positive ones.</summary>
    private static uint SortableOrder(int order) => (uint)order ^ 0x80000000;
}
