using System.Numerics;

namespace Fights;

/// <summary>
/// Simulates an average player, who walks on, attacks the nearest monster, uses a skill now and then, and dodges the attacks that he notices. He uses
/// the same buttons as a real player.
/// </summary>
internal sealed class AveragePlayer
{
    private const float SeesBlow = 0.65f;
    private const float SlowestReaction = 0.55f;
    private const float QuickestReaction = 0.25f;
    private const float DodgesAtMost = 2.5f;
    private const float PressesEvery = 0.2f;
    private const float ThinksOfSkill = 0.25f;
    /// <summary>How long he holds the button of a chargeable skill.</summary>
    private const float HoldsFor = 0.5f;
    private const float StrikesFrom = 1.5f;
    private const float SeesFrom = 5;
    private const float TrapReach = 1.4f;
    private const float TrapHeight = 2.2f;
    private const float LowTrap = 1.25f;
    /// <summary>Monsters higher than this above the hero require a jump.</summary>
    private const float OutOfReach = 0.9f;

    private readonly HashSet<Enemy> seen = [];
    /// <summary>When he reacts to the warning of each trap.</summary>
    private readonly Dictionary<OrganDamage, float> signs = [];
    private Enemy? threat;
    private float dodgeAt;
    private bool dodgesRight;
    private float nextPress;
    private float letsGoAt;
    private float furthest;
    private float stoppedAt;

    private static GameControl Fight => GameControl.Instance!;
    private static FightInterface Buttons => CommonMgr.mInstance.FIGHT!;

    public void Play()
    {
        if (Fight.curPlayer is not { CtlPlayer: true } hero) return;
        if (!hero.isCharge) letsGoAt = Time.Now + HoldsFor;
        else if (Time.Now >= letsGoAt) Buttons.SetCharge(hero.CurSkill);
        Watch(hero);
        if (AvoidsTrap(hero) || Dodges(hero)) return;
        if (Nearest(hero) is not { } enemy)
        {
            WalkOn(hero);
            return;
        }
        var ahead = Aim(hero, enemy) - hero.Transform.Position.Z;
        if (MathF.Abs(ahead) > StrikesFrom) Go(ahead > 0);
        else Strike(hero, enemy, ahead > 0);
    }

    /// <summary>Attacks whatever blocks the way.</summary>
    private void WalkOn(Player hero)
    {
        Go(true);
        var place = hero.Transform.Position.Z;
        if (place > furthest + 0.01f || place < furthest - 1) (furthest, stoppedAt) = (place, Time.Now);
        else if (Time.Now > stoppedAt + 0.5f) Press(() => Buttons.SetPlayerAttack());
    }

    /// <summary>Decides once for each attack whether the player notices it.</summary>
    private void Watch(Player hero)
    {
        foreach (var enemy in Fight.LevelEnemys)
        {
            if (!Strikes(enemy)) seen.Remove(enemy);
            else if (MathF.Abs(enemy.DistanceToPlayer) < SeesFrom && seen.Add(enemy) && Dice.Unit() < SeesBlow)
            {
                threat = enemy;
                dodgeAt = Time.Now + Dice.Float(QuickestReaction, SlowestReaction);
                dodgesRight = hero.Transform.Position.Z > enemy.Transform.Position.Z;
            }
        }
    }

    /// <summary>The last phase of a skill does no harm.</summary>
    private static bool Strikes(Enemy enemy)
        => enemy.curStateType is Enemy.StateType.Attack or Enemy.StateType.HPChange
            || enemy is { curStateType: Enemy.StateType.Skill, curSkillStep: not SkillStep.End };

    private bool Dodges(Player hero)
    {
        if (threat == null || Time.Now < dodgeAt) return false;
        if (!threat.Exists() || !Strikes(threat) || Time.Now > dodgeAt + DodgesAtMost)
        {
            threat = null;
            return false;
        }
        if (IsCornered(hero))
        {
            dodgesRight = !dodgesRight;
            Buttons.SetPlayerJump();
        }
        Go(dodgesRight);
        return true;
    }

