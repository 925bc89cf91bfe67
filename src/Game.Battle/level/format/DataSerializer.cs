namespace Game.Battle;

/// <summary>A record of a level file. One method lists its fields, for both reading and writing.</summary>
public interface IDataSerializable
{
    void Serialize(DataSerializer data);
}

/// <summary>
/// Writes the fields of records to a level file, or reads them from one. A field
/// that the file lacks, or stores in another form, keeps its initial value.
/// </summary>
public sealed partial class DataSerializer
{
    private const string Root = "temp";

    private static bool insideSerialize;
    private static bool insideDeserialize;

    private DataObject dataObject;

    public bool WriteMode { get; }
    public bool ReadMode => !WriteMode;

    private DataSerializer(bool writes) => (WriteMode, dataObject) = (writes, DataSerializerPool.GetDataObject());

    public static byte[] Serialize(IDataSerializable data) => Serialize(data, null);

    /// <summary>Writing doesn't need the factory; the parameter only matches that of reading.</summary>
    public static byte[] Serialize(IDataSerializable data, IDataSerializableFactory? factory) => Run(ref insideSerialize, writes: true, serializer =>
    {
        data.Serialize(serializer);
        return DataObject.ToBytes(serializer.dataObject);
    });

    /// <summary>Returns null if the file is of a later version.</summary>
    public static T? Deserialize<T>(byte[] bytes) where T : class, IDataSerializable, new()
        => (T?)Deserialize(bytes, DefaultDataSerializableFactory<T>.Instance);

    public static IDataSerializable? Deserialize(byte[] bytes, IDataSerializableFactory factory) => Run(ref insideDeserialize, writes: false, serializer =>
    {
        serializer.dataObject.SetDataObject(Root, DataObject.FromBytes(bytes));
        IDataSerializable? record = null;
        serializer.Serialize(Root, ref record, factory);
        return record;
    });

    /// <summary>Fills an existing record. A file of a later version changes nothing.</summary>
    public static void Deserialize(IDataSerializable data, byte[] bytes) => Run(ref insideDeserialize, writes: false, serializer =>
        DataObject.FromBytes(bytes) is { } root ? serializer.Within(root, data) : null);

    /// <summary>Returns all pooled objects at the end, even after an error.</summary>
    private static TResult Run<TResult>(ref bool inside, bool writes, Func<DataSerializer, TResult> work)
    {
        if (inside) Log.Error(writes ? "Nested Serialize() not supported" : "Nested Deserialize() not supported");
        var (before, isOuter) = (inside, !insideSerialize && !insideDeserialize);
        inside = true;
        try
        {
            return work(new DataSerializer(writes));
        }
        finally
        {
            inside = before;
            if (isOuter) DataSerializerPool.ReturnAllAllocatedObjects();
        }
    }

    public void Serialize<T>(string key, ref T? record) where T : class, IDataSerializable, new()
        => Serialize(key, ref record, DefaultDataSerializableFactory<T>.Instance);

    public void Serialize<T>(string key, ref T? record, IDataSerializableFactory factory) where T : class, IDataSerializable
    {
        if (ReadMode)
        {
            if (dataObject.GetDataObject(key) is { } from) record = Fill<T>(from, factory);
        }
        else if (record != null)
        {
            dataObject.SetDataObject(key, Write(record));
        }
    }

    public void Serialize<T>(string key, ref T[] records) where T : class, IDataSerializable, new()
        => Serialize(key, ref records, DefaultDataSerializableFactory<T>.Instance);

    public void Serialize<T>(string key, ref T[] records, IDataSerializableFactory factory) where T : class, IDataSerializable
    {
        if (WriteMode)
        {
            dataObject.SetDataObjectArray(key, records == null ? null : Array.ConvertAll(records, Write));
        }
        else if (dataObject.GetDataObjectArray(key) is { } all)
        {
            records = new T[all.Length];
            for (var i = 0; i < all.Length; i++) records[i] = Fill<T>(all[i], factory)!;
        }
    }

    private DataObject Write<T>(T record) where T : class, IDataSerializable => Within(DataSerializerPool.GetDataObject(), record);

    private T? Fill<T>(DataObject from, IDataSerializableFactory factory) where T : class, IDataSerializable
    {
        var record = (T?)factory.GetInstance();
        if (record == null) Log.Error("Unable to build IDataSerializableObject of type ");
        else Within(from, record);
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
