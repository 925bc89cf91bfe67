using System.Numerics;

namespace Engine;

/// <summary>All poses of a model's clips, one after the other, packed: four shorts for a joint's rotation.</summary>
internal sealed class JointTracks(string[] joints, short[] turns, int[] placed, Vector3[] places)
{
    private const float Unit = 1f / short.MaxValue;

    public string[] Joints => joints;

    public void Read(int frame, Span<Quaternion> intoTurns, Span<Vector3> intoPlaces)
    {
        var packed = turns.AsSpan(frame * joints.Length * 4, joints.Length * 4);
        for (var i = 0; i < intoTurns.Length; i++) intoTurns[i] = Quaternion.Normalize(Unpack(packed[(i * 4)..]));
        var moved = places.AsSpan(frame * placed.Length, placed.Length);
        for (var i = 0; i < moved.Length; i++) intoPlaces[placed[i]] = moved[i];
    }

    /// <summary>Interpolates between a frame and the next one.</summary>
    public void Read(int frame, float share, Span<Quaternion> intoTurns, Span<Vector3> intoPlaces)
    {
        var size = joints.Length * 4;
        var a = turns.AsSpan(frame * size, size);
        var b = turns.AsSpan((frame + 1) * size, size);
        for (var i = 0; i < intoTurns.Length; i++) intoTurns[i] = Quaternion.Lerp(Unpack(a[(i * 4)..]), Unpack(b[(i * 4)..]), share);
        for (var i = 0; i < placed.Length; i++)
        {
            var at = frame * placed.Length + i;
            intoPlaces[placed[i]] = Vector3.Lerp(places[at], places[at + placed.Length], share);
        }
    }

    private static Quaternion Unpack(Span<short> four) => new Quaternion(four[0], four[1], four[2], four[3]) * Unit;
}
