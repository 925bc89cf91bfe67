namespace Game.Battle;

/// <summary>The usual behaviour of a monster: it approaches, keeps its distance, wanders about, taunts, and begins attacks.</summary>
public class MoveNormalEnemy : PacingBehaviour
{
    private const float IgnoreWallSeconds = 0.5f;

    /// <summary>Chance to taunt when it stops.</summary>
    public float provocativeRate;

    protected override Enemy.StateType OwnState => Enemy.StateType.Move;

    /// <summary>Whether the monster can walk to the hero. If not, it first looks for a way to his board.</summary>
    protected virtual bool CanWalkToHero => target.IsOnSameBoard(Hero?.curGroundBoard);

    protected override void Enter(in StateInfo state)
    {
        base.Enter(state);
        target.IsBorned = true;
        StateEnter();
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (AreAttacksPaused)
        {
            StandStill();
            return;
        }
        if (IsPushed)
        {
            SetForward(0);
            target.DoForceMove();
            return;
        }
        if (target.isColliderBlockBuild)
        {
            target.isColliderBlockBuild = false;
            EnterState(Enemy.StateType.Attack);
            return;
        }
        if (!isIgnore && target.isCollideWall)
        {
            TurnFromWall();
            if (CheckWall()) ignoreTime = IgnoreWallSeconds;
        }
        if (isIgnore) IgnoreAction();
        else if (CanWalkToHero) Fight();
        else if (!target.SetFindSpring()) WalkTowardsHero();
    }

    protected virtual void StateEnter() => maxAnimatorSpeed = 2;

    /// <summary>Returns true to keep the monster from attacking in this frame.</summary>
    protected virtual bool BeforeSkill() => false;

    protected override bool CheckProvocative()
    {
        if (Dice.Fraction() >= provocativeRate) return false;
        EnterState(Enemy.StateType.Provocative);
        return true;
    }

    protected bool CheckWall()
        => target.RayFromFeet(target.Transform.Forward, 1.5f * target.runSpeed + 2, out _);

    private void Fight()
    {
        target.SetRotationToTarget();
        var isStillMoving = SetSelectMove() && SetMoveSpeed();
        if (isStillMoving && target.moveMode != Enemy.MoveMode.Stop) target.DoMove(target.moveSpeed);
        if (target.curStateType != OwnState || BeforeSkill()) return;
        if (target.isIgnoreCd || !target.SetSkill()) target.SetAttack();
    }

    /// <summary>No spring leads to the hero, so the monster walks as far as it can.</summary>
    private void WalkTowardsHero()
    {
        SetForward(maxAnimatorSpeed);
        target.SetRotationToTarget();
        target.moveSpeed = target.walkSpeed;
        target.DoMove(target.moveSpeed);
    }
}
