namespace Game.Battle;

/// <summary>Steps back while looking at the hero.</summary>
public class BackNormalEnemy : EnemyBehaviour
{
    public bool isUseRunSpeed;

    private float backTime;
    private bool isLeftOfPlayer;

    protected override Enemy.StateType OwnState => Enemy.StateType.Back;
    /// <summary>A hero who has passed the monster must be this far behind it to end the retreat.</summary>
    protected virtual float MinPassedDistance => 1;
    protected virtual Enemy.StateType NextState => Enemy.StateType.Idle;

    protected override void Enter(in StateInfo state)
    {
        target.moveSpeed = -(isUseRunSpeed ? target.runSpeed : target.walkSpeed);
        backTime = target.backTime;
        target.LookTarget();
        isLeftOfPlayer = target.DistanceToPlayer < 0;
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (HandlePush(ref backTime)) return;
        var isCornered = target.isCollideWall && target.IsGround;
        var hasHeroPassed = target.DistanceToPlayer > 0 == isLeftOfPlayer;
        if (hasHeroPassed && MathF.Abs(target.DistanceToPlayer) >= MinPassedDistance) backTime = -1;
        if (backTime > 0 && !isCornered)
        {
            backTime -= Time.Step;
            target.DoMove(target.moveSpeed);
            return;
        }
        target.isRetreat = false;
        EnterState(NextState);
    }

    /// <summary>Moves a monster that is being pushed, which has then stepped back enough. Returns whether it is.</summary>
    protected virtual bool HandlePush(ref float backTime)
    {
        if (!IsPushed) return false;
        backTime = -1;
        target.DoForceMove();
        return true;
    }

    protected override void Exit() => target.moveMode = target.moveMode switch
    {
        Enemy.MoveMode.Left => Enemy.MoveMode.Right,
        Enemy.MoveMode.Right => Enemy.MoveMode.Left,
        _ => Enemy.MoveMode.Stop,
    };
}
