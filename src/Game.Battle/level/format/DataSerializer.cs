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
    private const string RootKey = "temp";

    private static bool insideSerialize;
    private static bool insideDeserialize;

    private DataObject dataObject;

    public bool WriteMode { get; }
    public bool ReadMode => !WriteMode;

    private DataSerializer(bool isWriting)
    {
        WriteMode = isWriting;
        dataObject = DataSerializerPool.GetDataObject();
    }

    public static byte[] Serialize(IDataSerializable data) => Serialize(data, factory: null);

    /// <summary>Writing doesn't need the factory; the parameter only matches that of reading.</summary>
    public static byte[] Serialize(IDataSerializable data, IDataSerializableFactory? factory)
        => RunSerializer(ref insideSerialize, isWriting: true, serializer =>
        {
            data.Serialize(serializer);
            return DataObject.ToBytes(serializer.dataObject);
        });

    /// <summary>Returns null if the file is of a later version.</summary>
    public static T? Deserialize<T>(byte[] bytes) where T : class, IDataSerializable, new()
        => (T?)Deserialize(bytes, DefaultDataSerializableFactory<T>.Instance);

    public static IDataSerializable? Deserialize(byte[] bytes, IDataSerializableFactory factory)
        => RunSerializer(ref insideDeserialize, isWriting: false, serializer =>
        {
            serializer.dataObject.SetDataObject(RootKey, DataObject.FromBytes(bytes));
            IDataSerializable? record = null;
            serializer.Serialize(RootKey, ref record, factory);
            return record;
        });

    /// <summary>Fills an existing record. A file of a later version changes nothing.</summary>
    public static void Deserialize(IDataSerializable data, byte[] bytes)
        => RunSerializer(ref insideDeserialize, isWriting: false, serializer =>
            DataObject.FromBytes(bytes) is { } root ? serializer.SerializeWithin(root, data) : null);

    /// <summary>Returns all pooled objects at the end, even after an error.</summary>
    private static TResult RunSerializer<TResult>(ref bool isInside, bool isWriting, Func<DataSerializer, TResult> action)
    {
        if (isInside) Log.Error(isWriting ? "Nested Serialize() not supported" : "Nested Deserialize() not supported");
        var wasInside = isInside;
        var isOutermost = !insideSerialize && !insideDeserialize;
        isInside = true;
        try
        {
            return action(new DataSerializer(isWriting));
        }
        finally
        {
            isInside = wasInside;
            if (isOutermost) DataSerializerPool.ReturnAllAllocatedObjects();
        }
    }

    public void Serialize<T>(string key, ref T? record) where T : class, IDataSerializable, new()
        => Serialize(key, ref record, DefaultDataSerializableFactory<T>.Instance);

    public void Serialize<T>(string key, ref T? record, IDataSerializableFactory factory) where T : class, IDataSerializable
    {
        if (ReadMode)
        {
            if (dataObject.GetDataObject(key) is { } storedObject) record = ReadRecord<T>(storedObject, factory);
        }
        else if (record != null)
        {
            dataObject.SetDataObject(key, WriteRecord(record));
        }
    }

    public void Serialize<T>(string key, ref T[] records) where T : class, IDataSerializable, new()
        => Serialize(key, ref records, DefaultDataSerializableFactory<T>.Instance);

    public void Serialize<T>(string key, ref T[] records, IDataSerializableFactory factory) where T : class, IDataSerializable
    {
        if (WriteMode)
        {
            dataObject.SetDataObjectArray(key, records == null ? null : Array.ConvertAll(records, WriteRecord));
        }
        else if (dataObject.GetDataObjectArray(key) is { } storedObjects)
        {
            records = new T[storedObjects.Length];
            for (var i = 0; i < storedObjects.Length; i++) records[i] = ReadRecord<T>(storedObjects[i], factory)!;
        }
    }

    private DataObject WriteRecord<T>(T record) where T : class, IDataSerializable => SerializeWithin(DataSerializerPool.GetDataObject(), record);

    private T? ReadRecord<T>(DataObject storedObject, IDataSerializableFactory factory) where T : class, IDataSerializable
    {
        var record = (T?)factory.GetInstance();
        if (record == null) Log.Error("Unable to build IDataSerializableObject of type ");
        else SerializeWithin(storedObject, record);
        return record;
    }

    /// <summary>Writes a record to its own object, or reads it from there. Returns that object.</summary>
    private DataObject SerializeWithin(DataObject recordObject, IDataSerializable record)
    {
        var parentObject = dataObject;
        dataObject = recordObject;
        record.Serialize(this);
        dataObject = parentObject;
        return recordObject;
    }
}
