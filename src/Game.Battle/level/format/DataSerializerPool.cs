namespace Game;

/// <summary>What reading a level needs in great numbers, lent until the reading is over.</summary>
public static class DataSerializerPool
{
    private sealed class Pool<T>(int first, Func<T> make)
    {
        private readonly List<T> items = [.. Enumerable.Range(0, first).Select(_ => make())];
        private int lent;

        public int Count => items.Count;

        public T GetNew()
        {
            if (lent == items.Count) items.Add(make());
            return items[lent++];
        }

        public void ReturnAll(Action<T>? clean = null)
        {
            for (var i = lent - 1; clean != null && i >= 0; i--) clean(items[i]);
            lent = 0;
        }

        public void Clear()
        {
            items.Clear();
            lent = 0;
        }
    }

    private static readonly Pool<DataObject> Objects = new(1024, static () => new DataObject());
    private static readonly Pool<float[]> Twos = new(256, static () => new float[2]);
    private static readonly Pool<float[]> Threes = new(2048, static () => new float[3]);
    private static readonly Pool<float[]> Fours = new(1024, static () => new float[4]);
    private static readonly Pool<int[]> FourInts = new(128, static () => new int[4]);

    public static DataObject GetDataObject() => Objects.GetNew();
    public static int[] GetIntArray(int size) => size == 4 ? FourInts.GetNew() : new int[size];

    public static float[] GetFloatArray(int size) => size switch
    {
        2 => Twos.GetNew(),
        3 => Threes.GetNew(),
        4 => Fours.GetNew(),
        _ => new float[size],
    };

    public static void ReturnAllAllocatedObjects()
    {
        Objects.ReturnAll(static lent => lent.Clear());
        foreach (var pool in (ReadOnlySpan<Pool<float[]>>)[Twos, Threes, Fours]) pool.ReturnAll();
        FourInts.ReturnAll();
    }

    /// <summary>Gives the memory back.</summary>
    public static void EmptyAllPools()
    {
        Objects.Clear();
        foreach (var pool in (ReadOnlySpan<Pool<float[]>>)[Twos, Threes, Fours]) pool.Clear();
        FourInts.Clear();
    }

    public static void LogStats()
    {
        Log.Info($"Allocated DataObject: {Objects.Count}");
        Log.Info($"Allocated float[2]: {Twos.Count}");
        Log.Info($"Allocated float[3]: {Threes.Count}");
        Log.Info($"Allocated float[4]: {Fours.Count}");
        Log.Info($"Allocated int[4]: {FourInts.Count}");
    }
}
