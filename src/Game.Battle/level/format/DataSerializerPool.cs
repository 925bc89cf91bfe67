namespace Game.Battle;

/// <summary>A pool of objects that are created once, reused many times, and returned all at once.</summary>
public abstract class ObjectPool<T>(int initialCount, Func<T> create)
{
    private readonly List<T> items = [.. Enumerable.Range(0, initialCount).Select(_ => create())];
    private int allocatedIndex;

    public int AllocatedCount => items.Count;

    public T GetNew()
    {
        if (allocatedIndex == items.Count) items.Add(create());
        return items[allocatedIndex++];
    }

    public void ReturnAllAllocatedObjects()
    {
        while (allocatedIndex > 0)
        {
            allocatedIndex--;
            Clean(items[allocatedIndex]);
        }
    }

    public void Clear()
    {
        items.Clear();
        allocatedIndex = 0;
    }

    protected virtual void Clean(T item) { }
}

public sealed class DataObjectPool(int initialCount) : ObjectPool<DataObject>(initialCount, static () => new DataObject())
{
    protected override void Clean(DataObject item) => item.Clear();
}

/// <summary>A pool of arrays of one length. They aren't cleared, so the caller has to fill them.</summary>
public sealed class GenericDataSerializerArrayPool<T>(int initialCount, int length) : ObjectPool<T[]>(initialCount, () => new T[length]);

/// <summary>Pools for what reading a level needs in large numbers. All objects are returned when the reading is over.</summary>
public static class DataSerializerPool
{
    private static readonly DataObjectPool dataObjectPool = new(1024);
    private static readonly GenericDataSerializerArrayPool<float> float2Pool = new(256, 2);
    private static readonly GenericDataSerializerArrayPool<float> float3Pool = new(2048, 3);
    private static readonly GenericDataSerializerArrayPool<float> float4Pool = new(1024, 4);
    private static readonly GenericDataSerializerArrayPool<int> int4Pool = new(128, 4);

    public static DataObject GetDataObject() => dataObjectPool.GetNew();
    public static int[] GetIntArray(int size) => size == 4 ? int4Pool.GetNew() : new int[size];

    public static float[] GetFloatArray(int size) => size switch
    {
        2 => float2Pool.GetNew(),
        3 => float3Pool.GetNew(),
        4 => float4Pool.GetNew(),
        _ => new float[size],
    };

    // Few levels contain any, so these aren't pooled.
    public static string[] GetStringArray(int size) => new string[size];
    public static DataObject[] GetDataObjectArray(int size) => new DataObject[size];

    public static void ReturnAllAllocatedObjects()
    {
        dataObjectPool.ReturnAllAllocatedObjects();
        float2Pool.ReturnAllAllocatedObjects();
        float3Pool.ReturnAllAllocatedObjects();
        float4Pool.ReturnAllAllocatedObjects();
        int4Pool.ReturnAllAllocatedObjects();
    }

    /// <summary>Releases the memory of all pools.</summary>
    public static void EmptyAllPools()
    {
        dataObjectPool.Clear();
        float2Pool.Clear();
        float3Pool.Clear();
        float4Pool.Clear();
        int4Pool.Clear();
    }

    public static void LogStats()
    {
        Log.Info($"Allocated DataObject: {dataObjectPool.AllocatedCount}");
        Log.Info($"Allocated float[2]: {float2Pool.AllocatedCount}");
        Log.Info($"Allocated float[3]: {float3Pool.AllocatedCount}");
        Log.Info($"Allocated float[4]: {float4Pool.AllocatedCount}");
        Log.Info($"Allocated int[4]: {int4Pool.AllocatedCount}");
    }
}
