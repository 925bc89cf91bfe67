using System.Numerics;

namespace Game.Battle;

/// <summary>Walks away from the hero while another monster holds him.</summary>
public sealed class GoAwayNormalEnemy : EnemyBehaviour
{
    private const float WallCheckInterval = 0.5f;

    public float awayDis = 5;

    private float checkWallTm;

    protected override Enemy.StateType OwnState => Enemy.StateType.GoAway;

    protected override void Enter(in StateInfo state)
    {
        target.moveSpeed = target.walkSpeed;
        checkWallTm = 0;
        if (target.target is { } hero) target.Rotate(new Vector3(0, 0, target.Transform.Position.Z - hero.Transform.Position.Z));
    }

    protected override void UpdateState(in StateInfo state)
    {
        target.DoMove(target.moveSpeed);
        // While attacks are held back, nothing else updates these values.
        target.IsColliderWall();
        target.GetDistance();
        var isStoppedByWall = target.isCollideWall && Time.Now > checkWallTm;
        if (!isStoppedByWall && MathF.Abs(target.DistanceToPlayer) <= awayDis) return;
        checkWallTm = Time.Now + WallCheckInterval;
        target.LookTarget();
        EnterState(Enemy.StateType.Move);
    }
}
