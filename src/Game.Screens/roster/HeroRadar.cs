using System.Numerics;

namespace Game.Screens;

/// <summary>Draws the six values of a hero as a radar chart.</summary>
public static class HeroRadar
{
    private const int ReferenceLevel = 30;
    private const float Radius = 45;
    /// <summary>Values end at the rim. Only the first one may go beyond it, as far as its icon.</summary>
    private const float Rim = 0.8f, IconReach = 1;

    /// <summary>The value that counts as full, for each axis.</summary>
    private static readonly int[] FullValues = [729, 779, 829, 879, 929, 979];

    public static void Draw(MeshGraphic chart, int heroId, float scale, Color color)
    {
        chart.Clear();
        AddFan(chart, Enumerable.Range(0, FullValues.Length).Select(axis => Corner(axis, Rim, scale)).ToArray(), color with { A = color.A * 0.2f });
        AddFan(chart, Corners(heroId, scale), color);
    }

    public static Vector2[] Corners(int heroId, float scale)
    {
        var rank = UDataSupport.Instance.GetItemLevel(DataManager.Instance.GetPlayerQualityId(heroId));
        var row = ConfigData.Instance.roleConfigData.GetValueOrDefault(heroId)?.GetValueOrDefault(rank)?.GetValueOrDefault(ReferenceLevel);
        if (row == null) return [];
        float[] values = [row.life, row.str, row.agi, row.intel, row.arm, row.cri];
        return values.Select((value, axis) =>
        {
            var maxReach = axis > 0 ? Rim : IconReach;
            return Corner(axis, MathF.Min(StretchRatio(value / FullValues[axis]), maxReach), scale);
        }).ToArray();
    }

    private static Vector2 Corner(int axis, float reach, float scale)
    {
        var (sin, cos) = MathF.SinCos(axis * MathF.Tau / FullValues.Length);
        return new Vector2(cos, sin) * Radius * reach * scale;
    }

    private static void AddFan(MeshGraphic chart, Vector2[] corners, Color color)
    {
        for (var i = 0; i < corners.Length; i++) chart.AddTriangle(default, corners[i], corners[(i + 1) % corners.Length], color);
    }

    /// <summary>Small values are stretched, so that they can be told apart.</summary>
    private static float StretchRatio(float ratio) => ratio <= 0.1f ? 4 * ratio : 0.4f + (ratio - 0.1f) * 2 / 3;
}
