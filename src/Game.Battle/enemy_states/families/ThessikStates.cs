namespace Game.Battle;

// States of Thessik and the coin thief, above ground and below.

/// <summary>The monster appears underground, and may come up at once.</summary>
public sealed class ComeThessik : ComeEqualX
{
    protected override void AfterCome()
    {
        var thessik = (Thessik)target;
        thessik.IsBorned = true;
        thessik.IsUnderground = true;
        thessik.isCanChange = true;
        EnterState(Enemy.StateType.DownWalk);
    }
}

public sealed class MoveThessik : MoveNormalEnemy
{
    protected override void StateEnter() { }

    /// <summary>A monster that is about to dig in attacks nobody.</summary>
    protected override bool BeforeSkill()
    {
        if (target is not Thessik { isCanChange: true } thessik) return false;
        var digSkill = thessik.enterGroundSkill.ElementAtOrDefault(thessik.curEnterGroundI);
        if (digSkill == null || Distance <= digSkill.skillRadius) EnterState(Enemy.StateType.EnterGround);
        return true;
    }
}

public sealed class AttackThessik : AttackNormalEnemy
{
    protected override void AfterAttack()
    {
        if (target is Thessik { IsUnderground: true }) EnterState(Enemy.StateType.DownWalk);
        else base.AfterAttack();
    }
}

/// <summary>Underground the monster hunts as above, on whichever board the hero stands.</summary>
public sealed class DownWalkThessik : MoveNormalEnemy
{
    private bool isBack;

    protected override Enemy.StateType OwnState => Enemy.StateType.DownWalk;
    protected override bool CanWalkToHero => true;

    private Thessik Thessik => (Thessik)target;

    protected override void StateEnter()
    {
        isBack = false;
        Thessik.downWalkEffect?.Show();
    }

    protected override void Exit()
    {
        base.Exit();
        Thessik.downWalkEffect?.Hide();
    }

    protected override bool IgnoreAction()
    {
        if (isBack && target.isCollideWall)
        {
            isIgnore = false;
            isBack = false;
            return true;
        }
        target.moveSpeed = isBack ? target.walkSpeed : target.runSpeed;
        target.DoMove(target.moveSpeed);
        ignoreTime -= Time.Step;
        if (ignoreTime <= 0)
        {
            isIgnore = false;
            isBack = false;
        }
        return true;
    }

    protected override bool SetMoveSpeed()
    {
        if (target.moveMode == Enemy.MoveMode.Stop) return true;
        if (target.moveMode == TowardsHero)
        {
            target.moveSpeed = Distance > target.maxSearchTargetDistance ? target.runSpeed : target.walkSpeed;
            return true;
        }
        TurnAlongLane(target.moveMode == Enemy.MoveMode.Right);
        isIgnore = true;
        isBack = true;
        ignoreTime = target.backStateTime;
        return false;
    }

    protected override bool BeforeSkill()
    {
        if (isIgnore) return true;
        if (!Thessik.isCanChange) target.SetAttack();
        else if (Distance <= (Thessik.downUpSkill?.skillRadius ?? 0)) EnterState(Enemy.StateType.DownUp);
        return true;
    }
}

/// <summary>The monster bursts out of the ground.</summary>
public sealed class DownUpThessik : SingleAttackBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.DownUp;
    protected override NormalSkill? StateAttack => ((Thessik)target).downUpSkill;

    protected override void StateEnter() => target.LookTarget();

    protected override void AfterAttack()
    {
        ((Thessik)target).IsUnderground = false;
        ContinueAttack(0);
    }
}

public sealed class EnterGroundThessik : SingleAttackBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.EnterGround;
    protected override NormalSkill? StateAttack => ((Thessik)target).enterGroundSkill.ElementAtOrDefault(target.curEnterGroundI);

    protected override void StateEnter() => target.LookTarget();

    protected override void AfterAttack()
    {
        ((Thessik)target).IsUnderground = true;
        EnterState(Enemy.StateType.DownWalk);
    }
}

/// <summary>The monster is knocked out of the ground.</summary>
public class HurtDownThessik : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.HurtDown;
    protected virtual Enemy.StateType NextState => Enemy.StateType.Back;

    protected override void Enter(in StateInfo state) => target.SetHurtAC();

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime < 1) return;
        if (target is Thessik thessik) thessik.IsUnderground = false;
        EnterState(target.curHp > 0 ? NextState : Enemy.StateType.Dead);
    }
}

public sealed class HurtDownThessikCoin : HurtDownThessik
{
    protected override Enemy.StateType NextState => Enemy.StateType.Move;
}

/// <summary>The thief runs underground, and nothing turns it round.</summary>
public sealed class DownWalkThessikCoin : EnemyBehaviour
{
    private ThessikCoin Thief => (ThessikCoin)target;

    protected override Enemy.StateType OwnState => Enemy.StateType.DownWalk;

    protected override void Enter(in StateInfo state)
    {
        Thief.FaceRunDirection();
        Thief.downWalkEffect?.Show();
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (target.isCollideWall) target.SetDisappear();
        else target.DoMove(Thief.DownWalkSpeed);
    }

    protected override void Exit() => Thief.downWalkEffect?.Hide();
}

/// <summary>The thief rests for a moment before it digs in again.</summary>
public sealed class MoveThessikCoin : EnemyBehaviour
{
    public float duation = 1;

    private float endTm;

    protected override Enemy.StateType OwnState => Enemy.StateType.Move;

    protected override void Enter(in StateInfo state)
    {
        endTm = Time.Now + duation;
        SetGait(0);
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (Time.Now < endTm) return;
        var skillCount = ((ThessikCoin)target).enterGroundSkill.Length;
        if (skillCount > 0) target.curEnterGroundI = Dice.Int(0, skillCount);
        EnterState(Enemy.StateType.EnterGround);
    }
}

public sealed class EnterGroundThessikCoin : SingleAttackBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.EnterGround;
    protected override NormalSkill? StateAttack => ((ThessikCoin)target).enterGroundSkill.ElementAtOrDefault(target.curEnterGroundI);

    protected override void AfterAttack() => EnterState(Enemy.StateType.DownWalk);
}
