using System.Text;

namespace Game.Battle;

/// <summary>Reads level files, including older ones without a string table.</summary>
internal sealed class DataReader
{
    private const int DeepestObject = 64;

    private static int currentVersion;

    private readonly BinaryReader reader;

    private long Left => reader.BaseStream.Length - reader.BaseStream.Position;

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
            for (var left = ReadCount(1); left > 0; left--) StringTables.readStringTable.Add(reader.ReadString());
        }
        return ReadObject(0);
    }

    private DataObject ReadObject(int depth)
    {
        if (depth > DeepestObject) throw new InvalidDataException("objects lie too deep within one another");
        var made = DataSerializerPool.GetDataObject();
        while (true)
        {
            var tag = (DataType)(currentVersion >= DataObject.VERSION_USE_SHORT_DATA_TYPE ? reader.ReadInt16() : reader.ReadInt32());
            if (tag == DataType.EndOfObject) return made;
            if (tag is < DataType.Int or > DataType.ObjectArray and < DataType.Int_Zero or > DataType.Int_MinusOne) continue;
            ReadEntry(made, tag, ReadText(), depth);
        }
    }

    private void ReadEntry(DataObject into, DataType tag, string key, int depth)
    {
        switch (tag)
        {
            case DataType.Int: into.SetInt(key, reader.ReadInt32()); break;
            case DataType.Int_Zero: into.SetInt(key, 0); break;
            case DataType.Int_One: into.SetInt(key, 1); break;
            case DataType.Int_MinusOne: into.SetInt(key, -1); break;
            case DataType.Float: into.SetFloat(key, reader.ReadSingle()); break;
            case DataType.String: into.SetString(key, ReadText()); break;
            case DataType.Object: into.SetDataObject(key, ReadObject(depth + 1)); break;
            case DataType.IntArray:
                var ints = DataSerializerPool.GetIntArray(ReadCount(4));
                for (var i = 0; i < ints.Length; i++) ints[i] = reader.ReadInt32();
                into.SetIntArray(key, ints);
                break;
            case DataType.FloatArray:
                var floats = DataSerializerPool.GetFloatArray(ReadCount(4));
                for (var i = 0; i < floats.Length; i++) floats[i] = reader.ReadSingle();
                into.SetFloatArray(key, floats);
                break;
            case DataType.StringArray:
                var strings = DataSerializerPool.GetStringArray(ReadCount(1));
                for (var i = 0; i < strings.Length; i++) strings[i] = ReadText();
                into.SetStringArray(key, strings);
                break;
            case DataType.ObjectArray:
                var objects = DataSerializerPool.GetDataObjectArray(ReadCount(2));
                for (var i = 0; i < objects.Length; i++) objects[i] = ReadObject(depth + 1);
                into.SetDataObjectArray(key, objects);
                break;
        }
    }

    private string ReadText()
        => currentVersion >= DataObject.VERSION_USE_STRING_TABLE ? StringTables.readStringTable[reader.ReadInt16()] : reader.ReadString();

    /// <summary>Reads how many elements follow. Checked against the file's size, so that a damaged number can't allocate all memory.</summary>
    private int ReadCount(int smallest)
    {
        var count = reader.ReadInt32();
        return count >= 0 && (long)count * smallest <= Left ? count : throw new InvalidDataException($"{count} elements can't follow");
    }
}
