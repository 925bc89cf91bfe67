using System.Numerics;

namespace Game.Battle;

/// <summary>Walks to the spring that throws it to the hero's board.</summary>
public sealed class MoveToSpringNormalEnemy : EnemyBehaviour
{
    /// <summary>Within this distance, the monster runs past the spring instead of turning round.</summary>
    private const float MinTurnDistance = 2;
    private const float StoppedDistance = 0.001f;

    private float lastZ;

    protected override Enemy.StateType OwnState => Enemy.StateType.MoveToSpring;

    private float SpringOffsetZ => target.targetPath == null ? 0 : target.targetPath.Transform.Position.Z - target.Transform.Position.Z;

    protected override void Enter(in StateInfo state)
    {
        lastZ = float.MaxValue;
        target.Rotate(new Vector3(0, 0, SpringOffsetZ));
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (target.isCollideWall) TurnAlongLane(!target.IsWallAhead);
        else if (MathF.Abs(target.Transform.Position.Z - lastZ) < StoppedDistance && !target.IsFrozen) TurnBack();
        lastZ = target.Transform.Position.Z;
        var isSpringAhead = SpringOffsetZ > 0;
        if (MathF.Abs(SpringOffsetZ) > MinTurnDistance && isSpringAhead != target.IsLookRight) TurnAlongLane(isSpringAhead);
        target.moveSpeed = (target.runSpeed + target.walkSpeed) / 2;
        target.DoMove(target.moveSpeed);
    }

    /// <summary>A monster that is too tall to go below a board is stopped by it. The spring at the board's near end leads up too.</summary>
    private void TurnBack()
    {
        if (target.targetBoard is { leftSpring: { } left, rightSpring: { } right })
        {
            target.targetPath = target.targetPath == left ? right : left;
        }
        TurnAlongLane(!target.IsLookRight);
    }
}
