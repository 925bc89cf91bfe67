using System.Numerics;

namespace Game.Battle;

/// <summary>
/// Aims combo attacks, skills and the beam. The hero moves up to an enemy who is slightly out of reach,
/// and turns if there are enemies only behind him, unless the player steers. If a skill begins in the air,
/// he also drops to the height of the enemy and stays there until the hit. The rush keeps the direction of
/// the dodge, but also moves up to the enemy. In duels both sides turn, but only the rush moves up, so that
/// the hits of both reach equally far.
/// </summary>
public sealed class AimAssist : Component
{
    /// <summary>Maximum height difference to a target.</summary>
    private const float HeightTolerance = 1;
    /// <summary>The hero also turns to a flying enemy up to this high above him, if there is nobody at his own height in view.</summary>
    private const float FlyingHeight = 3;
    /// <summary>Maximum distance to a target of the rush. The dodge before it leads 2 units away.</summary>
    private const float RushAimDistance = 4;
    /// <summary>How far beyond its reach a skill finds a target.</summary>
    private const float ExtraAimDistance = 1.2f;
    /// <summary>The hero doesn't move up to a target farther away: the player may not see it.</summary>
    private const float VisibleDistance = 4.5f;
    /// <summary>At the very end of its reach, a skill misses with some of its hits.</summary>
    private const float ReachMargin = 0.3f;
    /// <summary>Without it, a target that comes close enough just before the hit would be reached in a single frame.</summary>
    private const float MaxSpeed = 20;
    /// <summary>A step forward ends this far before an enemy, or the next hit would find him behind the hero.</summary>
    private const float BodyWidth = 0.6f;
    /// <summary>Nothing is aimed at the hero's own feet.</summary>
    private const float MinAimDistance = 0.8f;

    /// <summary>Maximum distance to a target. For skills it follows from their reach.</summary>
    public float sees;
    /// <summary>Distance from which the hit reaches the target. For skills it follows from their reach.</summary>
    public float armsLength = 1.4f;
    /// <summary>Seconds until the hit lands.</summary>
    public float lasts;

    private Player? hero;
    private float reach;
    private float endTime;
    /// <summary>Whether this is the first part of a skill, or its only one.</summary>
    private bool isFirstPart;
    /// <summary>Whether this part of a skill has begun in the air. A skill that lifts the hero from the ground is left alone.</summary>
    private bool beganInAir;

    protected override void OnCreated()
    {
        hero = GetInParents<Player>(true);
        var attack = Get<NormalSkill>();
        var skill = hero?.skills.Concat(hero.skillsForKO).FirstOrDefault(candidate => candidate.Parts.Contains(attack));
        reach = (skill?.MidSkill ?? attack)?.skillRadius ?? 0;
        if (skill == null) return;
        isFirstPart = skill.Parts.First() == attack;
        armsLength = reach - ReachMargin;
        sees = reach + ExtraAimDistance;
        // The hit comes in the main part. Moving up during the whole time until then looks smooth.
        if (attack == skill.PreSkill) lasts += skill.MidSkill?.Get<AimAssist>()?.lasts ?? 0;
    }

    protected override void OnEnabled()
    {
        endTime = Time.Now + lasts;
        if (hero == null) return;
        beganInAir = hero is { StateType: PlayerStateType.Skill or PlayerStateType.SkillForKO, IsGround: false };
        if (beganInAir && isFirstPart) hero.ClearLanding();
        if (!isFirstPart && hero.StateType != PlayerStateType.Attack) return;
        if (hero is not { roleBaseType: RoleBaseType.Player or RoleBaseType.PVPPlayer, InputMoveDir: 0, BeChangeAttackDir: false }) return;
        var isViewEmpty = Math.Min(NearestDistance(hero, isRight: true), NearestDistance(hero, isRight: false)) > VisibleDistance;
        var isTargetBehind = IsOnlyBehind(hero, HeightTolerance) || (isViewEmpty && IsOnlyBehind(hero, FlyingHeight));
        if (isTargetBehind && !IsAboutToSmash(hero)) hero.ChangeRotation(!hero.IsLookRight);
    }

