using System.Numerics;

namespace Game.Battle;

/// <summary>Pulled backwards into a black hole.</summary>
public sealed class HoldoutNormalEnemy : EnemyBehaviour
{
    /// <summary>Limits the pull, which would grow without end right in front of a hole that can't catch the monster.</summary>
    private const float MaxPullRate = 3;

    public float speed = 2;

    protected override Enemy.StateType OwnState => Enemy.StateType.Holdout;

    protected override void UpdateState(in StateInfo state)
    {
        if (!target.blackHole.Exists())
        {
            target.SetAttract(null, attract: false, holeR: 0, attractR: 0, isUniformSpeed: false);
            return;
        }
        var hole = target.blackHole!;
        var offsetZ = hole.Transform.Position.Z - target.Transform.Position.Z;
        var distance = MathF.Abs(offsetZ);
        if (distance <= target.holeRadius && IsOnStage(hole.MiddleCenterTF.Position.Z))
        {
            target.Rotate(new Vector3(0, 0, offsetZ));
            target.Transform.Position = hole.MiddleCenterTF.Position;
            target.attractSpeedRate = 0;
            EnterState(Enemy.StateType.Follow);
            return;
        }
        if (target.isUniformSpeed) target.attractSpeedRate = 1;
        else if (distance >= target.attractRadius) target.attractSpeedRate = 0;
        else target.attractSpeedRate = Math.Min(target.attractRadius / (2 * distance), MaxPullRate);
        target.moveSpeed = -(speed * target.attractSpeedRate);
        target.DoMove(target.moveSpeed);
    }

    private static bool IsOnStage(float z) => StageBounds.Current?.Contains(z) ?? true;
}
