using System.Numerics;
using System.Runtime.CompilerServices;
using static Game.Battle.DataSerializerHelpers;

namespace Game.Battle;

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

    /// <summary>The array that was read belongs to a pool, so the record keeps a copy.</summary>
    public void Serialize(string key, ref int[] value)
    {
        if (WriteMode) dataObject.SetIntArray(key, value);
        else if (dataObject.GetIntArray(key) is { } storedValues) value = [.. storedValues];
    }

    public void Serialize(string key, ref float[] value)
    {
        if (WriteMode) dataObject.SetFloatArray(key, value);
        else if (dataObject.GetFloatArray(key) is { } storedValues) value = [.. storedValues];
    }

    public void Serialize(string key, ref Vector2 value) => SerializeNumbers(key, ref value);
    public void Serialize(string key, ref Vector3 value) => SerializeNumbers(key, ref value);
    public void Serialize(string key, ref Vector4 value) => SerializeNumbers(key, ref value);
    public void Serialize(string key, ref Quaternion value) => SerializeNumbers(key, ref value);
    public void Serialize(string key, ref Color value) => SerializeNumbers(key, ref value);

    /// <summary>A color in bytes.</summary>
    public void Serialize(string key, ref (byte R, byte G, byte B, byte A) value)
    {
        if (WriteMode) dataObject.SetIntArray(key, DataSerializerHelpers.Serialize(value));
        else value = DeserializeColor32(dataObject.GetIntArray(key), value);
    }

    public void Serialize(string key, ref Vector3[] value)
    {
        if (WriteMode) dataObject.SetFloatArray(key, value == null ? null : DataSerializerHelpers.Serialize(value));
        else value = DeserializeVector3Array(dataObject.GetFloatArray(key), value)!;
    }

    public void Serialize(string key, ref Quaternion[] value)
    {
        if (WriteMode) dataObject.SetFloatArray(key, value == null ? null : DataSerializerHelpers.Serialize(value));
        else value = DeserializeQuaternionArray(dataObject.GetFloatArray(key), value)!;
    }

    /// <summary>Position, scale and rotation relative to the parent.</summary>
    public void Serialize(string key, Transform value)
    {
        if (WriteMode) dataObject.SetFloatArray(key, DataSerializerHelpers.Serialize(value));
        else DeserializeTransform(dataObject.GetFloatArray(key), value);
    }

    /// <summary>Stored as a number.</summary>
    public void SerializeEnum<T>(string key, ref T value) where T : struct, Enum
    {
        var number = Unsafe.BitCast<T, int>(value);
        Serialize(key, ref number);
        value = Unsafe.BitCast<int, T>(number);
    }

    private void SerializeNumbers<T>(string key, ref T value) where T : unmanaged
    {
        if (WriteMode) dataObject.SetFloatArray(key, ToNumbers(value));
        else value = FromNumbers(dataObject.GetFloatArray(key), value);
    }
}
