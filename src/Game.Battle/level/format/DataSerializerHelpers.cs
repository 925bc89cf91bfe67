using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Game.Battle;

/// <summary>Converts engine values to the arrays in level files and back. An array of the wrong length yields the fallback value.</summary>
public static class DataSerializerHelpers
{
    private const int TransformLength = 10;

    public static float[] Serialize(Vector2 value) => ToNumbers(value);
    public static float[] Serialize(Vector3 value) => ToNumbers(value);
    public static float[] Serialize(Vector4 value) => ToNumbers(value);
    public static float[] Serialize(Quaternion value) => ToNumbers(value);
    public static float[] Serialize(Color value) => ToNumbers(value);
    public static int[] Serialize((byte R, byte G, byte B, byte A) value) => [value.R, value.G, value.B, value.A];
    public static float[] Serialize(Vector3[] values) => ToNumbers<Vector3>(values);
    public static float[] Serialize(Quaternion[] values) => ToNumbers<Quaternion>(values);

    /// <summary>Position, scale and rotation relative to the parent.</summary>
    public static float[] Serialize(Transform value)
        => [.. Serialize(value.LocalPosition), .. Serialize(value.LocalScale), .. Serialize(value.LocalRotation)];

    public static Vector2 DeserializeVector2(float[]? from, Vector2 other = default) => FromNumbers(from, other);
    public static Vector3 DeserializeVector3(float[]? from, Vector3 other = default) => FromNumbers(from, other);
    public static Vector4 DeserializeVector4(float[]? from, Vector4 other = default) => FromNumbers(from, other);
    public static Quaternion DeserializeQuaternion(float[]? from, Quaternion other = default) => FromNumbers(from, other);
    public static Color DeserializeColor(float[]? from, Color other = default) => FromNumbers(from, other);

    public static (byte R, byte G, byte B, byte A) DeserializeColor32(int[]? from, (byte R, byte G, byte B, byte A) other = default)
        => from is [var r, var g, var b, var a] ? ((byte)r, (byte)g, (byte)b, (byte)a) : other;

    public static Vector3[]? DeserializeVector3Array(float[]? from, Vector3[]? other = null) => FromNumbers(from, other);
    public static Quaternion[]? DeserializeQuaternionArray(float[]? from, Quaternion[]? other = null) => FromNumbers(from, other);

    public static Transform DeserializeTransform(float[]? from, Transform part)
    {
        if (from is not { Length: TransformLength }) return part;
        (part.LocalPosition, part.LocalScale) = (new Vector3(from), new Vector3(from.AsSpan(3)));
        part.LocalRotation = new Quaternion(from[6], from[7], from[8], from[9]);
        return part;
    }

    // These work for any type that consists only of floats, and for arrays of it.
    internal static float[] ToNumbers<T>(T value) where T : unmanaged => ToNumbers(new ReadOnlySpan<T>(in value));

    internal static T FromNumbers<T>(float[]? from, T other) where T : unmanaged
        => from?.Length == Unsafe.SizeOf<T>() / sizeof(float) ? MemoryMarshal.Cast<float, T>(from)[0] : other;

    internal static T[]? FromNumbers<T>(float[]? from, T[]? other) where T : unmanaged => from == null ? other : MemoryMarshal.Cast<float, T>(from).ToArray();

    private static float[] ToNumbers<T>(ReadOnlySpan<T> values) where T : unmanaged => MemoryMarshal.Cast<T, float>(values).ToArray();
}
