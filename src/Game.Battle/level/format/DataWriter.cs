using System.Text;

namespace Game.Battle;

/// <summary>Writes level files: first a table of all strings, then the tree of objects.</summary>
internal static class DataWriter
{
    private const int MaxStringCount = 10000;

    public static byte[] Write(DataObject root)
    {
        StringTables.Clear();
        CollectStrings(root);
        var bytes = StringTables.readStringTable.Count <= MaxStringCount ? WriteFile(root) : [];
        if (bytes.Length == 0) Log.Error($"TOO MANY KEYS!!!! {StringTables.readStringTable.Count}");
        StringTables.Clear();
        return bytes;
    }

    private static byte[] WriteFile(DataObject root)
    {
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        writer.Write(DataObject.VERSION);
        writer.Write(StringTables.readStringTable.Count);
        StringTables.readStringTable.ForEach(writer.Write);
        WriteObject(writer, root);
        return stream.ToArray();
    }

    private static void CollectStrings(DataObject dataObject)
    {
        foreach (var value in dataObject.data)
        {
            StringTables.Add(value.key);
            switch (value.oValue)
            {
                case string text: StringTables.Add(text); break;
                case string[] strings: Array.ForEach(strings, StringTables.Add); break;
                case DataObject child: CollectStrings(child); break;
                case DataObject[] children: Array.ForEach(children, CollectStrings); break;
            }
        }
    }

    private static void WriteObject(BinaryWriter writer, DataObject dataObject)
    {
        foreach (var value in dataObject.data)
        {
            if (value.type > DataType.Float && value.oValue == null) continue;
            writer.Write((short)GetTag(value));
            writer.Write((short)StringTables.writeStringTrable[value.key!]);
            WriteValue(writer, value);
        }
        writer.Write((short)DataType.EndOfObject);
    }

    private static DataType GetTag(in DataValue value) => (value.type, value.iValue) switch
    {
        (DataType.Int, 0) => DataType.Int_Zero,
        (DataType.Int, 1) => DataType.Int_One,
        (DataType.Int, -1) => DataType.Int_MinusOne,
        _ => value.type,
    };

    private static void WriteValue(BinaryWriter writer, in DataValue value)
    {
        switch (value.oValue)
        {
            case null when value.type == DataType.Float: writer.Write(value.fValue); break;
            // -1, 0 and 1 are already told by the tag.
            case null when value.iValue is < -1 or > 1: writer.Write(value.iValue); break;
            case string text: writer.Write((short)StringTables.writeStringTrable[text]); break;
            case DataObject child: WriteObject(writer, child); break;
            case int[] ints:
                writer.Write(ints.Length);
                foreach (var element in ints) writer.Write(element);
                break;
            case float[] floats:
                writer.Write(floats.Length);
                foreach (var element in floats) writer.Write(element);
                break;
            case string[] strings:
                writer.Write(strings.Length);
                foreach (var element in strings) writer.Write((short)StringTables.writeStringTrable[element]);
                break;
            case DataObject[] children:
                writer.Write(children.Length);
                foreach (var element in children) WriteObject(writer, element);
                break;
        }
    }
}
