using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Finds out which boxes, controllers and rays touch each other.</summary>
public static partial class Contacts
{
    /// <summary>A body and the range that it covered along z when the bodies were last sorted. Battles spread along z.</summary>
    private struct Interval
    {
        public float MinZ;
        public float MaxZ;
        public int ActivationId;
        public ContactBody Body;
    }

    private static readonly List<Interval> SortedIntervals = [];
    private static readonly List<ContactBody> MovedBodies = [];
    private static readonly List<ContactBody> RayCandidates = [];
    private static int activationCount;
    /// <summary>Whether removed bodies still have an interval in the list.</summary>
    private static bool hasGaps;

    internal static void Reset()
    {
        SortedIntervals.Clear();
        MovedBodies.Clear();
        TouchesByPair.Clear();
        EndedTouches.Clear();
        LastingTouches.Clear();
        activationCount = 0;
        unsteppedTime = 0;
        HasChanged = true;
    }

    internal static void Add(ContactBody body)
    {
        activationCount++;
        body.ActivationId = activationCount;
        SortedIntervals.Add(new Interval { ActivationId = body.ActivationId, Body = body });
        MarkMoved(body);
        HasChanged = true;
    }

    internal static void Remove(ContactBody body)
    {
        body.ActivationId = 0;
        hasGaps = true;
        HasChanged = true;
    }

    internal static void MarkMoved(List<ContactBody> bodies)
    {
        foreach (var body in bodies) MarkMoved(body);
    }

    private static void MarkMoved(ContactBody body)
    {
        if (body.HasMoved) return;
        body.HasMoved = true;
        MovedBodies.Add(body);
    }

    /// <summary>Finds the bodies that may touch a range along z, at their current positions.</summary>
    internal static void FindAlongZ(float minZ, float maxZ, List<ContactBody> foundBodies)
    {
        foundBodies.Clear();
        foreach (ref readonly var interval in CollectionsMarshal.AsSpan(SortedIntervals))
        {
            if (interval.MaxZ < minZ || interval.MinZ > maxZ) continue;
            if (interval.Body.HasMoved || interval.ActivationId != interval.Body.ActivationId) continue;
            foundBodies.Add(interval.Body);
        }
        // Their intervals are outdated, so each of these may touch the range.
        foreach (var body in MovedBodies)
        {
            if (body.ActivationId != 0) foundBodies.Add(body);
        }
        foreach (var body in foundBodies) body.Refresh();
    }

    /// <summary>Finds the nearest body on a ray, at the current positions. Bodies that contain the start are ignored.</summary>
    public static bool Ray(Vector3 origin, Vector3 direction, out RayHit hit, float maxDistance = float.PositiveInfinity, uint layers = uint.MaxValue)
    {
        hit = default;
        if (direction.LengthSquared() < 1e-12f) return false;
        direction = Vector3.Normalize(direction);
        var nearest = maxDistance;
        // An infinite distance times 0 would not be a number.
        var end = direction.Z == 0 ? origin.Z : origin.Z + direction.Z * maxDistance;
        FindAlongZ(MathF.Min(origin.Z, end), MathF.Max(origin.Z, end), RayCandidates);
        foreach (var body in RayCandidates)
        {
            if (body.IsFlat || (layers & (1u << body.Object.Layer)) == 0) continue;
            var distance = body.Raycast(origin, direction, out var normal);
            if (distance < 0 || distance > nearest || body.Contains(origin)) continue;
            nearest = distance;
            hit = new RayHit(body, origin + direction * distance, normal, distance);
        }
        RayCandidates.Clear();
        return hit.Body != null;
    }
}

public readonly record struct RayHit(ContactBody Body, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Body.Object;
}
