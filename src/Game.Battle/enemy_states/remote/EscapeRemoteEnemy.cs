namespace Game.Battle;

/// <summary>Backs away from the hero.</summary>
public sealed class EscapeRemoteEnemy : RemoteBehaviour
{
    private const float WallCheckInterval = 0.5f;

    public float escapeR = 4;

    private float checkWallTm;

    protected override Enemy.StateType OwnState => Enemy.StateType.Escape;

    protected override void Enter(in StateInfo state)
    {
        remoteEnemy.isEscape = true;
        target.moveSpeed = (target.runSpeed + target.walkSpeed) * 0.5f;
        checkWallTm = 0;
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (target.isCollideWall && Time.Now > checkWallTm)
        {
            checkWallTm = Time.Now + WallCheckInterval;
            TurnAlongLane(!target.IsLookRight);
        }
        target.DoMove(-target.moveSpeed);
        if (MathF.Abs(target.DistanceToPlayer) <= escapeR) return;
        remoteEnemy.isEscape = false;
        EnterState(Enemy.StateType.Move);
    }
}
