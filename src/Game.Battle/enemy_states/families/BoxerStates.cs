using System.Numerics;

namespace Game.Battle;

// Those who hug whom they run into.

public class SkillBrakmorEX : SkillNormalEnemy
{
    private const int Charge = 1;

    protected override void StateEnter()
    {
        if (target.CurSkill == Charge) target.Mirror(!target.IsLookRight);
        base.StateEnter();
    }

    /// <summary>With the hero in its arms it doesn't skid on.</summary>
    protected override bool Follows(SkillStep next) => !(next == SkillStep.End && target is IBoxing { IsCrash: true }) && base.Follows(next);

    protected override void AfterSkill()
    {
        if (target is not IBoxing { IsCrash: true } || target.CurSkill != Charge)
        {
            base.AfterSkill();
            return;
        }
        target.curSkillStep = SkillStep.None;
        Go(Enemy.StateType.Boxing);
    }
}

/// <summary>The boss hugs in the same way.</summary>
public sealed class SkillBrakmorBoss : SkillBrakmorEX;

/// <summary>
/// It has the hero before its fist and draws back. Whoever taps in time slips out, and the punch carries the boxer away; else the hero flies
/// through the street.
/// </summary>
public sealed class BoxingBrakmorEX : EnemyBehaviour
{
    private const int KnowsHugs = 4;
    private const int HugLevel = 5;
    private const float Unlimited = -1;

    public float showSlowMotionPercent = 0.2f;
    /// <summary>How the missed punch carries it on, in its own axes, and when.</summary>
    public Vector3 forceForFail;
    public float setForcePercent;

    private bool isSpawnSlowMotion;
    private bool isSetForce;
    /// <summary>The hero waits for the punch.</summary>
    private bool isHolding;

    protected override Enemy.StateType Own => Enemy.StateType.Boxing;

    private IBoxing Boxer => (IBoxing)target;

    protected override void Enter(in StateInfo state)
    {
        if (state.IsName("Boxing.Punch")) (isSpawnSlowMotion, isSetForce, isHolding) = (false, false, true);
    }

    protected override void Run(in StateInfo state)
    {
        if (state.IsName("Boxing.Punch"))
        {
            if (!isSpawnSlowMotion && state.NormalisedTime >= showSlowMotionPercent)
            {
                isSpawnSlowMotion = true;
                OfferEscape();
            }
            if (state.NormalisedTime >= 1) Strike();
            return;
        }
        if (state.IsName("Boxing.Failed"))
        {
            if (!isSetForce && state.NormalisedTime >= setForcePercent)
            {
                isSetForce = true;
                target.AddForce(Vector3.TransformNormal(forceForFail, target.Transform.ToWorld));
            }
            if (isSetForce) target.DoForceMove();
        }
        if (state.NormalisedTime >= 1 && target.IsGround) LetGo(state.IsName("Boxing.Failed"));
    }

    protected override void Left() => BreakOff();
    protected override void Exit() => BreakOff();

    /// <summary>Whatever ends the hug, the hero doesn't wait in it for ever.</summary>
    private void BreakOff()
    {
        if (target.curStateType == Own || !isHolding) return;
        Boxer.IsCrash = false;
        target.SetMirrorNormal();
        EndPunch();
    }

    /// <summary>The first time the prompt waits for the player; later time slows down for a moment.</summary>
    private void OfferEscape()
    {
        var profile = DataManager.Instance;
        if (profile.savePassChapterI <= KnowsHugs && profile.selectChapterI == HugLevel && Battle is { passEnemyCreateCount: 0 } && !Boxer.GuideOnce)
        {
            Boxer.GuideOnce = true;
            UGameEventDispatcher.dispatcherEvent(this, new StampedeStart(Unlimited));
            UGameEventDispatcher.dispatcherEvent(this, new GuideEvent(GuideSteps.QuickResponse));
            return;
        }
        SlowMotion.BeginStruggle(this);
    }

    private void EndPunch()
    {
        isHolding = false;
        UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.EndPunch));
    }

    private void Strike()
    {
        EndPunch();
        target.animator.Play(Boxer.IsBreakAway ? "Boxing.Failed" : "Boxing.Success");
        if (!Boxer.IsBreakAway) Boxer.GetSkill?.Object.Show();
    }

    private void LetGo(bool hasMissed)
    {
        if (!Boxer.IsBreakAway) PutAway(Boxer.GetSkill);
        Boxer.IsCrash = false;
        target.SetMirrorNormal();
        if (hasMissed) target.StunItself();
        else Go(Enemy.StateType.Move);
    }
}
