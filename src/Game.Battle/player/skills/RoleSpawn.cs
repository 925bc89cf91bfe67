using System.Numerics;

namespace Game.Battle;

/// <summary>
/// Something that an attack leaves in the scene: a hit box, a bullet, a spawner. Whoever places it tells it whose it is.
/// </summary>
public abstract class RoleSpawn : Component
{
    public RoleBase? roleSelf { get; protected set; }
    /// <summary>Whom the owner aimed at.</summary>
    public RoleBase? roleTarget { get; protected set; }
    public AnimaPoint? damagePoint { get; protected set; }
    public NormalSkill? skill { get; protected set; }

    public void SetInit(RoleBase roleSelf, RoleBase? roleTarget, AnimaPoint? animaPoint, NormalSkill? skill)
    {
        (this.roleSelf, this.roleTarget, damagePoint, this.skill) = (roleSelf, roleTarget, animaPoint, skill);
        SubInit();
    }

    /// <summary>The start of each kind.</summary>
    protected virtual void SubInit() { }

    /// <summary>Hands its own belonging on to something that it launches.</summary>
    protected void Bind(Transform? launched)
    {
        if (launched?.Object.Get<RoleBase>() == null && launched?.Object.GetInChildren<RoleSpawn>(true) is { } spawn)
        {
            spawn.SetInit(roleSelf!, roleTarget, damagePoint, skill);
        }
    }

    /// <summary>Lends something from the battle's pool, upright and shown.</summary>
    protected Transform? Launch(string template, Vector3 place, bool isShown = true)
    {
        if (template == "") return null;
        var lent = DataManager.Instance.fightPool.Spawn(template, place, Quaternion.Identity, null, isShown, false);
        if (roleSelf != null) lent?.Object.Get<LentEffect>()?.TakeColour(roleSelf);
        return lent;
    }

    /// <summary>Marks a place where something will strike so many seconds later. The mark goes when it does.</summary>
    protected Transform? Warn(string template, Vector3 place, float seconds)
    {
        if (Launch(template, place, isShown: false) is not { } mark) return null;
        mark.Object.GetOrAdd<AutoHide>().life = seconds;
        mark.Object.Show();
        return mark;
    }

    /// <summary>The hit that the owner deals to somebody with it.</summary>
    protected void Deal(RoleBase victim)
    {
        if (damagePoint == null || roleSelf?.Master is not { } owner) return;
        victim.ReceiveAttack(owner, owner.AnimaPoint2AttackParam(damagePoint, victim));
    }
}
