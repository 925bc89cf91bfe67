using System.Numerics;
using System.Reflection;

namespace Game.Tests;

/// <summary>Lists the differences between two records, ignoring rounding errors of positions that went through the scene.</summary>
internal static class RecordDifferences
{
    private const float Tolerance = 0.001f;

    /// <summary>Values that levels omit because templates define them, but that an export writes.</summary>
    private static readonly string[] TemplateFields =
        ["sceneEnemy.selfData.localScale", "sceneEnemy.center", "sceneEnemy.radius", "sceneEnemy.height", ".damage: nothing"];

    public static IEnumerable<string> OfExport(object original, object exported, string name)
        => Of(original, exported, name).Where(static difference => !TemplateFields.Any(difference.Contains));

    public static IEnumerable<string> Of(object? expected, object? actual, string path = "") => (expected, actual) switch
    {
        (float a, float b) => MathF.Abs(a - b) <= Tolerance ? [] : [$"{path}: {a}, {b}"],
        (Vector3 a, Vector3 b) => IsNear(a, b, path) ? [] : [$"{path}: {a}, {b}"],
        (Array a, Array b) when a.Length == b.Length
            => a.Cast<object?>().Zip(b.Cast<object?>()).SelectMany((pair, i) => Of(pair.First, pair.Second, $"{path}[{i}]")),
        (IDataSerializable a, IDataSerializable b) when a.GetType() == b.GetType()
            => a.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public)
                .SelectMany(field => Of(field.GetValue(a), field.GetValue(b), $"{path}.{field.Name}")),
        _ => Equals(expected, actual) ? [] : [$"{path}: {expected ?? "nothing"}, {actual ?? "nothing"}"],
    };

    /// <summary>Different angles may describe the same rotation.</summary>
    private static bool IsNear(Vector3 a, Vector3 b, string path)
    {
        if ((a - b).Length() <= Tolerance) return true;
        if (!path.EndsWith("localRotation", StringComparison.Ordinal)) return false;
        return MathF.Abs(Quaternion.Dot(EulerAngles.ToQuaternion(a), EulerAngles.ToQuaternion(b))) > 1 - Tolerance * Tolerance;
    }
}
