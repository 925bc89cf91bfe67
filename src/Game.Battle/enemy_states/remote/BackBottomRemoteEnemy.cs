namespace Game;

/// <summary>Carries the others backwards.</summary>
public sealed class BackBottomRemoteEnemy : RemoteBehaviour
{
    public bool isUseRunSpeed;

    private float backTime;
    private bool isLeftOfPlayer;

    protected override Enemy.StateType Own => Enemy.StateType.BackBottom;

    protected override void Enter(in StateInfo state)
    {
        target.moveSpeed = -(isUseRunSpeed ? target.runSpeed : target.walkSpeed);
        backTime = target.backTime;
        target.LookTarget();
        isLeftOfPlayer = target.DistanceToPlayer < 0;
    }

    protected override void Run(in StateInfo state)
    {
        target.DoForceMove();
        var isCornered = target.isCollideWall && target.IsGround;
        if (target.DistanceToPlayer > 0 == isLeftOfPlayer) backTime = -1;
        if (backTime > 0 && !isCornered)
        {
            backTime -= Time.Step;
            target.DoMove(target.moveSpeed);
            return;
        }
        target.isRetreat = false;
        Go(Enemy.StateType.MoveBottom);
    }

    protected override void Exit() => target.moveMode = target.moveMode switch
    {
        Enemy.MoveMode.Left => Enemy.MoveMode.Right,
        Enemy.MoveMode.Right => Enemy.MoveMode.Left,
        _ => Enemy.MoveMode.Stop,
    };
}
