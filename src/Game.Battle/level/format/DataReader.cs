using System.Text;

namespace Game.Battle;

/// <summary>Reads level files, including older ones without a string table.</summary>
internal sealed class DataReader
{
    private const int MaxDepth = 64;

    private static int currentVersion;

    private readonly BinaryReader reader;

    private long RemainingBytes => reader.BaseStream.Length - reader.BaseStream.Position;

    private DataReader(BinaryReader reader) => this.reader = reader;

    public static DataObject? Read(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes), Encoding.UTF8);
        try
        {
            currentVersion = reader.ReadInt32();
            return currentVersion > DataObject.VERSION ? null : new DataReader(reader).ReadFile();
        }
        catch (Exception error) when (error is IOException or FormatException or ArgumentException)
        {
            throw new InvalidDataException("the level file is damaged", error);
        }
    }

    private DataObject ReadFile()
    {
        if (currentVersion >= DataObject.VERSION_USE_STRING_TABLE)
        {
            StringTables.readStringTable.Clear();
            var stringCount = ReadCount(minElementSize: 1);
            for (var i = 0; i < stringCount; i++) StringTables.readStringTable.Add(reader.ReadString());
        }
        return ReadObject(0);
    }

    private DataObject ReadObject(int depth)
    {
        if (depth > MaxDepth) throw new InvalidDataException("objects lie too deep within one another");
        var dataObject = DataSerializerPool.GetDataObject();
        while (true)
        {
            var tag = (DataType)(currentVersion >= DataObject.VERSION_USE_SHORT_DATA_TYPE ? reader.ReadInt16() : reader.ReadInt32());
            if (tag == DataType.EndOfObject) return dataObject;
            var hasEntry = tag is (>= DataType.Int and <= DataType.ObjectArray) or (>= DataType.Int_Zero and <= DataType.Int_MinusOne);
            if (hasEntry) ReadEntry(dataObject, tag, ReadText(), depth);
        }
    }

    private void ReadEntry(DataObject dataObject, DataType tag, string key, int depth)
    {
        switch (tag)
        {
            case DataType.Int: dataObject.SetInt(key, reader.ReadInt32()); break;
            case DataType.Int_Zero: dataObject.SetInt(key, 0); break;
            case DataType.Int_One: dataObject.SetInt(key, 1); break;
            case DataType.Int_MinusOne: dataObject.SetInt(key, -1); break;
            case DataType.Float: dataObject.SetFloat(key, reader.ReadSingle()); break;
            case DataType.String: dataObject.SetString(key, ReadText()); break;
            case DataType.Object: dataObject.SetDataObject(key, ReadObject(depth + 1)); break;
            case DataType.IntArray:
                var ints = DataSerializerPool.GetIntArray(ReadCount(minElementSize: sizeof(int)));
                for (var i = 0; i < ints.Length; i++) ints[i] = reader.ReadInt32();
                dataObject.SetIntArray(key, ints);
                break;
            case DataType.FloatArray:
                var floats = DataSerializerPool.GetFloatArray(ReadCount(minElementSize: sizeof(float)));
                for (var i = 0; i < floats.Length; i++) floats[i] = reader.ReadSingle();
                dataObject.SetFloatArray(key, floats);
                break;
            case DataType.StringArray:
                var strings = DataSerializerPool.GetStringArray(ReadCount(minElementSize: 1));
                for (var i = 0; i < strings.Length; i++) strings[i] = ReadText();
                dataObject.SetStringArray(key, strings);
                break;
            case DataType.ObjectArray:
                var objects = DataSerializerPool.GetDataObjectArray(ReadCount(minElementSize: 2));
                for (var i = 0; i < objects.Length; i++) objects[i] = ReadObject(depth + 1);
                dataObject.SetDataObjectArray(key, objects);
                break;
        }
    }

    private string ReadText()
        => currentVersion >= DataObject.VERSION_USE_STRING_TABLE ? StringTables.readStringTable[reader.ReadInt16()] : reader.ReadString();

    /// <summary>Reads how many elements follow. Checked against the file's size, so that a damaged number can't allocate all memory.</summary>
    private int ReadCount(int minElementSize)
    {
        var count = reader.ReadInt32();
        var isPossible = count >= 0 && (long)count * minElementSize <= RemainingBytes;
        return isPossible ? count : throw new InvalidDataException($"{count} elements can't follow");
    }
}
