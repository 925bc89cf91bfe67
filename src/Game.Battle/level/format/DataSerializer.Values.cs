using System.Numerics;
using System.Runtime.InteropServices;

namespace Game;

public sealed partial class DataSerializer
{
    public void Serialize(string key, ref bool value)
    {
        if (WriteMode) dataObject.SetInt(key, value ? 1 : 0);
        else value = dataObject.GetInt(key, value ? 1 : 0) != 0;
    }

    public void Serialize(string key, ref int value)
    {
        if (WriteMode) dataObject.SetInt(key, value);
        else value = dataObject.GetInt(key, value);
    }

    public void Serialize(string key, ref float value)
    {
        if (WriteMode) dataObject.SetFloat(key, value);
        else value = dataObject.GetFloat(key, value);
    }

    public void Serialize(string key, ref string value)
    {
        if (WriteMode) dataObject.SetString(key, value);
        else value = dataObject.GetString(key, value)!;
    }

    public void Serialize(string key, ref string[] value)
    {
        if (WriteMode) dataObject.SetStringArray(key, value);
        else value = dataObject.GetStringArray(key, value)!;
    }

    /// <summary>What is read is lent: the record keeps a copy.</summary>
    public void Serialize(string key, ref int[] value)
    {
        if (WriteMode) dataObject.SetIntArray(key, value);
        else if (dataObject.GetIntArray(key) is { } read) value = [.. read];
    }

    public void Serialize(string key, ref float[] value)
    {
        if (WriteMode) dataObject.SetFloatArray(key, value);
        else if (dataObject.GetFloatArray(key) is { } read) value = [.. read];
    }

    public void Serialize(string key, ref Vector2 value) => SerializeNumbers(key, ref value);
    public void Serialize(string key, ref Vector3 value) => SerializeNumbers(key, ref value);
    public void Serialize(string key, ref Vector4 value) => SerializeNumbers(key, ref value);
    public void Serialize(string key, ref Quaternion value) => SerializeNumbers(key, ref value);
    public void Serialize(string key, ref Color value) => SerializeNumbers(key, ref value);

    /// <summary>A colour in bytes.</summary>
    public void Serialize(string key, ref (byte R, byte G, byte B, byte A) value)
    {
        if (WriteMode) dataObject.SetIntArray(key, [value.R, value.G, value.B, value.A]);
        else if (dataObject.GetIntArray(key) is [var r, var g, var b, var a]) value = ((byte)r, (byte)g, (byte)b, (byte)a);
    }

    public void Serialize(string key, ref Vector3[] value) => SerializeRow(key, ref value);
    public void Serialize(string key, ref Quaternion[] value) => SerializeRow(key, ref value);

    /// <summary>Where something stands within its parent: place, size, turn.</summary>
    public void Serialize(string key, Transform value)
    {
        var (place, size, turn) = (value.LocalPosition, value.LocalScale, value.LocalRotation);
        if (WriteMode) dataObject.SetFloatArray(key, [place.X, place.Y, place.Z, size.X, size.Y, size.Z, turn.X, turn.Y, turn.Z, turn.W]);
        if (WriteMode || dataObject.GetFloatArray(key) is not { Length: 10 } read) return;
        (value.LocalPosition, value.LocalScale) = (new Vector3(read), new Vector3(read.AsSpan(3)));
        value.LocalRotation = new Quaternion(read[6], read[7], read[8], read[9]);
    }

    /// <summary>By its number.</summary>
    public void SerializeEnum<T>(string key, ref T value) where T : struct, Enum
    {
        var number = Convert.ToInt32(value);
        Serialize(key, ref number);
        if (ReadMode) value = (T)Enum.ToObject(typeof(T), number);
    }

    /// <summary>Whatever is made of so many floats and nothing else.</summary>
    private void SerializeNumbers<T>(string key, ref T value) where T : unmanaged
    {
        var numbers = MemoryMarshal.Cast<T, float>(new Span<T>(ref value));
        if (WriteMode) dataObject.SetFloatArray(key, numbers.ToArray());
        else if (dataObject.GetFloatArray(key) is { } read && read.Length == numbers.Length) read.CopyTo(numbers);
    }

    /// <summary>Many of them, one behind the other.</summary>
    private void SerializeRow<T>(string key, ref T[] value) where T : unmanaged
    {
        if (WriteMode) dataObject.SetFloatArray(key, MemoryMarshal.Cast<T, float>(value).ToArray());
        else if (dataObject.GetFloatArray(key) is { } read) value = MemoryMarshal.Cast<float, T>(read).ToArray();
    }
}
