using System.Numerics;

namespace Game.Battle;

/// <summary>Timed bonuses of capsule links.</summary>
public abstract partial class RoleBase
{
    /// <summary>Numbers are spawned far above the fighters, out of view, before they are placed on the screen.</summary>
    public static readonly Vector3 NumberSpawnOffset = new(0, 500, 0);

    public List<Dic_AttrAdd>? capsuleAttrList;

    private readonly List<Dic_AttrAdd> tickingCapsules = [];
    private float addTime;

    public virtual void RemoveCapsuleAttr(Dic_AttrAdd attr) => capsuleAttrList?.Remove(attr);

    /// <summary>Sum of the bonuses of all active links to a value, as a share.</summary>
    public virtual float GetCapsuleLinkAttr(DerectAttrEnum type)
    {
        var sum = 0f;
        if (capsuleAttrList == null) return sum;
        foreach (var link in capsuleAttrList) sum += link.derectAttrAdd[type][isPercent: true];
        return sum;
    }

    public void RemoveAllCapsuleAttr()
    {
        while (capsuleAttrList is { Count: > 0 } links) RemoveCapsuleAttr(links[0]);
    }

    /// <summary>Applies the healing and the life cost of a link. All links of a fighter share one timer.</summary>
    public void ApplyCapsuleBuff(Dic_AttrAdd capsuleAttr)
    {
        addTime += Time.Step;
        if (addTime <= 1) return;
        addTime = 0;
        var heal = capsuleAttr.attrAdd[AttrEnum.恢复][isPercent: false];
        if (heal != 0) ChangeCurHp(heal * HP, isAssign: false);
        var lifeCost = capsuleAttr.attrAdd[AttrEnum.中毒][isPercent: false] * HP;
        if (lifeCost == 0) return;
        DamageNumbers.ShowDamage(this, DamageType.None, lifeCost, [new AttrWithDamage(AttrEnum.中毒, (int)-lifeCost)]);
        ChangeCurHp(-lifeCost, isAssign: false);
    }

    private void TickCapsules()
    {
        if (capsuleAttrList is not { Count: > 0 } links) return;
        tickingCapsules.Clear();
        tickingCapsules.AddRange(links);
        foreach (var link in tickingCapsules)
        {
            if (!links.Contains(link)) continue;
            link.duration -= Time.Step;
            if (link.duration > 0) ApplyCapsuleBuff(link);
            else RemoveCapsuleAttr(link);
        }
    }
}
