using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Finds out which boxes, controllers and rays touch each other.</summary>
public static partial class Contacts
{
    /// <summary>A body and the range that it covered along z when the bodies were last sorted. Battles spread along z.</summary>
    private struct Interval
    {
        public float From;
        public float To;
        public int Life;
        public ContactBody Body;
    }

    private static readonly List<Interval> SortedByZ = [];
    private static readonly List<ContactBody> Moved = [];
    private static readonly List<ContactBody> OnRay = [];
    private static int lives;
    private static bool hasGaps;

    internal static void Reset()
    {
        SortedByZ.Clear();
        Moved.Clear();
        Touching.Clear();
        Ended.Clear();
        Lasting.Clear();
        lives = 0;
        unsteppedTime = 0;
        HasChanged = true;
    }

    internal static void Add(ContactBody body)
    {
        body.Life = ++lives;
        SortedByZ.Add(new Interval { Life = body.Life, Body = body });
        MarkMoved(body);
        HasChanged = true;
    }

    internal static void Remove(ContactBody body)
    {
        body.Life = 0;
        HasChanged = hasGaps = true;
    }

    internal static void MarkMoved(List<ContactBody> bodies)
    {
        foreach (var body in bodies) MarkMoved(body);
    }

    private static void MarkMoved(ContactBody body)
    {
        if (body.HasMoved) return;
        body.HasMoved = true;
        Moved.Add(body);
    }

    /// <summary>Finds the bodies that may touch a range along z, at their current positions.</summary>
    internal static void FindAlong(float from, float to, List<ContactBody> found)
    {
        found.Clear();
        foreach (ref readonly var at in CollectionsMarshal.AsSpan(SortedByZ))
        {
            if (at.To < from || at.From > to || at.Body.HasMoved || at.Life != at.Body.Life) continue;
            found.Add(at.Body);
        }
        foreach (var body in Moved)
        {
            if (body.Life != 0) found.Add(body);
        }
        foreach (var body in found) body.Refresh();
    }

    /// <summary>Finds the nearest body on a ray, at the current positions. Bodies that contain the start are ignored.</summary>
    public static bool Ray(Vector3 origin, Vector3 direction, out RayHit hit, float length = float.PositiveInfinity, uint layers = uint.MaxValue)
    {
        hit = default;
        if (direction.LengthSquared() < 1e-12f) return false;
        direction = Vector3.Normalize(direction);
        var nearest = length;
        var end = direction.Z == 0 ? origin.Z : origin.Z + direction.Z * length;
        FindAlong(MathF.Min(origin.Z, end), MathF.Max(origin.Z, end), OnRay);
        foreach (var body in OnRay)
        {
            if (body.IsFlat || (layers & 1u << body.Object.Layer) == 0) continue;
            var distance = body.Raycast(origin, direction, out var normal);
            if (distance < 0 || distance > nearest || body.Contains(origin)) continue;
            nearest = distance;
            hit = new RayHit(body, origin + direction * distance, normal, distance);
        }
        OnRay.Clear();
        return hit.Body != null;
    }
}

public readonly record struct RayHit(ContactBody Body, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Body.Object;
}
