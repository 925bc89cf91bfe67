using System.Numerics;

namespace Game.Battle;

/// <summary>An attack that hits all targets within reach at the moment it is shown.</summary>
public sealed class DistanceAttack : Component, IInitConfig
{
    private const float AlwaysBreakDistance = 0.5f;
    private const float MaxHeightDifference = 1;
    /// <summary>Share of the hit sound that must have played before it is played again.</summary>
    private const float SoundRepeatProgress = 0.7f;

    public AnimaPoint damagePoint = new();
    /// <summary>Hits only juggled targets; otherwise only those that aren't juggled.</summary>
    public bool hurtFloating;

    private RoleBase? roleSelf;
    private RoleBase? target;
    private float nextSoundTime;

    private static GameControl? Battle => GameControl.Instance;

    private RoleBase? Owner => roleSelf ??= GetInParents<RoleBase>(true);

    public void InitConfig(int skillId, int skillLevel) => HitConfig.ApplySkill(damagePoint, Owner, skillId, skillLevel);

    public void InitBuff(AttackBuff buff, int buffLevel, float rate)
    {
        if (hurtFloating) damagePoint.attackbuff = AttackBuff.None;
        else HitConfig.ApplyBuff(damagePoint, buff, buffLevel, rate);
    }

    protected override void OnEnabled()
    {
        nextSoundTime = 0;
        target = GetInParents<Enemy>(true)?.target;
        setRoleHurt();
    }

    public void setRoleHurt()
    {
        if (Owner is not { } owner || Battle is not { } battle) return;
        switch (owner.roleBaseType)
        {
            case RoleBaseType.Player or RoleBaseType.PVPPlayer or RoleBaseType.AidPlayer or RoleBaseType.Pet or RoleBaseType.PVPPet:
            case RoleBaseType.CardRole:
                if (DataManager.Instance.GetIsPVP) HitRival(owner);
                else HitMonsters(owner, battle);
                break;
            case RoleBaseType.Enemy when owner is Enemy monster:
                HitHero(monster);
                break;
        }
        BreakWalls(owner, battle);
    }

    /// <summary>Deals the hit to one target.</summary>
    public void PlayerAttackRoleBase(RoleBase target)
    {
        var attacker = roleSelf!.Master;
        target.ReceiveAttack(attacker, attacker.AnimaPoint2AttackParam(damagePoint, target));
        PlaySoundOnce(target);
        damagePoint.Shake();
    }

    private void HitMonsters(RoleBase owner, GameControl battle)
    {
        var isFirst = true;
        foreach (var enemy in battle.LevelEnemys.ToArray())
        {
            if (!owner.CheckAttackTarget(enemy, damagePoint.damageR, damagePoint.isAttackRound)) continue;
            var canBeHurt = enemy.GetCanBeHurt(hurtFloating) || (damagePoint.isPercentDamage && owner is Player);
            if (!canBeHurt) continue;
            if (isFirst && !damagePoint.isSkill && owner.roleBaseType == RoleBaseType.Player)
            {
                UGameEventDispatcher.dispatcherEvent(null, new LaserPowerEvent(1));
            }
            isFirst = false;
            PlayerAttackRoleBase(enemy);
        }
        if (owner.roleBaseType != RoleBaseType.Player || hurtFloating || battle.zorcrennith is not { } crab) return;
        foreach (var leg in crab.legs)
        {
            if (!leg.isDead && owner.CheckAttackTarget(leg, damagePoint.damageR, damagePoint.isAttackRound)) PlayerAttackRoleBase(leg);
        }
    }

    private void HitRival(RoleBase owner)
    {
        target = SkillTargets.RivalOf(owner);
        if (target == null || !owner.CheckAttackTarget(target, damagePoint.damageR, damagePoint.isAttackRound)) return;
        if (target.GetCanBeHurt(hurtFloating)) PlayerAttackRoleBase(target);
    }

    private void HitHero(Enemy monster)
    {
        if (target == null) return;
        var hero = target as Player;
        hero?.SetDodge(isStart: false, monster, dodgeRadius: 0);
        var isHit = damagePoint.damageR > MathF.Abs(monster.DistanceToPlayer) && (damagePoint.isAttackRound || monster.judgeAttackDirect())
            && (hero == null || MathF.Abs(hero.Transform.Position.Y - monster.Transform.Position.Y) <= MaxHeightDifference);
        if (isHit)
        {
            target.ReceiveAttack(monster, monster.AnimaPoint2AttackParam(damagePoint, target));
            PlaySoundOnce(target);
        }
        hero?.SetDodgeSuccess(!isHit, monster);
    }

    private void BreakWalls(RoleBase owner, GameControl battle)
    {
        foreach (var wall in battle.blockBuilds.ToArray())
        {
            var offset = wall.Transform.Position - owner.Transform.Position;
            var distance = MathF.Abs(offset.Z) - wall.width;
            if (distance >= damagePoint.damageR) continue;
            var isHit = distance < AlwaysBreakDistance || damagePoint.isAttackRound || Vector3.Dot(owner.Transform.Forward, offset) > 0;
            if (isHit) wall.ReceiveAttack(attacker: null, attackParam: null);
        }
    }

    /// <summary>Plays the hit sound once, however many targets are hit.</summary>
    private void PlaySoundOnce(RoleBase victim)
    {
        if (damagePoint.hitAC is not { } sound || Time.UnscaledNow < nextSoundTime) return;
        nextSoundTime = Time.UnscaledNow + SoundRepeatProgress * sound.Length;
        damagePoint.Sound(victim);
    }
}