    /// <summary>Jumps over low traps; keeps away from others until they have passed.</summary>
    private bool AvoidsTrap(Player hero)
    {
        foreach (var trap in World.All<OrganDamage>().Concat(Announced()))
        {
            if (trap.targetType == AttackTargetType.Enemy || trap.Get<ContactBox>() is not { Enabled: true } box) continue;
            var middle = trap.Transform.TransformPoint(box.center);
            var to = middle - hero.Transform.Position;
            // The box of a swinging load turns with the crane.
            var half = (Vector3.Abs(trap.Transform.Right * box.size.X) + Vector3.Abs(trap.Transform.Up * box.size.Y)
                + Vector3.Abs(trap.Transform.Forward * box.size.Z)) / 2;
            if (MathF.Abs(to.Z) > TrapReach + half.Z || to.Y > TrapHeight) continue;
            var isLow = middle.Y + half.Y - RoleBase.GroundBelow(hero.Transform.Position).Y < LowTrap;
            // The trap is only announced, so it is too early to jump.
            if (isLow && !trap.Object.ActiveInTree) continue;
            if (isLow && hero.IsGround) Buttons.SetPlayerJump();
            Go(isLow || to.Z < 0);
            return true;
        }
        return false;
    }

    /// <summary>Traps that a light or shadow on the ground announces. The player notices them as often and as late as attacks.</summary>
    private IEnumerable<OrganDamage> Announced()
    {
        var announced = World.All<TimedTrap>().Where(static part => part.warning is { ActiveSelf: true }).Select(static part => part.blow)
            .Concat(World.All<OrganWithWarning>().Select(static part => part.animatorObj))
            .Select(static blow => blow?.GetInChildren<OrganDamage>(true)).OfType<OrganDamage>().ToArray();
        foreach (var over in signs.Keys.Except(announced).ToArray()) signs.Remove(over);
        foreach (var trap in announced.Where(trap => !signs.ContainsKey(trap)))
        {
            signs[trap] = Dice.Unit() < SeesBlow ? Time.Now + Dice.Float(QuickestReaction, SlowestReaction) : float.MaxValue;
        }
        return announced.Where(trap => Time.Now >= signs[trap]);
    }

    private bool IsCornered(Player hero)
    {
        if (CameraManager.Instance is not { LimitminZ: { } low, LimitmaxZ: { } high }) return false;
        var wall = dodgesRight ? high.Position.Z : low.Position.Z;
        return MathF.Abs(wall - hero.Transform.Position.Z) < 1.5f;
    }

    /// <summary>The nearest monster that can be hurt: those that sit on another one can't.</summary>
    private static Enemy? Nearest(Player hero)
        => Fight.enemysBorned.Where(static enemy => enemy.curHp > 0 && enemy is not RemoteEnemy { isFormation: true, index: > 0 })
            .MinBy(enemy => MathF.Abs(enemy.Transform.Position.Z - hero.Transform.Position.Z));

    /// <summary>Aims at the crab's marked legs, as nothing else of it can be hurt while it has any.</summary>
    private static float Aim(Player hero, Enemy enemy)
    {
        var place = hero.Transform.Position.Z;
        return enemy is Zorcrennith { CurStageI: 0, HasLegs: true } crab
            ? crab.legs.Where(static leg => !leg.isDead).Select(static leg => leg.Transform.Position.Z).MinBy(leg => MathF.Abs(leg - place))
            : enemy.Transform.Position.Z;
    }

    private void Strike(Player hero, Enemy enemy, bool isRight)
    {
        if (hero.IsLookRight != isRight && hero.StateType == PlayerStateType.Move) Go(isRight);
        else Buttons.SetPlayerStop();
        Press(() => Hit(hero, enemy));
    }

    private void Press(Action button)
    {
        if (Time.Now < nextPress) return;
        nextPress = Time.Now + PressesEvery;
        button();
    }

    private static void Hit(Player hero, Enemy enemy)
    {
        if (Fight.KOEnemy.Exists() && Buttons.SetPlayerZhanSha()) return;
        if (enemy.Transform.Position.Y - hero.Transform.Position.Y > OutOfReach && hero.IsGround) Buttons.SetPlayerJump();
        else if (Dice.Unit() >= ThinksOfSkill || !UseSkill()) Buttons.SetPlayerAttack();
    }

    private static bool UseSkill()
    {
        if (!Buttons.CanSetSkill()) return false;
        for (var i = 2; i >= 0; i--)
        {
            if (Buttons.CheckSkillCD(i) <= 0 && Buttons.SetSkill(i)) return true;
        }
        return false;
    }

    private static void Go(bool isRight) => Buttons.SetPlayerMove(isRight ? 1 : -1, isRight, !isRight);
}
