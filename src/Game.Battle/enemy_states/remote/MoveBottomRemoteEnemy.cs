namespace Game.Battle;

/// <summary>Carries two others about, and fights for all three.</summary>
public class MoveBottomRemoteEnemy : RemoteBehaviour
{
    private const float constIgnoreTime = 1.5f;
    private const float SeenMargin = 2;

    /// <summary>Chance to retreat when the hero is too near.</summary>
    public float backRate = 0.2f;

    private float ignoreTime;
    private bool isIgnore;

    protected override Enemy.StateType Own => Enemy.StateType.MoveBottom;

    private float Distance => MathF.Abs(target.DistanceToPlayer);
    private Enemy.MoveMode Towards => target.DistanceToPlayer > 0 ? Enemy.MoveMode.Left : Enemy.MoveMode.Right;

    protected override void Enter(in StateInfo state) => (ignoreTime, isIgnore) = (constIgnoreTime, false);

    protected override void Run(in StateInfo state)
    {
        if (IsHeldBack)
        {
            (target.moveMode, target.isRetreat) = (Enemy.MoveMode.Stop, false);
            SetGait(0);
            return;
        }
        if (!isIgnore && target.isCollideWall)
        {
            var isBack = target.IsWallAhead;
            TurnAlongLane(!isBack);
            target.moveMode = isBack ? Enemy.MoveMode.Left : Enemy.MoveMode.Right;
            (isIgnore, ignoreTime) = (true, constIgnoreTime);
        }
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

    protected override void Exit()
    {
        isIgnore = false;
        SetGait(1);
    }

    protected virtual void OutOfCameraAction()
    {
        SetGait(1);
        target.moveSpeed = 2 * target.runSpeed;
    }

    private void IgnoreAction()
    {
        SetGait(1);
        target.moveSpeed = target.runSpeed;
        target.DoMove(target.moveSpeed);
        ignoreTime -= Time.Step;
        if (ignoreTime <= 0) isIgnore = false;
    }

    private void SetSelectMove()
    {
        if (Distance >= target.maxSearchTargetDistance) target.isSearforPlayer = true;
        else if (Distance <= target.minSearchTargetDistance) target.isSearforPlayer = false;
        if (target.isSearforPlayer) target.moveMode = Towards;
        else if (target.isRetreat) return;
        else if (Distance <= target.curMutexDistance && !target.isCollideWall) setRetreat();
        else choiceMoveMode();
    }

    private void setRetreat()
    {
        target.isSearforPlayer = false;
        target.isRetreat = Dice.Unit() < backRate || target.isIgnoreCd;
        if (target.isRetreat) target.moveMode = target.DistanceToPlayer < 0 ? Enemy.MoveMode.Left : Enemy.MoveMode.Right;
        else target.curMoveSelectCd = 0;
    }

    private void choiceMoveMode()
    {
        if (target.curMoveSelectCd > 0) return;
        target.moveMode = (Enemy.MoveMode)Dice.Int(0, 3);
        if (target.moveMode == Enemy.MoveMode.Stop) SetGait(0);
        target.curMoveSelectCd = Dice.Float(target.minMoveSelectCd, target.maxMoveSelectCd);
    }

    private bool SetMoveSpeed()
    {
        if (target.moveMode == Enemy.MoveMode.Stop) return true;
        if (target.moveMode != Towards)
        {
            target.backTime = target.backStateTime;
            Go(Enemy.StateType.BackBottom);
            return false;
        }
        if (!IsSeen(target.Transform, SeenMargin))
        {
            OutOfCameraAction();
            return true;
        }
        target.moveSpeed = Distance > target.maxSearchTargetDistance ? target.runSpeed : target.walkSpeed;
        SetGait(1);
        return true;
    }
}
