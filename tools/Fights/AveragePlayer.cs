using System.Numerics;

namespace Fights;

/// <summary>
/// Simulates an average player, who walks on, attacks the nearest monster, uses a skill now and then, and dodges the attacks that he notices. He uses
/// the same buttons as a real player.
/// </summary>
internal sealed class AveragePlayer
{
    private const float NoticeChance = 0.65f;
    private const float MaxReactionSeconds = 0.55f;
    private const float MinReactionSeconds = 0.25f;
    private const float MaxDodgeSeconds = 2.5f;
    private const float PressIntervalSeconds = 0.2f;
    private const float SkillChance = 0.25f;
    /// <summary>How long he holds the button of a chargeable skill.</summary>
    private const float ChargeSeconds = 0.5f;
    private const float AttackDistance = 1.5f;
    private const float NoticeDistance = 5;
    private const float TrapDistance = 1.4f;
    private const float MaxTrapHeight = 2.2f;
    private const float MaxJumpableHeight = 1.25f;
    /// <summary>Monsters higher than this above the hero require a jump.</summary>
    private const float MaxAttackHeight = 0.9f;

    /// <summary>The attackers for which it is decided whether he notices them.</summary>
    private readonly HashSet<Enemy> judgedAttackers = [];
    /// <summary>When he reacts to the warning of each trap.</summary>
    private readonly Dictionary<OrganDamage, float> trapReactionTimes = [];
    private Enemy? threat;
    private float dodgeTime;
    private bool dodgesRight;
    private float nextPressTime;
    private float releaseTime;
    private float furthestZ;
    private float stopTime;

    private static GameControl Battle => GameControl.Instance!;
    private static FightInterface Buttons => CommonMgr.mInstance.FIGHT!;

    public void PlayStep()
    {
        if (Battle.curPlayer is not { CtlPlayer: true } hero) return;
        if (!hero.isCharge) releaseTime = Time.Now + ChargeSeconds;
        else if (Time.Now >= releaseTime) Buttons.SetCharge(hero.CurSkill);
        NoticeAttacks(hero);
        if (TryAvoidTrap(hero) || TryDodge(hero)) return;
        if (FindNearestEnemy(hero) is not { } enemy)
        {
            WalkForward(hero);
            return;
        }
        var offset = FindTargetZ(hero, enemy) - hero.Transform.Position.Z;
        if (MathF.Abs(offset) > AttackDistance) Walk(offset > 0);
        else TurnAndAttack(hero, enemy, offset > 0);
    }

    /// <summary>Attacks whatever blocks the way.</summary>
    private void WalkForward(Player hero)
    {
        Walk(isRight: true);
        var z = hero.Transform.Position.Z;
        if (z > furthestZ + 0.01f || z < furthestZ - 1)
        {
            furthestZ = z;
            stopTime = Time.Now;
        }
        else if (Time.Now > stopTime + 0.5f)
        {
            PressButton(() => Buttons.SetPlayerAttack());
        }
    }

    /// <summary>Decides once for each attack whether the player notices it.</summary>
    private void NoticeAttacks(Player hero)
    {
        foreach (var enemy in Battle.LevelEnemys)
        {
            if (!IsAttacking(enemy))
            {
                judgedAttackers.Remove(enemy);
                continue;
            }
            var isNewAttack = MathF.Abs(enemy.DistanceToPlayer) < NoticeDistance && judgedAttackers.Add(enemy);
            if (!isNewAttack || Dice.Fraction() >= NoticeChance) continue;
            threat = enemy;
            dodgeTime = Time.Now + Dice.Float(MinReactionSeconds, MaxReactionSeconds);
            dodgesRight = hero.Transform.Position.Z > enemy.Transform.Position.Z;
        }
    }

    /// <summary>The last phase of a skill does no harm.</summary>
    private static bool IsAttacking(Enemy enemy)
        => enemy.curStateType is Enemy.StateType.Attack or Enemy.StateType.HPChange
            || enemy is { curStateType: Enemy.StateType.Skill, curSkillStep: not SkillStep.End };

    private bool TryDodge(Player hero)
    {
        if (threat == null || Time.Now < dodgeTime) return false;
        if (!threat.Exists() || !IsAttacking(threat) || Time.Now > dodgeTime + MaxDodgeSeconds)
        {
            threat = null;
            return false;
        }
        if (IsCornered(hero))
        {
            dodgesRight = !dodgesRight;
            Buttons.SetPlayerJump();
        }
        Walk(dodgesRight);
        return true;
    }

