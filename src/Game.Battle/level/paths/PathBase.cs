using System.Numerics;

namespace Game.Battle;

/// <summary>Something that moves others along its points.</summary>
public abstract class PathBase : Component
{
    public Transform[] pathPointTFs = [];
    /// <summary>Seconds for the whole way.</summary>
    public float moveTm = 1;

    /// <summary>Without turning along the path, the mover looks to its end all the way.</summary>
    public Tween SetPathMove(Transform mover, bool notAlong)
    {
        var points = Array.ConvertAll(pathPointTFs, static point => point.Position);
        if (notAlong && (points[^1] - points[0]) with { Y = 0 } is var ahead && ahead != Vector3.Zero) mover.Rotation = Angles3.Look(ahead, Vector3.UnitY);
        return Follow(mover, points, moveTm, turns: !notAlong);
    }

    /// <summary>From the first point on. Who turns looks from each one to the next.</summary>
    internal static Tween Follow(Transform mover, Vector3[] points, float seconds, bool turns = false)
    {
        mover.Position = points[0];
        return Tween.Path(mover, points, seconds, point =>
        {
            if (turns && point + 1 < points.Length && points[point + 1] != mover.Position) mover.LookAt(points[point + 1]);
        }).Eased(Ease.Linear);
    }
}
