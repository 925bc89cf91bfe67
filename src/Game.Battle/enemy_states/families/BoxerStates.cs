using System.Numerics;

namespace Game.Battle;

// States of the boxers, which grab the hero when they run into him.

public class SkillBrakmorEX : SkillNormalEnemy
{
    protected override void StateEnter()
    {
        if (target.CurSkill == Boxing.ChargeSkill) target.Mirror(!target.IsLookRight);
        base.StateEnter();
    }

    /// <summary>With the hero in its grip, the boxer doesn't play the end of the charge.</summary>
    protected override bool ContinuesWith(SkillStep nextStep)
    {
        if (nextStep == SkillStep.End && target is IBoxing { IsCrash: true }) return false;
        return base.ContinuesWith(nextStep);
    }

    protected override void AfterSkill()
    {
        var hasGrabbedHero = target is IBoxing { IsCrash: true } && target.CurSkill == Boxing.ChargeSkill;
        if (!hasGrabbedHero)
        {
            base.AfterSkill();
            return;
        }
        target.curSkillStep = SkillStep.None;
        EnterState(Enemy.StateType.Boxing);
    }
}

/// <summary>The boss grabs the hero in the same way.</summary>
public sealed class SkillBrakmorBoss : SkillBrakmorEX;

/// <summary>
/// The boxer holds the hero and draws back its fist. If the player taps in time, the hero slips
/// out and the punch carries the boxer away; otherwise the hero is punched across the street.
/// </summary>
public sealed class BoxingBrakmorEX : EnemyBehaviour
{
    /// <summary>Until this chapter is passed, its first boxer waits while the game explains how to escape.</summary>
    private const int EscapeHintChapter = 5;

    public float showSlowMotionPercent = 0.2f;
    /// <summary>Force with which a missed punch carries the boxer on, in its local space, and the animation progress at which it does.</summary>
    public Vector3 forceForFail;
    public float setForcePercent;

    private bool isSpawnSlowMotion;
    private bool isSetForce;
    /// <summary>Whether the hero is waiting for the punch.</summary>
    private bool isHolding;

    protected override Enemy.StateType OwnState => Enemy.StateType.Boxing;

    private IBoxing Boxer => (IBoxing)target;

    protected override void Enter(in StateInfo state)
    {
        if (!state.IsName("Boxing.Punch")) return;
        isSpawnSlowMotion = false;
        isSetForce = false;
        isHolding = true;
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (state.IsName("Boxing.Punch"))
        {
            if (state.HasJustReached(showSlowMotionPercent, ref isSpawnSlowMotion)) OfferEscape();
            if (state.NormalisedTime >= 1) ThrowPunch();
            return;
        }
        if (state.IsName("Boxing.Failed"))
        {
            if (state.HasJustReached(setForcePercent, ref isSetForce))
            {
                target.AddForce(Vector3.TransformNormal(forceForFail, target.Transform.ToWorld));
            }
            if (isSetForce) target.DoForceMove();
        }
        if (state.NormalisedTime >= 1 && target.IsGround) EndGrab(state.IsName("Boxing.Failed"));
    }

    protected override void UpdateOutsideState() => ReleaseIfInterrupted();
    protected override void Exit() => ReleaseIfInterrupted();

    /// <summary>However the grab ends, the hero must not wait in it forever.</summary>
    private void ReleaseIfInterrupted()
    {
        if (target.curStateType == OwnState || !isHolding) return;
        Boxer.IsCrash = false;
        target.SetMirrorNormal();
        EndPunch();
    }

    private void OfferEscape()
    {
        var profile = DataManager.Instance;
        var isFirstTime = profile.savePassChapterI < EscapeHintChapter && profile.selectChapterI == EscapeHintChapter
            && Battle is { passEnemyCreateCount: 0 } && !Boxer.GuideOnce;
        if (isFirstTime) Boxer.GuideOnce = true;
        SlowMotion.OfferEscape(this, isFirstTime);
    }

    private void EndPunch()
    {
        isHolding = false;
        UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.EndPunch));
    }

    private void ThrowPunch()
    {
        EndPunch();
        target.animator.Play(Boxer.IsBreakAway ? "Boxing.Failed" : "Boxing.Success");
        if (!Boxer.IsBreakAway) Boxer.GetSkill?.Object.Show();
    }

    private void EndGrab(bool hasMissed)
    {
        if (!Boxer.IsBreakAway) CancelAttack(Boxer.GetSkill);
        Boxer.IsCrash = false;
        target.SetMirrorNormal();
        if (hasMissed) target.StunItself();
        else EnterState(Enemy.StateType.Move);
    }
}
