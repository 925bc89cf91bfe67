namespace Game.Battle;

/// <summary>The hero is pulled towards a black hole, with his back to it.</summary>
public abstract class PulledBehaviour : PlayerBehaviour
{
    protected float disZ { get; private set; }

    /// <summary>Pulls the hero, or holds him in the middle. Returns true if he is caught or the hole has gone.</summary>
    protected bool Pull()
    {
        if (!target.blackHole.Exists())
        {
            target.attractSpeedRate = 0;
            EnterState(PlayerStateType.Move);
            return true;
        }
        disZ = target.blackHole!.Transform.Position.Z - target.Transform.Position.Z;
        var distance = MathF.Abs(disZ);
        if (distance <= target.holeRadius)
        {
            target.ChangeRotation(disZ > 0);
            target.Transform.Position = target.blackHole.MiddleCenterTF.Position;
            target.attractSpeedRate = 0;
            EnterState(PlayerStateType.WindMiddle);
            return true;
        }
        var rate = 0f;
        if (target.isUniformSpeed) rate = 1;
        else if (distance < target.attractRadius) rate = target.attractRadius / (2 * distance);
        target.attractSpeedRate = -target.Transform.Forward.Z * rate;
        return false;
    }
}
