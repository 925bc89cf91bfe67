using System.Numerics;

namespace Engine;

/// <summary>The positions of a hand, a foot or the tip of a blade in the last steps.</summary>
internal sealed class EffectPath
{
    /// <summary>The length of the path in steps. One more position is kept, so that it is as long between two steps.</summary>
    private const int Length = 7;
    private const int MaxPositions = Length + 2;

    /// <summary>Newest first.</summary>
    private readonly List<Vector3> positions = [];
    private readonly Vector3[] smooth = new Vector3[33];

    public void Clear() => positions.Clear();

    public void Add(Vector3 position)
    {
        positions.Insert(0, position);
        if (positions.Count > MaxPositions) positions.RemoveAt(MaxPositions);
    }

    /// <summary>
    /// A smooth path through the positions, of which there is one per step. <paramref name="start"/> tells how many steps before the newest
    /// position it begins.
    /// </summary>
    public Vector3[] AsSeen(in Matrix4x4 seen, float start)
    {
        if (positions.Count == 0) return [];
        var length = Math.Clamp(positions.Count - 1 - start, 0, Length);
        var last = Math.Min((int)MathF.Ceiling(start) + Length, positions.Count - 1);
        for (var n = 0; n < smooth.Length; n++)
        {
            var x = start + n / 32f * length;
            var i = (int)x;
            var t = x - i;
            var (a, b, c, d) = (At(i - 1), At(i), At(i + 1), At(i + 2));
            var position = 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
            smooth[n] = Vector3.Transform(position, seen);
        }
        return smooth;

        Vector3 At(int index) => positions[Math.Clamp(index, 0, last)];
    }
}
