namespace Game.Battle;

/// <summary>Rises to its position in the ring.</summary>
public sealed class ClimbFlyEnemy : EnemyBehaviour
{
    private const float climbTm = 1;

    private float endClimbTm;
    private float speed;

    protected override Enemy.StateType OwnState => Enemy.StateType.Climb;

    protected override void Enter(in StateInfo state)
    {
        speed = (((FlyEnemy)target).formationTarget.Y - target.Transform.Position.Y) / climbTm;
        endClimbTm = Time.Now + climbTm;
        target.IsGravity = false;
    }

    protected override void UpdateState(in StateInfo state)
    {
        target.DomoveY(speed);
        if (Time.Now < endClimbTm || target is not FlyEnemy flyer) return;
        flyer.LookAtManager();
        FlyEnemyManager.mInstance?.SetFormationPos(flyer);
        EnterState(Enemy.StateType.Formation);
    }
}
