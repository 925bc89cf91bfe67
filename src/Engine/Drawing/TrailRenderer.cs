using System.Numerics;

namespace Engine;

/// <summary>The path that the object took during the last moments, as a band that ends at the object.</summary>
public sealed class TrailRenderer : LineRenderer
{
    private const int MaxPoints = 256;

    /// <summary>Seconds until a point of the path is forgotten.</summary>
    public float time = 0.5f;
    /// <summary>The distance in units after which a new point is added.</summary>
    public float minDistance = 0.05f;

    private readonly (Vector3 Position, float Born)[] path = new (Vector3, float)[MaxPoints];
    private int first;
    private int count;

    // The newest point is the object itself.
    public override int PointCount => count == 0 ? 0 : Passed + 1;

    public override Vector3 PointAt(int index) => index == 0 ? Drawn.Translation : path[Slot(Passed - index)].Position;

    /// <summary>The points that the object has passed in the drawn frame. It may still be on its way to the newest one.</summary>
    private int Passed => IsMoving && path[Slot(count - 1)].Born == Time.Now ? count - 1 : count;

    public void Clear() => count = 0;

    protected internal override void Join()
    {
        Clear();
        base.Join();
    }

    protected internal override void Update()
    {
        while (count > 0 && Time.Now - path[first].Born > time) RemoveOldest();
        var position = Transform.Position;
        if (count > 0 && Vector3.DistanceSquared(path[Slot(count - 1)].Position, position) < minDistance * minDistance) return;
        if (count == MaxPoints) RemoveOldest();
        path[Slot(count++)] = (position, Time.Now);
    }

    private void RemoveOldest() => (first, count) = (Slot(1), count - 1);

    private int Slot(int index) => (first + index) % MaxPoints;
}
