using System.Numerics;

namespace Engine;

/// <summary>The positions of a hand, a foot or the tip of a blade in the last steps.</summary>
internal sealed class EffectPath
{
    private const int Most = 9;

    /// <summary>Newest first.</summary>
    private readonly List<Vector3> positions = [];
    private readonly Vector3[] smooth = new Vector3[33];

    public void Clear() => positions.Clear();

    public void Add(Vector3 position)
    {
        positions.Insert(0, position);
        if (positions.Count > Most) positions.RemoveAt(Most);
    }

    /// <summary>
    /// A smooth path through the positions, of which there is one per step. It begins at <paramref name="drawn"/>, the position in the drawn
    /// frame.
    /// </summary>
    public Vector3[] AsSeen(in Matrix4x4 seen, Vector3 drawn)
    {
        if (positions.Count == 0) return [];
        var start = 1 - DrawWorld.Share;
        var bend = drawn - At(start);
        var length = Math.Clamp(positions.Count - 1 - start, 0, Most - 2);
        for (var n = 0; n < smooth.Length; n++)
        {
            var back = n / 32f * length;
            smooth[n] = Vector3.Transform(At(start + back) + bend * MathF.Max(1 - back, 0), seen);
        }
        return smooth;

        Vector3 At(float steps)
        {
            var i = (int)steps;
            var t = steps - i;
            var (a, b, c, d) = (Step(i - 1), Step(i), Step(i + 1), Step(i + 2));
            return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
        }

        Vector3 Step(int index) => positions[Math.Clamp(index, 0, positions.Count - 1)];
    }
}
