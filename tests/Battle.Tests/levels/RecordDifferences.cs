using System.Numerics;
using System.Reflection;

namespace Game.Tests;

/// <summary>Lists the differences between two records, ignoring rounding errors of positions that went through the scene.</summary>
internal static class RecordDifferences
{
    private const float Rounding = 0.001f;

    /// <summary>Values that levels omit because templates define them, but that an export writes.</summary>
    private static readonly string[] FromTemplates =
        ["sceneEnemy.selfData.localScale", "sceneEnemy.center", "sceneEnemy.radius", "sceneEnemy.height", ".damage: nothing"];

    public static IEnumerable<string> OfExport(object level, object exported, string name)
        => Of(level, exported, name).Where(static one => !FromTemplates.Any(one.Contains));

    public static IEnumerable<string> Of(object? one, object? other, string at = "") => (one, other) switch
    {
        (float a, float b) => MathF.Abs(a - b) <= Rounding ? [] : [$"{at}: {a}, {b}"],
        (Vector3 a, Vector3 b) => IsNear(a, b, at) ? [] : [$"{at}: {a}, {b}"],
        (Array a, Array b) when a.Length == b.Length
            => a.Cast<object?>().Zip(b.Cast<object?>()).SelectMany((pair, i) => Of(pair.First, pair.Second, $"{at}[{i}]")),
        (IDataSerializable a, IDataSerializable b) when a.GetType() == b.GetType()
            => a.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public)
                .SelectMany(field => Of(field.GetValue(a), field.GetValue(b), $"{at}.{field.Name}")),
        _ => Equals(one, other) ? [] : [$"{at}: {one ?? "nothing"}, {other ?? "nothing"}"],
    };

    /// <summary>Different angles may describe the same rotation.</summary>
    private static bool IsNear(Vector3 a, Vector3 b, string at)
        => (a - b).Length() <= Rounding
            || at.EndsWith("localRotation", StringComparison.Ordinal)
                && MathF.Abs(Quaternion.Dot(EulerAngles.Rotation(a), EulerAngles.Rotation(b))) > 1 - Rounding * Rounding;
}
