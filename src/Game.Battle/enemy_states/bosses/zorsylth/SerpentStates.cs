using System.Numerics;

namespace Game.Battle;

// States of the serpent bosses Zor Sylth and Vael Sylth.

public sealed class SkillZorSylth : SkillNormalEnemy
{
    private const int LungeSkill = 1;

    /// <summary>Chance of a third lunge, in percent.</summary>
    public int rateToThirdRush = 50;

    protected override void StateEnter()
    {
        if (target.CurSkill == ZorSylth.Sweep) target.Mirror(!target.IsLookRight);
        base.StateEnter();
    }

    /// <summary>The boss lunges once in its first phase, and two or three times in the second.</summary>
    protected override bool ContinuesWith(SkillStep nextStep)
    {
        if (target is ZorSylth { IsWind: true, CurSkill: ZorSylth.Sweep }) return false;
        if (target.CurSkill != LungeSkill) return base.ContinuesWith(nextStep);
        if (GetPart(nextStep) == null || ((Boss)target).valueIndex != 1) return false;
        return nextStep == SkillStep.Mid || Dice.Int(0, 100) <= rateToThirdRush;
    }

    protected override void AfterSkill()
    {
        if (target is not ZorSylth { IsWind: true, CurSkill: ZorSylth.Sweep })
        {
            base.AfterSkill();
            return;
        }
        target.curSkillStep = SkillStep.None;
        EnterState(Enemy.StateType.Stampede);
    }
}

/// <summary>The boss squeezes the hero.</summary>
public sealed class StampedeZorSylth : StampedeZorKelb
{
    private ZorSylth Serpent => (ZorSylth)target;

    /// <summary>The boss turns to the camera, so that its tail, mirrored or not, lies along the road where the hero is.</summary>
    protected override void StateEnter()
    {
        target.Rotate(Vector3.UnitX);
        if (Serpent.coil is { } coil && Hero is { } hero)
        {
            coil.Transform.Position = hero.Transform.Position;
            coil.Show();
        }
        if (Serpent.tailWindCamera is not { } cameraAnimator) return;
        cameraAnimator.Object.Show();
        cameraAnimator.Play("Struggle");
    }

    protected override void ReleaseHero() => Serpent.IsWind = false;

    /// <summary>If the hero died, or a stun ended the grab, no end of the struggle hides the camera.</summary>
    protected override void Exit()
    {
        base.Exit();
        Serpent.coil?.Hide();
        if (target.curStateType != Enemy.StateType.EndStampede) Serpent.tailWindCamera?.Object.Hide();
    }
}

public sealed class EndStampedeZorSylth : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.EndStampede;

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime < 1) return;
        var serpent = (ZorSylth)target;
        serpent.SetMirrorNormal();
        serpent.LookTarget();
        // In the first phase, a hero who breaks free leaves the boss stunned.
        var isLeftStunned = serpent is { endStampedeI: Enemy.HeroGotFree, valueIndex: 0 };
        if (serpent.curHp <= 0) EnterState(Enemy.StateType.Dead);
        else if (isLeftStunned) serpent.StunItself();
        else EnterState(Enemy.StateType.Move);
    }

    protected override void Exit() => ((ZorSylth)target).tailWindCamera?.Object.Hide();
}

/// <summary>The first attack is always followed by a second one, which depends on the distance to the hero.</summary>
public sealed class AttackVaelSylth : AttackNormalEnemy
{
    private const int NearAttack = 1;
    private const int FarAttack = 2;

    protected override void AfterAttack()
    {
        if (target.CurAttack != 0 || target.attacks.Length <= FarAttack)
        {
            base.AfterAttack();
            return;
        }
        target.animator.speed = 1;
        var nextAttack = MathF.Abs(target.DistanceToPlayer) > target.attacks[FarAttack].skillRadius ? FarAttack : NearAttack;
        target.CurAttack = nextAttack;
        EnterState(Enemy.StateType.Attack);
    }
}