    /// <summary>Jumps over low traps; keeps away from others until they have passed.</summary>
    private bool TryAvoidTrap(Player hero)
    {
        foreach (var trap in World.All<OrganDamage>().Concat(AnnouncedTraps()))
        {
            if (trap.targetType == AttackTargetType.Enemy || trap.Get<ContactBox>() is not { Enabled: true } box) continue;
            var center = trap.Transform.TransformPoint(box.center);
            var offset = center - hero.Transform.Position;
            // The box of a swinging load turns with the crane.
            var halfSize = (Vector3.Abs(trap.Transform.Right * box.size.X) + Vector3.Abs(trap.Transform.Up * box.size.Y)
                + Vector3.Abs(trap.Transform.Forward * box.size.Z)) / 2;
            if (MathF.Abs(offset.Z) > TrapDistance + halfSize.Z || offset.Y > MaxTrapHeight) continue;
            var isLow = center.Y + halfSize.Y - RoleBase.GroundBelow(hero.Transform.Position).Y < MaxJumpableHeight;
            // The trap is only announced, so it is too early to jump.
            if (isLow && !trap.Object.ActiveInTree) continue;
            if (isLow && hero.IsGround) Buttons.SetPlayerJump();
            Walk(isLow || offset.Z < 0);
            return true;
        }
        return false;
    }

    /// <summary>Traps that a light or shadow on the ground announces. The player notices them as often and as late as attacks.</summary>
    private IEnumerable<OrganDamage> AnnouncedTraps()
    {
        var announcedTraps = World.All<TimedTrap>().Where(static trap => trap.warning is { ActiveSelf: true }).Select(static trap => trap.blow)
            .Concat(World.All<OrganWithWarning>().Select(static trap => trap.animatorObj))
            .Select(static trapObject => trapObject?.GetInChildren<OrganDamage>(true)).OfType<OrganDamage>().ToArray();
        foreach (var expiredTrap in trapReactionTimes.Keys.Except(announcedTraps).ToArray()) trapReactionTimes.Remove(expiredTrap);
        foreach (var trap in announcedTraps.Where(trap => !trapReactionTimes.ContainsKey(trap)))
        {
            trapReactionTimes[trap] = Dice.Fraction() < NoticeChance ? Time.Now + Dice.Float(MinReactionSeconds, MaxReactionSeconds) : float.MaxValue;
        }
        return announcedTraps.Where(trap => Time.Now >= trapReactionTimes[trap]);
    }

    private bool IsCornered(Player hero)
    {
        if (CameraManager.Instance is not { LimitminZ: { } leftLimit, LimitmaxZ: { } rightLimit }) return false;
        var limitZ = dodgesRight ? rightLimit.Position.Z : leftLimit.Position.Z;
        return MathF.Abs(limitZ - hero.Transform.Position.Z) < 1.5f;
    }

    /// <summary>The nearest monster that can be hurt: those that sit on another one can't.</summary>
    private static Enemy? FindNearestEnemy(Player hero)
        => Battle.enemysBorned.Where(static enemy => enemy.curHp > 0 && enemy is not RemoteEnemy { isFormation: true, index: > 0 })
            .MinBy(enemy => MathF.Abs(enemy.Transform.Position.Z - hero.Transform.Position.Z));

    /// <summary>Aims at the crab's marked legs, as nothing else of it can be hurt while it has any.</summary>
    private static float FindTargetZ(Player hero, Enemy enemy)
    {
        var z = hero.Transform.Position.Z;
        return enemy is Zorcrennith { CurStageI: 0, HasLegs: true } crab
            ? crab.legs.Where(static leg => !leg.isDead).Select(static leg => leg.Transform.Position.Z).MinBy(leg => MathF.Abs(leg - z))
            : enemy.Transform.Position.Z;
    }

    private void TurnAndAttack(Player hero, Enemy enemy, bool isRight)
    {
        if (hero.IsLookRight != isRight && hero.StateType == PlayerStateType.Move) Walk(isRight);
        else Buttons.SetPlayerStop();
        PressButton(() => Attack(hero, enemy));
    }

    private void PressButton(Action press)
    {
        if (Time.Now < nextPressTime) return;
        nextPressTime = Time.Now + PressIntervalSeconds;
        press();
    }

    private static void Attack(Player hero, Enemy enemy)
    {
        if (Battle.KOEnemy.Exists() && Buttons.SetPlayerZhanSha()) return;
        if (enemy.Transform.Position.Y - hero.Transform.Position.Y > MaxAttackHeight && hero.IsGround)
        {
            Buttons.SetPlayerJump();
            return;
        }
        var usesSkill = Dice.Fraction() < SkillChance && TryUseSkill();
        if (!usesSkill) Buttons.SetPlayerAttack();
    }

    private static bool TryUseSkill()
    {
        if (!Buttons.CanSetSkill()) return false;
        for (var i = 2; i >= 0; i--)
        {
            if (Buttons.CheckSkillCD(i) <= 0 && Buttons.SetSkill(i)) return true;
        }
        return false;
    }

    private static void Walk(bool isRight) => Buttons.SetPlayerMove(isRight ? 1 : -1, isRight, !isRight);
}
