namespace Game;

/// <summary>A record of a level. One method tells its fields and serves both ways.</summary>
public interface IDataSerializable
{
    void Serialize(DataSerializer data);
}

/// <summary>
/// Writes the fields of records into a level file, or fills them from one. A field that the file lacks, or has in another form, keeps
/// what the record was made with.
/// </summary>
public sealed partial class DataSerializer
{
    private const string Root = "temp";

    private static bool isRunning;

    private DataObject dataObject;

    public bool WriteMode { get; }
    public bool ReadMode => !WriteMode;

    private DataSerializer(bool writes) => (WriteMode, dataObject) = (writes, DataSerializerPool.GetDataObject());

    public static byte[] Serialize(IDataSerializable record) => Run(writes: true, serializer =>
    {
        record.Serialize(serializer);
        return DataObject.ToBytes(serializer.dataObject);
    });

    /// <summary>Null when the file is of a later version.</summary>
    public static T? Deserialize<T>(byte[] bytes) where T : class, IDataSerializable, new() => Run(writes: false, serializer =>
    {
        serializer.dataObject.SetDataObject(Root, DataObject.FromBytes(bytes));
        T? record = null;
        serializer.Serialize(Root, ref record);
        return record;
    });

    /// <summary>Fills a record that is there already. A file of a later version changes nothing.</summary>
    public static void Deserialize(IDataSerializable record, byte[] bytes) => Run(writes: false, serializer =>
        DataObject.FromBytes(bytes) is { } root ? serializer.Within(root, record) : null);

    /// <summary>However it ends, all that was lent for it goes back.</summary>
    private static TResult Run<TResult>(bool writes, Func<DataSerializer, TResult> work)
    {
        if (isRunning) Log.Error(writes ? "Nested Serialize() not supported" : "Nested Deserialize() not supported");
        var isOuter = !isRunning;
        isRunning = true;
        try
        {
            return work(new DataSerializer(writes));
        }
        finally
        {
            if (isOuter)
            {
                isRunning = false;
                DataSerializerPool.ReturnAllAllocatedObjects();
            }
        }
    }

    public void Serialize<T>(string key, ref T? record) where T : class, IDataSerializable, new()
    {
        if (WriteMode)
        {
            if (record != null) dataObject.SetDataObject(key, Write(record));
        }
        else if (dataObject.GetDataObject(key) is { } from)
        {
            record = Fill<T>(from);
        }
    }

    public void Serialize<T>(string key, ref T[] records) where T : class, IDataSerializable, new()
    {
        if (WriteMode) dataObject.SetDataObjectArray(key, records == null ? null : Array.ConvertAll(records, Write));
        else if (dataObject.GetDataObjectArray(key) is { } all) records = Array.ConvertAll(all, Fill<T>);
    }

    private DataObject Write<T>(T record) where T : IDataSerializable => Within(DataSerializerPool.GetDataObject(), record);

    private T Fill<T>(DataObject from) where T : IDataSerializable, new()
    {
        var record = new T();
        Within(from, record);
        return record;
    }

    private DataObject Within(DataObject inner, IDataSerializable record)
    {
        var outer = dataObject;
        dataObject = inner;
        record.Serialize(this);
        dataObject = outer;
        return inner;
    }
}
