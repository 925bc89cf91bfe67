namespace Game.Battle;

/// <summary>Decides where a monster walks between attacks: towards a distant hero, back and forth near him, and away if he is too close.</summary>
public abstract class PacingBehaviour : EnemyBehaviour
{
    protected const float constIgnoreTime = 1.5f;
    private const float CameraMargin = 2;

    protected float ignoreTime;
    /// <summary>Whether the monster is running away from a wall.</summary>
    protected bool isIgnore;
    protected float maxAnimatorSpeed = 2;

    protected float Distance => MathF.Abs(target.DistanceToPlayer);
    protected Enemy.MoveMode TowardsHero => target.DistanceToPlayer > 0 ? Enemy.MoveMode.Left : Enemy.MoveMode.Right;

    /// <summary>Chance to step back when the hero is too close.</summary>
    protected virtual float BackRate => target.backRate;

    protected override void Enter(in StateInfo state)
    {
        ignoreTime = constIgnoreTime;
        isIgnore = false;
    }

    protected override void Exit()
    {
        isIgnore = false;
        SetForward(1);
    }

    protected virtual void StepBack() => target.StepBack();

    /// <summary>Returns true if the monster begins to taunt instead of standing.</summary>
    protected virtual bool CheckProvocative() => false;

    protected virtual void SetForward(float value) => SetGait(value);

    /// <summary>Runs away from a wall, whatever the hero does.</summary>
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

    /// <summary>Returns false if the monster has begun to step back instead.</summary>
    protected virtual bool SetMoveSpeed()
    {
        if (target.moveMode == Enemy.MoveMode.Stop) return true;
        if (target.moveMode != TowardsHero)
        {
            StepBack();
            return false;
        }
        if (!IsInCamera(target.Transform, CameraMargin)) return OutOfCameraAction();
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

    /// <summary>Returns false if the monster has begun to taunt.</summary>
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

    /// <summary>Chooses the direction in which the monster walks. Returns false if it has begun to taunt.</summary>
    protected bool SetSelectMove()
    {
        if (Distance >= target.maxSearchTargetDistance) target.isSearforPlayer = true;
        else if (Distance <= target.minSearchTargetDistance) target.isSearforPlayer = false;
        if (target.isSearforPlayer)
        {
            target.moveMode = TowardsHero;
            return true;
        }
        if (target.isRetreat) return true;
        if (Distance > target.curMutexDistance || target.isCollideWall) return choiceMoveMode();
        setRetreat();
        return true;
    }

    /// <summary>Draws whether the monster retreats from a hero who is too close.</summary>
    protected void setRetreat()
    {
        target.isSearforPlayer = false;
        target.isRetreat = Dice.Fraction() < BackRate || target.isIgnoreCd;
        if (target.isRetreat) target.moveMode = target.DistanceToPlayer < 0 ? Enemy.MoveMode.Left : Enemy.MoveMode.Right;
        else target.curMoveSelectCd = 0;
    }

    protected void StandStill()
    {
        target.moveMode = Enemy.MoveMode.Stop;
        target.isRetreat = false;
        SetForward(0);
    }

    protected void TurnFromWall()
    {
        var isWallAhead = target.IsWallAhead;
        TurnAlongLane(!isWallAhead);
        target.moveMode = isWallAhead ? Enemy.MoveMode.Left : Enemy.MoveMode.Right;
        isIgnore = true;
        ignoreTime = constIgnoreTime;
    }
}
