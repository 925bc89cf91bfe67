namespace Game.Battle;

/// <summary>Carries two others, and fights for all three.</summary>
public class MoveBottomRemoteEnemy : PacingBehaviour
{
    /// <summary>Chance to retreat when the hero is too near.</summary>
    public float backRate = 0.2f;

    protected override Enemy.StateType OwnState => Enemy.StateType.MoveBottom;
    protected override float BackRate => backRate;

    protected override void Enter(in StateInfo state)
    {
        base.Enter(state);
        maxAnimatorSpeed = 1;
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (AreAttacksPaused)
        {
            StandStill();
            return;
        }
        if (!isIgnore && target.isCollideWall) TurnFromWall();
        if (isIgnore)
        {
            IgnoreAction();
            return;
        }
        target.SetRotationToTarget();
        SetSelectMove();
        if (!SetMoveSpeed()) return;
        if (target.moveMode != Enemy.MoveMode.Stop) target.DoMove(target.moveSpeed);
        if (target.isIgnoreCd || !target.SetSkill()) target.SetAttack();
    }

    protected override void StepBack()
    {
        target.backTime = target.backStateTime;
        EnterState(Enemy.StateType.BackBottom);
    }
}
