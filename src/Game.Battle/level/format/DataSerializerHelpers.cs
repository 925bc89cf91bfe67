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

    public static Vector2 DeserializeVector2(float[]? numbers, Vector2 fallback = default) => FromNumbers(numbers, fallback);
    public static Vector3 DeserializeVector3(float[]? numbers, Vector3 fallback = default) => FromNumbers(numbers, fallback);
    public static Vector4 DeserializeVector4(float[]? numbers, Vector4 fallback = default) => FromNumbers(numbers, fallback);
    public static Quaternion DeserializeQuaternion(float[]? numbers, Quaternion fallback = default) => FromNumbers(numbers, fallback);
    public static Color DeserializeColor(float[]? numbers, Color fallback = default) => FromNumbers(numbers, fallback);

    public static (byte R, byte G, byte B, byte A) DeserializeColor32(int[]? numbers, (byte R, byte G, byte B, byte A) fallback = default)
        => numbers is [var r, var g, var b, var a] ? ((byte)r, (byte)g, (byte)b, (byte)a) : fallback;

    public static Vector3[]? DeserializeVector3Array(float[]? numbers, Vector3[]? fallback = null) => FromNumbers(numbers, fallback);
    public static Quaternion[]? DeserializeQuaternionArray(float[]? numbers, Quaternion[]? fallback = null) => FromNumbers(numbers, fallback);

    public static Transform DeserializeTransform(float[]? numbers, Transform transform)
    {
        if (numbers is not { Length: TransformLength }) return transform;
        transform.LocalPosition = new Vector3(numbers);
        transform.LocalScale = new Vector3(numbers.AsSpan(3));
        transform.LocalRotation = new Quaternion(numbers[6], numbers[7], numbers[8], numbers[9]);
        return transform;
    }

    // These work for any type that consists only of floats, and for arrays of it.
    internal static float[] ToNumbers<T>(T value) where T : unmanaged => ToNumbers(new ReadOnlySpan<T>(in value));

    internal static T FromNumbers<T>(float[]? numbers, T fallback) where T : unmanaged
        => numbers?.Length == Unsafe.SizeOf<T>() / sizeof(float) ? MemoryMarshal.Cast<float, T>(numbers)[0] : fallback;

    internal static T[]? FromNumbers<T>(float[]? numbers, T[]? fallback) where T : unmanaged
        => numbers == null ? fallback : MemoryMarshal.Cast<float, T>(numbers).ToArray();

    private static float[] ToNumbers<T>(ReadOnlySpan<T> values) where T : unmanaged => MemoryMarshal.Cast<T, float>(values).ToArray();
}
