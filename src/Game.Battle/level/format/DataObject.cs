namespace Game.Battle;

/// <summary>A level file in memory: a list of named values. If a name occurs twice, the first value counts.</summary>
public sealed class DataObject
{
    public const int VERSION = 4097;
    /// <summary>From this version on tags take two bytes, and strings are stored in a table.</summary>
    public const int VERSION_USE_SHORT_DATA_TYPE = 4097;
    public const int VERSION_USE_STRING_TABLE = 4097;

    public static readonly DataValue emptyDataValue;

    public readonly List<DataValue> data = new(8);

    /// <summary>Returns null if the file is of a later version. Throws an <see cref="InvalidDataException"/> if it is damaged.</summary>
    public static DataObject? FromBytes(byte[] bytes) => DataReader.Read(bytes);

    /// <summary>Returns an empty array if there are too many strings.</summary>
    public static byte[] ToBytes(DataObject dataObject) => DataWriter.Write(dataObject);

    public int GetInt(string key, int fallback = 0) => Find(key, DataType.Int, out var value) ? value.iValue : fallback;
    public float GetFloat(string key, float fallback = 0) => Find(key, DataType.Float, out var value) ? value.fValue : fallback;
    public string? GetString(string key, string? fallback = null) => Get(key, DataType.String, fallback);
    public DataObject? GetDataObject(string key, DataObject? fallback = null) => Get(key, DataType.Object, fallback);
    public int[]? GetIntArray(string key, int[]? fallback = null) => Get(key, DataType.IntArray, fallback);
    public float[]? GetFloatArray(string key, float[]? fallback = null) => Get(key, DataType.FloatArray, fallback);
    public string[]? GetStringArray(string key, string[]? fallback = null) => Get(key, DataType.StringArray, fallback);
    public DataObject[]? GetDataObjectArray(string key, DataObject[]? fallback = null) => Get(key, DataType.ObjectArray, fallback);

    public void SetInt(string key, int value) => AddValue(new() { key = key, type = DataType.Int, iValue = value });
    public void SetFloat(string key, float value) => AddValue(new() { key = key, type = DataType.Float, fValue = value });
    public void SetString(string key, string? value) => Set(key, DataType.String, value);
    public void SetDataObject(string key, DataObject? value) => Set(key, DataType.Object, value);
    public void SetIntArray(string key, int[]? value) => Set(key, DataType.IntArray, value);
    public void SetFloatArray(string key, float[]? value) => Set(key, DataType.FloatArray, value);
    public void SetStringArray(string key, string[]? value) => Set(key, DataType.StringArray, value);
    public void SetDataObjectArray(string key, DataObject[]? value) => Set(key, DataType.ObjectArray, value);

    public void AddValue(in DataValue value) => data.Add(value);

    public bool FindValue(string key, out DataValue foundValue)
    {
        foreach (var value in data)
        {
            if (value.key != key) continue;
            foundValue = value;
            return true;
        }
        foundValue = emptyDataValue;
        return false;
    }

    public void Clear() => data.Clear();

    private bool Find(string key, DataType type, out DataValue value) => FindValue(key, out value) && value.type == type;

    private T? Get<T>(string key, DataType type, T? fallback) where T : class
        => Find(key, type, out var value) && value.oValue is T foundValue ? foundValue : fallback;

    private void Set(string key, DataType type, object? value) => AddValue(new() { key = key, type = type, oValue = value });
}
