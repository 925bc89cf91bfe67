using System.Numerics;

namespace Game.Battle;

// The serpent of two doors, and the crowned one.

public sealed class SkillZorSylth : SkillNormalEnemy
{
    private const int Rush = 1;

    /// <summary>How often a third lunge follows, in percent.</summary>
    public int rateToThirdRush = 50;

    protected override void StateEnter()
    {
        if (target.CurSkill == ZorSylth.Sweep) target.Mirror(!target.IsLookRight);
        base.StateEnter();
    }

    /// <summary>One lunge at first; two or three once it is angry.</summary>
    protected override bool Follows(SkillStep next)
    {
        if (target is ZorSylth { IsWind: true, CurSkill: ZorSylth.Sweep }) return false;
        if (target.CurSkill != Rush) return base.Follows(next);
        return PartOf(next) != null && ((Boss)target).valueIndex == 1 && (next == SkillStep.Mid || Dice.Int(0, 100) <= rateToThirdRush);
    }

    protected override void AfterSkill()
    {
        if (target is not ZorSylth { IsWind: true } || target.CurSkill != ZorSylth.Sweep)
        {
            base.AfterSkill();
            return;
        }
        target.curSkillStep = SkillStep.None;
        Go(Enemy.StateType.Stampede);
    }
}

/// <summary>It squeezes.</summary>
public sealed class StampedeZorSylth : StampedeZorKelb
{
    private ZorSylth Serpent => (ZorSylth)target;

    /// <summary>It turns to the camera: that lays its tail, mirrored or not, along the road, where the hero is.</summary>
    protected override void StateEnter()
    {
        target.Rotate(Vector3.UnitX);
        if (Serpent.coil is { } coil && Hero is { } hero)
        {
            coil.Transform.Position = hero.Transform.Position;
            coil.Show();
        }
        if (Serpent.tailWindCamera is not { } view) return;
        view.Object.Show();
        view.Play("Struggle");
    }

    protected override void LetGo() => Serpent.IsWind = false;

    protected override void Exit()
    {
        base.Exit();
        Serpent.coil?.Hide();
    }
}

public sealed class EndStampedeZorSylth : EnemyBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.EndStampede;

    protected override void Run(in StateInfo state)
    {
        if (state.NormalisedTime < 1) return;
        var serpent = (ZorSylth)target;
        serpent.SetMirrorNormal();
        serpent.LookTarget();
        if (serpent.curHp <= 0) Go(Enemy.StateType.Dead);
        // Whoever slips out of it leaves a knot.
        else if (serpent is { endStampedeI: 0, valueIndex: 0 }) serpent.StunItself();
        else Go(Enemy.StateType.Move);
    }

    protected override void Exit() => ((ZorSylth)target).tailWindCamera?.Object.Hide();
}

/// <summary>Its first blow is never the last: the second one fits how far the hero is.</summary>
public sealed class AttackVaelSylth : AttackNormalEnemy
{
    private const int Near = 1;
    private const int Far = 2;

    protected override void AfterAttack()
    {
        if (target.CurAttack != 0 || target.attacks.Length <= Far)
        {
            base.AfterAttack();
            return;
        }
        target.animator.speed = 1;
        var next = MathF.Abs(target.DistanceToPlayer) > target.attacks[Far].skillRadius ? Far : Near;
        target.CurAttack = next;
        Go(Enemy.StateType.Attack);
    }
}