    protected override void Update()
    {
        if (Time.Now >= endTime || hero is not { CtlPlayer: true }) return;
        if (hero.StateType is not (PlayerStateType.Attack or PlayerStateType.RushAttack or PlayerStateType.Skill
            or PlayerStateType.SkillForKO)) return;
        if (hero.IsGround || beganInAir) ApproachTarget(hero);
        if (!hero.IsGround && beganInAir) DropToTarget(hero);
    }

    /// <summary>How far ahead to aim: at the enemy who is nearest to a distance, or at that distance if there is none.</summary>
    public static float Aim(Player hero, float distance)
    {
        var target = FindNearest(hero, hero.IsLookRight, distance);
        return target == null ? distance : Math.Clamp(Distance(hero, target), MinAimDistance, distance + 1);
    }

    /// <summary>Whether an enemy stands directly before the hero.</summary>
    public static bool HasEnemyInFront(Player hero) => NearestDistance(hero, hero.IsLookRight) < BodyWidth;

    private void ApproachTarget(Player hero)
    {
        var isRush = hero.StateType == PlayerStateType.RushAttack;
        if (hero.roleBaseType != RoleBaseType.Player || (!isRush && DataManager.Instance.GetIsPVP)) return;
        var minDistance = isRush ? reach : armsLength;
        var maxDistance = isRush ? RushAimDistance : sees;
        var distance = NearestDistance(hero, hero.IsLookRight);
        if (distance <= minDistance || distance > Math.Min(maxDistance, VisibleDistance)) return;
        var speed = Math.Min((distance - minDistance) / Math.Max(endTime - Time.Now, Time.Step), MaxSpeed);
        if (hero.HasGroundAhead(speed * Time.Step)) hero.MoveOnly(Vector3.UnitZ * speed);
    }

    private void DropToTarget(Player hero)
    {
        if (FindNearest(hero, hero.IsLookRight) is not { } target || Distance(hero, target) > sees) return;
        hero.Descend(Math.Clamp(hero.Transform.Position.Y - target.Transform.Position.Y, 0, MaxSpeed * Time.Step));
    }

    private bool IsOnlyBehind(Player hero, float height)
        => NearestDistance(hero, hero.IsLookRight, height) > sees && NearestDistance(hero, !hero.IsLookRight, height) <= sees;

    private static float NearestDistance(Player hero, bool isRight, float height = HeightTolerance)
        => FindNearest(hero, isRight, height: height) is { } target ? Distance(hero, target) : float.MaxValue;

    private static float Distance(Player hero, RoleBase target) => MathF.Abs(target.Transform.Position.Z - hero.Transform.Position.Z);

    /// <summary>
    /// The enemy on one side who is nearest to the hero, or to a distance from him, between the ground below
    /// the hero and a height above him. In duels that is the rival.
    /// </summary>
    private static RoleBase? FindNearest(Player hero, bool isRight, float distance = 0, float height = HeightTolerance)
    {
        RoleBase? nearest = null;
        var heroPosition = hero.Transform.Position;
        var ground = hero.IsGround ? heroPosition.Y : RoleBase.GroundBelow(heroPosition).Y;
        if (hero.roleBaseType is not (RoleBaseType.PVPPlayer or RoleBaseType.PVPPet))
        {
            foreach (var enemy in GameControl.Instance!.enemysBorned) Consider(enemy.GetTargetPart(hero));
        }
        if (SkillTargets.RivalOf(hero) is { } rival) Consider(rival);
        return nearest;

        void Consider(RoleBase target)
        {
            var position = target.Transform.Position;
            if (target.curHp <= 0 || position.Y >= heroPosition.Y + height || position.Y <= ground - HeightTolerance) return;
            if ((position.Z > heroPosition.Z) != isRight) return;
            if (nearest == null || MathF.Abs(Distance(hero, target) - distance) < MathF.Abs(Distance(hero, nearest) - distance)) nearest = target;
        }
    }

    /// <summary>Whether the hero is about to hit a crystal or a wall.</summary>
    private bool IsAboutToSmash(Player hero)
    {
        var battle = GameControl.Instance!;
        foreach (var enemy in battle.LevelEnemys)
        {
            if (enemy is Crystal && hero.CheckAttackTarget(enemy, reach, isAttackRound: false)) return true;
        }
        foreach (var wall in battle.blockBuilds)
        {
            if (hero.CheckAttackTarget(wall, reach + wall.width, isAttackRound: false)) return true;
        }
        return false;
    }
}
