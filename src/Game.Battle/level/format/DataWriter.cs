using System.Text;

namespace Game.Battle;

/// <summary>Writes level files: first a table of all strings, then the tree of objects.</summary>
internal static class DataWriter
{
    private const int MostTexts = 10000;

    public static byte[] Write(DataObject root)
    {
        StringTables.Clear();
        Collect(root);
        var bytes = StringTables.readStringTable.Count <= MostTexts ? WriteFile(root) : [];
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

    private static void Collect(DataObject from)
    {
        foreach (var value in from.data)
        {
            StringTables.Add(value.key);
            switch (value.oValue)
            {
                case string text: StringTables.Add(text); break;
                case string[] all: Array.ForEach(all, StringTables.Add); break;
                case DataObject child: Collect(child); break;
                case DataObject[] children: Array.ForEach(children, Collect); break;
            }
        }
    }

    private static void WriteObject(BinaryWriter writer, DataObject from)
    {
        foreach (var value in from.data)
        {
            if (value.type > DataType.Float && value.oValue == null) continue;
            writer.Write((short)TagOf(value));
            writer.Write((short)StringTables.writeStringTrable[value.key!]);
            WriteValue(writer, value);
        }
        writer.Write((short)DataType.EndOfObject);
    }

    private static DataType TagOf(in DataValue value) => (value.type, value.iValue) switch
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
            case null when value.iValue is < -1 or > 1: writer.Write(value.iValue); break;
            case string text: writer.Write((short)StringTables.writeStringTrable[text]); break;
            case DataObject child: WriteObject(writer, child); break;
            case int[] ints:
                writer.Write(ints.Length);
                foreach (var one in ints) writer.Write(one);
                break;
            case float[] floats:
                writer.Write(floats.Length);
                foreach (var one in floats) writer.Write(one);
                break;
            case string[] strings:
                writer.Write(strings.Length);
                foreach (var one in strings) writer.Write((short)StringTables.writeStringTrable[one]);
                break;
            case DataObject[] children:
                writer.Write(children.Length);
                foreach (var one in children) WriteObject(writer, one);
                break;
        }
    }
}
