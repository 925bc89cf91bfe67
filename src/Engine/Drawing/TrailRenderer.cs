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

    private readonly (Vector3 Position, float CreationTime)[] path = new (Vector3, float)[MaxPoints];
    private int oldestIndex;
    private int count;

    // The newest point is the object itself.
    public override int PointCount => count == 0 ? 0 : PassedCount + 1;

    public override Vector3 PointAt(int index) => index == 0 ? DrawnToWorld.Translation : path[BufferIndex(PassedCount - index)].Position;

    /// <summary>How many points the object has passed in the drawn frame. It may still be on its way to the newest one.</summary>
    private int PassedCount => IsMoving && path[BufferIndex(count - 1)].CreationTime == Time.Now ? count - 1 : count;

    public void Clear() => count = 0;

    protected internal override void JoinEngine()
    {
        Clear();
        base.JoinEngine();
    }

    protected internal override void Update()
    {
        while (count > 0 && Time.Now - path[oldestIndex].CreationTime > time) RemoveOldest();
        var position = Transform.Position;
        if (count > 0 && Vector3.DistanceSquared(path[BufferIndex(count - 1)].Position, position) < minDistance * minDistance) return;
        if (count == MaxPoints) RemoveOldest();
        path[BufferIndex(count)] = (position, Time.Now);
        count++;
    }

    private void RemoveOldest()
    {
        oldestIndex = BufferIndex(1);
        count--;
    }

    /// <summary>The index in the ring buffer of a point, counted from the oldest one.</summary>
    private int BufferIndex(int index) => (oldestIndex + index) % MaxPoints;
}
