namespace Game.Battle;

// How the crab boss enters, walks, attacks and reacts to hits. In each stage it stands differently on the road.

public sealed class ComeZorcrennith : ComeBoss
{
    protected override void AfterCome()
    {
        target.IsBorned = true;
        // The boss follows the hero to either side, but never turns round.
        TurnAlongLane(isForward: false);
        EnterState(Enemy.StateType.Move);
    }
}

public sealed class MoveZorcrennith : CrabBehaviour
{
    public enum MoveState
    {
        None = 0, Idle = 1, Chase = 2,
    }

    /// <summary>The boss begins to follow beyond the first distance, and stops within the second.</summary>
    public float startMoveDis = 3.5f;
    public float stopMoveDis = 2.5f;

    private MoveState curState;

    protected override Enemy.StateType OwnState => Enemy.StateType.Move;

    protected override void Enter(in StateInfo state) => curState = MoveState.Chase;

    protected override void UpdateState(in StateInfo state)
    {
        if (AreAttacksPaused) return;
        if (Crab.IsStageOver)
        {
            EnterState(Enemy.StateType.LegBreak);
        }
        else if (IsPushed)
        {
            SetGait(0);
            target.DoForceMove();
        }
        else if (curState == MoveState.Chase)
        {
            Chase();
        }
        else if (!target.SetSkill() && !target.SetAttack() && MathF.Abs(target.DistanceToPlayer) > startMoveDis)
        {
            curState = MoveState.Chase;
        }
    }

    private void Chase()
    {
        var isAhead = target.DistanceToPlayer > 0;
        target.moveSpeed = isAhead ? target.walkSpeed : -target.walkSpeed;
        var (gait, direction) = Crab.CurStageI switch
        {
            0 => (isAhead ? 1 : 2, target.Transform.Forward),
            1 => (isAhead ? 3 : 4, -target.Transform.Right),
            _ => (isAhead ? 4 : 3, target.Transform.Right),
        };
        SetGait(gait);
        if (target.moveControl is { Enabled: true } body) body.Move(direction * target.moveSpeed * Time.Step);
        if (MathF.Abs(target.DistanceToPlayer) >= stopMoveDis && !target.isCollideWall) return;
        SetGait(0);
        curState = MoveState.Idle;
    }
}

/// <summary>The boss neither turns for an attack nor steps back after it.</summary>
public sealed class AttackZorcrennith : SingleAttackBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.Attack;
    protected override NormalSkill? StateAttack => target.attacks.ElementAtOrDefault(target.CurAttack);

    protected override void StateEnter()
    {
        if (StateAttack is { } attack) attack.cdTm = attack.skillCd;
    }

    protected override void AfterAttack() => EnterState(Enemy.StateType.Move);
}

public sealed class SkillZorcrennith : SkillNormalEnemy
{
    protected override void StateEnter() { }

    /// <summary>Shears that have caught the hero stay closed.</summary>
    protected override bool ContinuesWith(SkillStep nextStep) => target is not Zorcrennith { IsClamp: true } && base.ContinuesWith(nextStep);

    protected override void AfterSkill()
    {
        target.curSkillStep = SkillStep.None;
        var holdsHero = target is Zorcrennith { IsClamp: true, CurSkill: Zorcrennith.Clamp };
        EnterState(holdsHero ? Enemy.StateType.Stampede : Enemy.StateType.Move);
    }
}

/// <summary>The boss loses a leg, or reacts to hits on its tail or head.</summary>
public sealed class HurtZorcrennith : CrabBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.Hurt;

    protected override void Enter(in StateInfo state) => target.SetHurtAC();

    protected override void UpdateState(in StateInfo state)
    {
        var leg = Crab.CurStageI == 0 ? Crab.legs.ElementAtOrDefault(target.specialHurtI) : null;
        if (leg is { isDead: false } && state.NormalisedTime >= leg.brokenLegTm) leg.ShowBrokenLeg();
        if (state.NormalisedTime < 1 || !target.IsGround) return;
        if (target.curHp <= 0) EnterState(Enemy.StateType.Dead);
        else EnterState(Enemy.StateType.Move);
    }
}

public sealed class PlierBreakZorcrennith : CrabBehaviour
{
    public float showEffectPercent = 0.1f;

    private bool isShow;

    protected override Enemy.StateType OwnState => Enemy.StateType.PlierBreak;

    protected override void Enter(in StateInfo state) => isShow = false;

    protected override void UpdateState(in StateInfo state)
    {
        if (state.HasJustReached(showEffectPercent, ref isShow)) Crab.plierBreakEffect?.Show();
        if (state.NormalisedTime >= 1) EnterState(Enemy.StateType.Move);
    }

    /// <summary>The next hit may interrupt this state, but the shears are gone all the same.</summary>
    protected override void Exit() => Crab.plier?.Hide();
}

/// <summary>After a stun the boss doesn't step back, because that would turn it along the lane.</summary>
public sealed class DizzinessOverZorcrennith : DizzinessOverNormalEnemy
{
    protected override void AfterDizziness() => EnterState(Enemy.StateType.Move);
}
