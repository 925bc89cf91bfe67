using System.Numerics;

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

    public void Serialize(string key, ref Vector3 value)
    {
        if (WriteMode) dataObject.SetFloatArray(key, [value.X, value.Y, value.Z]);
        else if (dataObject.GetFloatArray(key) is [var x, var y, var z]) value = new Vector3(x, y, z);
    }

    public void Serialize(string key, ref Color value)
    {
        if (WriteMode) dataObject.SetFloatArray(key, [value.R, value.G, value.B, value.A]);
        else if (dataObject.GetFloatArray(key) is [var r, var g, var b, var a]) value = new Color(r, g, b, a);
    }

    /// <summary>By its number.</summary>
    public void SerializeEnum<T>(string key, ref T value) where T : struct, Enum
    {
        var number = Convert.ToInt32(value);
        Serialize(key, ref number);
        if (ReadMode) value = (T)Enum.ToObject(typeof(T), number);
    }
}
