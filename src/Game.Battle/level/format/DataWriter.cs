using System.Text;

namespace Game;

/// <summary>Writes level files: each text once, then the tree.</summary>
internal sealed class DataWriter
{
    private const int MostTexts = 10000;

    private readonly MemoryStream stream = new();
    private readonly OrderedDictionary<string, int> texts = [];

    public byte[] Write(DataObject root)
    {
        Collect(root);
        if (texts.Count > MostTexts)
        {
            Log.Error($"TOO MANY KEYS!!!! {texts.Count}");
            return [];
        }
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        writer.Write(DataReader.Version);
        writer.Write(texts.Count);
        foreach (var text in texts.Keys) writer.Write(text);
        WriteObject(writer, root);
        writer.Flush();
        return stream.ToArray();
    }

    private void Collect(DataObject from)
    {
        foreach (var value in from.data)
        {
            Add(value.key);
            switch (value.oValue)
            {
                case string text: Add(text); break;
                case string[] all: Array.ForEach(all, Add); break;
                case DataObject child: Collect(child); break;
                case DataObject[] children: Array.ForEach(children, Collect); break;
            }
        }
    }

    private void Add(string? text)
    {
        if (text != null) texts.TryAdd(text, texts.Count);
    }

    private void WriteObject(BinaryWriter writer, DataObject from)
    {
        foreach (var value in from.data)
        {
            if (value.type > DataType.Float && value.oValue == null) continue;
            writer.Write((short)TagOf(value));
            writer.Write((short)texts[value.key!]);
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

    private void WriteValue(BinaryWriter writer, in DataValue value)
    {
        switch (value.oValue)
        {
            case null when value.type == DataType.Float: writer.Write(value.fValue); break;
            case null when value.iValue is < -1 or > 1: writer.Write(value.iValue); break;
            case string text: writer.Write((short)texts[text]); break;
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
                foreach (var one in strings) writer.Write((short)texts[one]);
                break;
            case DataObject[] children:
                writer.Write(children.Length);
                foreach (var one in children) WriteObject(writer, one);
                break;
        }
    }
}
