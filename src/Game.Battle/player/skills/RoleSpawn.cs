using System.Numerics;

namespace Game.Battle;

/// <summary>
/// Something that an attack leaves in the scene: a hitbox, a bullet, a spawner. Whoever shows it has to call
/// <see cref="SetInit"/>.
/// </summary>
public abstract class RoleSpawn : Component
{
    public RoleBase? roleSelf { get; protected set; }
    /// <summary>The owner's target.</summary>
    public RoleBase? roleTarget { get; protected set; }
    public AnimaPoint? damagePoint { get; protected set; }
    public NormalSkill? skill { get; protected set; }

    public void SetInit(RoleBase roleSelf, RoleBase? roleTarget, AnimaPoint? animaPoint, NormalSkill? skill)
    {
        this.roleSelf = roleSelf;
        this.roleTarget = roleTarget;
        damagePoint = animaPoint;
        this.skill = skill;
        SubInit();
    }

    /// <summary>Starts the object, once its owner is known.</summary>
    protected virtual void SubInit() { }

    /// <summary>Passes the owner, target and hit on to a launched object.</summary>
    protected void InitLaunched(Transform? launched)
    {
        if (launched == null || launched.Object.Get<RoleBase>() != null) return;
        launched.Object.GetInChildren<RoleSpawn>(true)?.SetInit(roleSelf!, roleTarget, damagePoint, skill);
    }

    /// <summary>Spawns an object from the battle's pool, without a rotation.</summary>
    protected Transform? Launch(string template, Vector3 position, bool isShown = true)
    {
        if (template == "") return null;
        var launched = DataManager.Instance.fightPool.Spawn(template, position, Quaternion.Identity, null, isShown, isAdd: false);
        if (roleSelf != null) launched?.Object.Get<PooledEffect>()?.ApplyOwnerColor(roleSelf);
        return launched;
    }

    /// <summary>Marks a position where something will strike after this time. Then the mark disappears.</summary>
    protected Transform? ShowWarning(string template, Vector3 position, float seconds)
    {
        if (Launch(template, position, isShown: false) is not { } mark) return null;
        mark.Object.GetOrAdd<AutoHide>().life = seconds;
        mark.Object.Show();
        return mark;
    }

    /// <summary>Deals the owner's hit to a target.</summary>
    protected void DealHit(RoleBase victim)
    {
        if (damagePoint == null || roleSelf?.Master is not { } owner) return;
        victim.ReceiveAttack(owner, owner.AnimaPoint2AttackParam(damagePoint, victim));
    }
}
