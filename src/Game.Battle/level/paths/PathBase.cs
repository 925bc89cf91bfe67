using System.Numerics;

namespace Game.Battle;

/// <summary>Base of paths that move objects along their points.</summary>
public abstract class PathBase : Component
{
    public Transform[] pathPointTFs = [];
    /// <summary>Seconds for the whole way.</summary>
    public float moveTm = 1;

    /// <summary>With <paramref name="notAlong"/>, the object faces the end of the path all the way instead of turning along it.</summary>
    public Tween SetPathMove(Transform mover, bool notAlong)
    {
        var points = Array.ConvertAll(pathPointTFs, static point => point.Position);
        var direction = (points[^1] - points[0]) with { Y = 0 };
        if (notAlong && direction != Vector3.Zero) mover.Rotation = EulerAngles.RotationToward(direction, Vector3.UnitY);
        return FollowPath(mover, points, moveTm, turnsAlong: !notAlong);
    }

    /// <summary>Moves an object from the first point on. With <paramref name="turnsAlong"/>, it faces the next point on each leg.</summary>
    internal static Tween FollowPath(Transform mover, Vector3[] points, float seconds, bool turnsAlong = false)
    {
        mover.Position = points[0];
        return Tween.Path(mover, points, seconds, pointIndex =>
        {
            if (!turnsAlong || pointIndex + 1 >= points.Length) return;
            var nextPoint = points[pointIndex + 1];
            if (nextPoint != mover.Position) mover.LookAt(nextPoint);
        }).Eased(Ease.Linear);
    }
}
