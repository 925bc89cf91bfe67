using System.Numerics;

namespace Engine;

/// <summary>The positions of a hand, a foot or the tip of a blade in the last steps.</summary>
internal sealed class EffectPath
{
    /// <summary>The length of the path in steps. One more position is kept, so that it is as long between two steps.</summary>
    private const int LengthInSteps = 7;
    private const int MaxPositions = LengthInSteps + 2;
    private const int SmoothPieceCount = 32;

    /// <summary>Newest first.</summary>
    private readonly List<Vector3> positions = [];
    private readonly Vector3[] smoothPath = new Vector3[SmoothPieceCount + 1];

    public void Clear() => positions.Clear();

    public void Add(Vector3 position)
    {
        positions.Insert(0, position);
        if (positions.Count > MaxPositions) positions.RemoveAt(MaxPositions);
    }

    /// <summary>
    /// A smooth path (Catmull-Rom) through the positions, of which there is one per step. <paramref name="stepsBehind"/> tells how many steps
    /// before the newest position it begins.
    /// </summary>
    public Vector3[] GetSmoothPath(in Matrix4x4 toView, float stepsBehind)
    {
        if (positions.Count == 0) return [];
        var length = Math.Clamp(positions.Count - 1 - stepsBehind, 0, LengthInSteps);
        var lastIndex = Math.Min((int)MathF.Ceiling(stepsBehind) + LengthInSteps, positions.Count - 1);
        for (var n = 0; n < smoothPath.Length; n++)
        {
            var positionIndex = stepsBehind + n / (float)SmoothPieceCount * length;
            var i = (int)positionIndex;
            var t = positionIndex - i;
            var (a, b, c, d) = (PositionAt(i - 1), PositionAt(i), PositionAt(i + 1), PositionAt(i + 2));
            var position = 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
            smoothPath[n] = Vector3.Transform(position, toView);
        }
        return smoothPath;

        Vector3 PositionAt(int index) => positions[Math.Clamp(index, 0, lastIndex)];
    }
}
