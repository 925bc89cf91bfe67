using System.Numerics;

namespace Engine;

/// <summary>The positions of a hand, a foot or the tip of a blade in the last steps.</summary>
internal sealed class EffectPath
{
    private const int Most = 8;

    /// <summary>Newest first.</summary>
    private readonly List<Vector3> places = [];
    private readonly Vector3[] smooth = new Vector3[33];

    public void Clear() => places.Clear();

    public void Add(Vector3 place)
    {
        places.Insert(0, place);
        if (places.Count > Most) places.RemoveAt(Most);
    }

    /// <summary>
    /// A smooth path through the positions, of which there is one per step. <paramref name="start"/> tells how many steps before the newest
    /// position it begins.
    /// </summary>
    public Vector3[] AsSeen(in Matrix4x4 seen, float start)
    {
        if (places.Count == 0) return [];
        for (var n = 0; n < smooth.Length; n++)
        {
            var x = start + n / 32f * Math.Max(places.Count - 1 - start, 0);
            var i = (int)x;
            var t = x - i;
            var (a, b, c, d) = (At(i - 1), At(i), At(i + 1), At(i + 2));
            var place = 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
            smooth[n] = Vector3.Transform(place, seen);
        }
        return smooth;

        Vector3 At(int index) => places[Math.Clamp(index, 0, places.Count - 1)];
    }
}
