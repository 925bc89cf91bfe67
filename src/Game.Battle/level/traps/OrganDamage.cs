using System.Numerics;

namespace Game.Battle;

public enum AttackTargetType
{
    Player = 0, Enemy = 1, All = 2,
}

public sealed class OrganDamageData : IDataSerializable
{
    public AttackTargetType targetType;
    public HurtType hurtType = HurtType.None;
    /// <summary>Share of the hero's maximum life.</summary>
    public float AttackArgument;
    public AttackBuff attackbuff = AttackBuff.None;
    public Vector3 force;
    public float openCD = 5;
    public float stayTm = 5;
    public float attackCD = 1;
    public float delayCd = 1;
    public bool colliderOnce = true;
    public Vector3 center;
    public Vector3 size = Vector3.One;

    public void Serialize(DataSerializer data)
    {
        data.SerializeEnum("targetType", ref targetType);
        data.SerializeEnum("hurtType", ref hurtType);
        data.Serialize("AttackArgument", ref AttackArgument);
        data.SerializeEnum("attackbuff", ref attackbuff);
        data.Serialize("force", ref force);
        data.Serialize("openCD", ref openCD);
        data.Serialize("stayTm", ref stayTm);
        data.Serialize("attackCD", ref attackCD);
        data.Serialize("delayCd", ref delayCd);
        data.Serialize("colliderOnce", ref colliderOnce);
        data.Serialize("center", ref center);
        data.Serialize("size", ref size);
    }
}

/// <summary>The damaging part of a trap. It hits on contact, or in cycles as lava does: a harmless moment, repeated hits, a pause.</summary>
public sealed class OrganDamage : Component, IStorage<OrganDamageData>
{
    private const int BuffLevel = 5;

    public AttackTargetType targetType;
    public AnimaPoint animaPoint = new();
    public bool colliderOnce = true;
    public float openCD = 5;
    public float stayTm = 5;
    public float attackCD = 1;
    public float delayCd = 1;

    private float openTm;
    private float attackEndTm;
    private float attackTm;
    private float delayTm;
    /// <summary>Whether the active part of the cycle runs, which begins with a harmless moment.</summary>
    private bool isOpen;
    /// <summary>Whether the next contact is a hit.</summary>
    private bool isArmed;

    public void Deserialize(OrganDamageData data)
    {
        targetType = data.targetType;
        colliderOnce = data.colliderOnce;
        animaPoint.hurtType = data.hurtType;
        animaPoint.AttackArgument = data.AttackArgument;
        animaPoint.attackbuff = data.attackbuff;
        animaPoint.force = data.force;
        openCD = data.openCD;
        stayTm = data.stayTm;
        attackCD = data.attackCD;
        delayCd = data.delayCd;
        if (Get<ContactBox>() is { } box)
        {
            box.isTrigger = true;
            box.center = data.center;
            box.size = data.size;
        }
    }

    public OrganDamageData Serialize()
    {
        var box = Get<ContactBox>();
        return new OrganDamageData
        {
            targetType = targetType, colliderOnce = colliderOnce, openCD = openCD, stayTm = stayTm, attackCD = attackCD, delayCd = delayCd,
            hurtType = animaPoint.hurtType, AttackArgument = animaPoint.AttackArgument, attackbuff = animaPoint.attackbuff, force = animaPoint.force,
            center = box?.center ?? Vector3.Zero, size = box?.size ?? Vector3.Zero,
        };
    }

    protected override void OnEnabled()
    {
        isOpen = false;
        isArmed = false;
        openTm = 0;
        attackTm = 0;
    }

    protected override void Update()
    {
        if (colliderOnce) return;
        var now = Time.Now;
        if (!isOpen && now >= openTm)
        {
            isOpen = true;
            attackEndTm = now + stayTm;
            delayTm = now + delayCd;
        }
        if (!isOpen || now < delayTm) return;
        if (now >= attackTm)
        {
            isArmed = true;
            attackTm = now + attackCD;
        }
        if (now >= attackEndTm)
        {
            isOpen = false;
            openTm = now + openCD;
        }
    }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (colliderOnce && CanHit(other)) AttackToTarget(other.Get<RoleBase>());
    }

    protected override void OnTriggerStay(SceneObject other)
    {
        if (colliderOnce || !isArmed || !CanHit(other)) return;
        isArmed = false;
        AttackToTarget(other.Get<RoleBase>());
    }

    public void AttackToTarget(RoleBase? target)
    {
        if (target == null || (target is Player && IsBossComing())) return;
        target.ReceiveAttack(null, AnimaPoint2AttackParam(animaPoint));
        animaPoint.Sound();
        animaPoint.Shake();
    }

    public static AttackParam AnimaPoint2AttackParam(AnimaPoint hit) => new()
    {
        hurtType = hit.hurtType,
        damage = hit.AttackArgument * (GameControl.Instance?.curPlayer?.HP ?? 0),
        buffLevel = BuffLevel,
        attackbuff = hit.attackbuff,
        force = hit.force,
    };

    /// <summary>No damage while a boss enters, because the player can't react then.</summary>
    private static bool IsBossComing() => GameControl.Instance is { } battle
        && battle.LevelEnemys.Exists(static enemy => enemy is Boss { curStateType: Enemy.StateType.EarlyWarning or Enemy.StateType.Come });

    /// <summary>Only fighters themselves are hit, not their hitboxes.</summary>
    private bool CanHit(SceneObject target)
    {
        if (target.Get<RoleBase>() == null) return false;
        if (target.Layer == ConstData.PlayerLayer) return targetType != AttackTargetType.Enemy;
        return target.Layer == ConstData.EnemyLayer && targetType != AttackTargetType.Player;
    }
}
