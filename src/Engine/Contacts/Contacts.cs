using System.Numerics;

namespace Engine;

/// <summary>Boxes, controllers and rays: who touches whom.</summary>
public static partial class Contacts
{
    private static readonly List<ContactBody> Live = [];
    private static int lives;

    internal static ReadOnlySpan<ContactBody> Bodies => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(Live);

    internal static void Reset()
    {
        Live.Clear();
        Touching.Clear();
        News.Clear();
        lives = 0;
        left = 0;
        HasChanged = reordered = true;
    }

    internal static void Add(ContactBody body)
    {
        body.Life = ++lives;
        Live.Add(body);
        HasChanged = reordered = true;
    }

    internal static void Remove(ContactBody body)
    {
        body.Life = 0;
        Live.Remove(body);
        HasChanged = reordered = true;
    }

    /// <summary>The nearest body on a ray, as things stand now. Bodies that contain the start aren't seen.</summary>
    public static bool Ray(Vector3 origin, Vector3 direction, out RayHit hit, float length = float.PositiveInfinity, uint layers = uint.MaxValue)
    {
        hit = default;
        if (direction.LengthSquared() < 1e-12f) return false;
        direction = Vector3.Normalize(direction);
        var nearest = length;
        foreach (var body in Bodies)
        {
            if (body.IsFlat || (layers & 1u << body.Object.Layer) == 0) continue;
            body.Refresh();
            var distance = body.Meet(origin, direction, out var normal);
            if (distance < 0 || distance > nearest || body.Contains(origin)) continue;
            nearest = distance;
            hit = new RayHit(body, origin + direction * distance, normal, distance);
        }
        return hit.Body != null;
    }
}

/// <summary>What a ray met.</summary>
public readonly record struct RayHit(ContactBody Body, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Body.Object;
}
