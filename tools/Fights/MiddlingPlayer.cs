using System.Numerics;

namespace Fights;

/// <summary>
/// Somebody who has played a little: he walks on, strikes whoever is nearest, uses a skill when he thinks of it, and keeps moving while
/// somebody winds up, if he sees it. He has the same buttons as everybody.
/// </summary>
internal sealed class MiddlingPlayer
{
    private const float SeesBlow = 0.65f;
    private const float SlowestReaction = 0.55f;
    private const float QuickestReaction = 0.25f;
    private const float DodgesAtMost = 2.5f;
    private const float PressesEvery = 0.2f;
    private const float ThinksOfSkill = 0.25f;
    /// <summary>So long he keeps the button of a skill that gathers strength.</summary>
    private const float HoldsFor = 0.5f;
    private const float StrikesFrom = 1.5f;
    private const float SeesFrom = 5;
    private const float TrapReach = 1.4f;
    private const float TrapHeight = 2.2f;
    private const float LowTrap = 1.25f;
    /// <summary>So far above him one has to jump.</summary>
    private const float OutOfReach = 0.9f;

    private readonly HashSet<Enemy> seen = [];
    /// <summary>From when on he heeds the sign of a trap.</summary>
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

    /// <summary>What he can't pass he strikes.</summary>
    private void WalkOn(Player hero)
    {
        Go(true);
        var place = hero.Transform.Position.Z;
        if (place > furthest + 0.01f || place < furthest - 1) (furthest, stoppedAt) = (place, Time.Now);
        else if (Time.Now > stoppedAt + 0.5f) Press(() => Buttons.SetPlayerAttack());
    }

    /// <summary>Each blow is seen once, or not at all.</summary>
    private void Watch(Player hero)
    {
        foreach (var enemy in Fight.LevelEnemys)
        {
            if (!Strikes(enemy)) seen.Remove(enemy);
            else if (MathF.Abs(enemy.DistanceToPlayer) < SeesFrom && seen.Add(enemy) && Dice.Unit() < SeesBlow)
            {
                (threat, dodgeAt) = (enemy, Time.Now + Dice.Float(QuickestReaction, SlowestReaction));
                dodgesRight = hero.Transform.Position.Z > enemy.Transform.Position.Z;
            }
        }
    }

    /// <summary>The last part of a skill is only its end.</summary>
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

    /// <summary>What is low he jumps; whatever else strikes on the road he lets pass, standing clear of it.</summary>
    private bool AvoidsTrap(Player hero)
    {
        foreach (var trap in World.All<OrganDamage>().Concat(Announced()))
        {
            if (trap.targetType == AttackTargetType.Enemy || trap.Get<ContactBox>() is not { Enabled: true } box) continue;
            var middle = trap.Transform.TransformPoint(box.center);
            var to = middle - hero.Transform.Position;
            // What hangs on a crane turns with it.
            var half = (Vector3.Abs(trap.Transform.Right * box.size.X) + Vector3.Abs(trap.Transform.Up * box.size.Y)
                + Vector3.Abs(trap.Transform.Forward * box.size.Z)) / 2;
            if (MathF.Abs(to.Z) > TrapReach + half.Z || to.Y > TrapHeight) continue;
            var isLow = middle.Y + half.Y - RoleBase.GroundBelow(hero.Transform.Position).Y < LowTrap;
            // Too early to jump.
            if (isLow && !trap.Object.ActiveInTree) continue;
            if (isLow && hero.IsGround) Buttons.SetPlayerJump();
            Go(isLow || to.Z < 0);
            return true;
        }
        return false;
    }

    /// <summary>Where a light or a shadow on the ground tells that something will strike. He sees it as often as a blow, and as late.</summary>
    private IEnumerable<OrganDamage> Announced()
    {
        var announced = World.All<BeatingPart>().Where(static part => part.warning is { ActiveSelf: true }).Select(static part => part.blow)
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

    /// <summary>He soon sees that nothing hurts those who sit on another.</summary>
    private static Enemy? Nearest(Player hero)
        => Fight.enemysBorned.Where(static enemy => enemy.curHp > 0 && enemy is not RemoteEnemy { isFormation: true, index: > 0 })
            .MinBy(enemy => MathF.Abs(enemy.Transform.Position.Z - hero.Transform.Position.Z));

    /// <summary>The crab's legs are marked, and nothing else of it can be hurt as long as it has some.</summary>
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
