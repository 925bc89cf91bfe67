namespace Game.Battle;

// How the crab boss enters, walks, attacks and reacts to hits. In each stage it stands differently on the road.

public sealed class ComeZorcrennith : ComeBoss
{
    protected override void AfterCome()
    {
        target.IsBorned = true;
        // The boss follows the hero to either side, but never turns round.
        TurnAlongLane(false);
        Go(Enemy.StateType.Move);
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

    protected override Enemy.StateType Own => Enemy.StateType.Move;

    protected override void Enter(in StateInfo state) => curState = MoveState.Chase;

    protected override void Run(in StateInfo state)
    {
        if (IsHeldBack) return;
        if (Crab.IsStageOver)
        {
            Go(Enemy.StateType.LegBreak);
        }
        else if (IsShoved)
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
        var (gait, way) = Crab.CurStageI switch
        {
            0 => (isAhead ? 1 : 2, target.Transform.Forward),
            1 => (isAhead ? 3 : 4, -target.Transform.Right),
            _ => (isAhead ? 4 : 3, target.Transform.Right),
        };
        SetGait(gait);
        if (target.moveControl is { Enabled: true } body) body.Move(way * target.moveSpeed * Time.Step);
        if (MathF.Abs(target.DistanceToPlayer) >= stopMoveDis && !target.isCollideWall) return;
        SetGait(0);
        curState = MoveState.Idle;
    }
}

/// <summary>The boss neither turns for an attack nor steps back after it.</summary>
public sealed class AttackZorcrennith : SingleAttackBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.Attack;
    protected override NormalSkill? Part => target.attacks.ElementAtOrDefault(target.CurAttack);

    protected override void StateEnter()
    {
        if (Part is { } attack) attack.cdTm = attack.skillCd;
    }

    protected override void AfterPart() => Go(Enemy.StateType.Move);
}

public sealed class SkillZorcrennith : SkillNormalEnemy
{
    protected override void StateEnter() { }

    /// <summary>Shears that have caught the hero stay closed.</summary>
    protected override bool Follows(SkillStep next) => target is not Zorcrennith { IsClamp: true } && base.Follows(next);

    protected override void AfterSkill()
    {
        target.curSkillStep = SkillStep.None;
        Go(target is Zorcrennith { IsClamp: true, CurSkill: Zorcrennith.Clamp } ? Enemy.StateType.Stampede : Enemy.StateType.Move);
    }
}

/// <summary>The boss loses a leg, or reacts to hits on its tail or head.</summary>
public sealed class HurtZorcrennith : CrabBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.Hurt;

    protected override void Enter(in StateInfo state) => target.SetHurtAC();

    protected override void Run(in StateInfo state)
    {
        var leg = Crab.CurStageI == 0 ? Crab.legs.ElementAtOrDefault(target.specialHurtI) : null;
        if (leg is { isDead: false } && state.NormalisedTime >= leg.brokenLegTm) leg.ShowBrokenLeg();
        if (state.NormalisedTime < 1 || !target.IsGround) return;
        if (target.curHp <= 0) Go(Enemy.StateType.Dead);
        else Go(Enemy.StateType.Move);
    }
}

public sealed class PlierBreakZorcrennith : CrabBehaviour
{
    public float showEffectPercent = 0.1f;

    private bool isShow;

    protected override Enemy.StateType Own => Enemy.StateType.PlierBreak;

    protected override void Enter(in StateInfo state) => isShow = false;

    protected override void Run(in StateInfo state)
    {
        if (state.Reaches(showEffectPercent, ref isShow)) Crab.plierBreakEffect?.Show();
        if (state.NormalisedTime >= 1) Go(Enemy.StateType.Move);
    }

    /// <summary>The next hit may interrupt this state, but the shears are gone all the same.</summary>
    protected override void Exit() => Crab.plier?.Hide();
}

/// <summary>After a stun the boss doesn't step back, because that would turn it along the lane.</summary>
public sealed class DizzinessOverZorcrennith : DizzinessOverNormalEnemy
{
    protected override void AfterDizziness() => Go(Enemy.StateType.Move);
}
