namespace Game.Battle;

/// <summary>Its everyday life: it comes near, keeps its distance, wanders about, taunts, and begins attacks.</summary>
public class MoveNormalEnemy : EnemyBehaviour
{
    protected const float constIgnoreTime = 1.5f;
    private const float BetweenWalls = 0.5f;
    private const float SeenMargin = 2;

    /// <summary>Chance to taunt when it stops.</summary>
    public float provocativeRate;
    /// <summary>It waits for its turn while so many others strike; 0 lets all strike at once. Bosses wait for nobody.</summary>
    public int attackersAtOnce;

    protected float ignoreTime;
    /// <summary>It runs away from a wall.</summary>
    protected bool isIgnore;
    protected float maxAnimatorSpeed = 2;

    protected override Enemy.StateType Own => Enemy.StateType.Move;

    protected float Distance => MathF.Abs(target.DistanceToPlayer);
    protected Enemy.MoveMode Towards => target.DistanceToPlayer > 0 ? Enemy.MoveMode.Left : Enemy.MoveMode.Right;

    /// <summary>Otherwise it looks for a way to his board first.</summary>
    protected virtual bool IsAtHand => target.IsOnSameBoard(Hero?.curGroundBoard);

    protected override void Enter(in StateInfo state)
    {
        (ignoreTime, isIgnore) = (constIgnoreTime, false);
        target.IsBorned = true;
        StateEnter();
    }

    protected override void Run(in StateInfo state)
    {
        if (IsHeldBack)
        {
            (target.moveMode, target.isRetreat) = (Enemy.MoveMode.Stop, false);
            SetForward(0);
            return;
        }
        if (IsShoved)
        {
            SetForward(0);
            target.DoForceMove();
            return;
        }
        if (target.isColliderBlockBuild)
        {
            target.isColliderBlockBuild = false;
            Go(Enemy.StateType.Attack);
            return;
        }
        if (!isIgnore && target.isCollideWall) TurnFromWall();
        if (isIgnore) IgnoreAction();
        else if (IsAtHand) Fight();
        else if (!target.SetFindSpring()) Follow();
    }

    protected override void Exit()
    {
        isIgnore = false;
        SetForward(1);
    }

    protected virtual void StateEnter() => maxAnimatorSpeed = 2;

    /// <summary>True keeps it from attacking in this frame.</summary>
    protected virtual bool BeforeSkill() => false;

    protected virtual bool IgnoreAction()
    {
        SetForward(maxAnimatorSpeed);
        if (target.category == EnemyCategory.Boss) target.playMoveAudio();
        target.moveSpeed = target.runSpeed;
        target.DoMove(target.moveSpeed);
        ignoreTime -= Time.Step;
        if (ignoreTime <= 0) isIgnore = false;
        return true;
    }

    /// <summary>False when it has begun to step back instead.</summary>
    protected virtual bool SetMoveSpeed()
    {
        if (target.moveMode == Enemy.MoveMode.Stop) return true;
        if (target.moveMode != Towards)
        {
            target.StepBack();
            return false;
        }
        if (!IsSeen(target.Transform, SeenMargin)) return OutOfCameraAction();
        var isFar = Distance > target.maxSearchTargetDistance;
        SetForward(isFar ? maxAnimatorSpeed : 1);
        target.moveSpeed = isFar ? target.runSpeed : target.walkSpeed;
        if (target.category == EnemyCategory.Boss) target.playMoveAudio();
        return true;
    }

    protected virtual bool OutOfCameraAction()
    {
        SetForward(maxAnimatorSpeed);
        target.moveSpeed = 2 * target.runSpeed;
        return true;
    }

    /// <summary>False when it has begun to taunt.</summary>
    protected virtual bool choiceMoveMode()
    {
        if (target.curMoveSelectCd > 0) return true;
        target.moveMode = (Enemy.MoveMode)Dice.Int(0, 3);
        if (target.moveMode == Enemy.MoveMode.Stop)
        {
            SetForward(0);
            if (CheckProvocative()) return false;
        }
        target.curMoveSelectCd = Dice.Float(target.minMoveSelectCd, target.maxMoveSelectCd);
        return true;
    }

    protected virtual void SetForward(float value) => SetGait(value);

    protected bool CheckWall()
        => target.RayFromFeet(target.Transform.Forward, 1.5f * target.runSpeed + 2, Enemy.AboveFeet, out _);

    protected bool SetSelectMove()
    {
        if (Distance >= target.maxSearchTargetDistance) target.isSearforPlayer = true;
        else if (Distance <= target.minSearchTargetDistance) target.isSearforPlayer = false;
        if (target.isSearforPlayer)
        {
            target.moveMode = Towards;
            return true;
        }
        if (target.isRetreat) return true;
        if (Distance > target.curMutexDistance || target.isCollideWall) return choiceMoveMode();
        setRetreat();
        return true;
    }

    protected void setRetreat()
    {
        target.isSearforPlayer = false;
        target.isRetreat = Dice.Unit() < target.backRate || target.isIgnoreCd;
        if (target.isRetreat) target.moveMode = target.DistanceToPlayer < 0 ? Enemy.MoveMode.Left : Enemy.MoveMode.Right;
        else target.curMoveSelectCd = 0;
    }

    protected bool CheckProvocative()
    {
        if (Dice.Unit() >= provocativeRate) return false;
        Go(Enemy.StateType.Provocative);
        return true;
    }

    private void Fight()
    {
        target.SetRotationToTarget();
        if (SetSelectMove() && SetMoveSpeed() && target.moveMode != Enemy.MoveMode.Stop) target.DoMove(target.moveSpeed);
        if (target.curStateType != Own || BeforeSkill() || IsWaiting()) return;
        if (target.isIgnoreCd || !target.SetSkill()) target.SetAttack();
    }

    private bool IsWaiting()
    {
        if (attackersAtOnce <= 0 || target.category == EnemyCategory.Boss || Battle is not { } battle) return false;
        var busy = 0;
        foreach (var other in battle.LevelEnemys)
        {
            if (other.curStateType is Enemy.StateType.Attack or Enemy.StateType.Skill) busy++;
        }
        return busy >= attackersAtOnce;
    }

    /// <summary>No spring leads to the hero, so it walks as far as it gets.</summary>
    private void Follow()
    {
        SetForward(maxAnimatorSpeed);
        target.SetRotationToTarget();
        target.moveSpeed = target.walkSpeed;
        target.DoMove(target.moveSpeed);
    }

    private void TurnFromWall()
    {
        var isBack = target.IsWallAhead;
        TurnAlongLane(!isBack);
        target.moveMode = isBack ? Enemy.MoveMode.Left : Enemy.MoveMode.Right;
        isIgnore = true;
        ignoreTime = CheckWall() ? BetweenWalls : constIgnoreTime;
    }
}
