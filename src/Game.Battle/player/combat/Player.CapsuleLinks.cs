using System.Numerics;

namespace Game.Battle;

/// <summary>Adds and removes capsule links in a battle.</summary>
public sealed partial class Player
{
    private readonly Dictionary<Dic_AttrAdd, List<Transform>> capsuleObjList = [];

    public void AddCapsuleAttr(Dic_AttrAdd attr)
    {
        (capsuleAttrList ??= []).Add(attr);
        if (capsuleLinkParent.Length > 0 && LinkEffectName(attr.attrId) is { Length: > 0 } effectName)
        {
            var linkEffects = new List<Transform>();
            capsuleObjList[attr] = linkEffects;
            foreach (var parent in capsuleLinkParent)
            {
                if (DataManager.Instance.fightPool.Spawn(effectName, parent.Position, parent) is not { } linkEffect) continue;
                linkEffect.LocalPosition = Vector3.Zero;
                linkEffects.Add(linkEffect);
            }
        }
        var shieldFraction = attr.derectAttrAdd[DerectAttrEnum.护盾][isPercent: true];
        if (shieldFraction is 0 or float.NaN) return;
        shieldHP = Math.Max(shieldHP, 0) + HP * shieldFraction;
        shieldObj?.Show();
    }

    public override void RemoveCapsuleAttr(Dic_AttrAdd attr)
    {
        base.RemoveCapsuleAttr(attr);
        if (capsuleObjList.Remove(attr, out var linkEffects))
        {
            foreach (var effect in linkEffects)
            {
                if (effect.Exists()) ResourcePool.SetRecycleOrDestroy(effect.Object);
            }
        }
        var shieldFraction = attr.derectAttrAdd[DerectAttrEnum.护盾][isPercent: true];
        if (shieldFraction == 0) return;
        if (shieldHP > 0) shieldHP = Math.Max(shieldHP - HP * shieldFraction, 0);
        if (shieldHP <= 0) shieldObj?.Hide();
    }

    private static string? LinkEffectName(int linkId)
        => ConfigData.Instance.capsuleLinkConfigData.GetValueOrDefault(linkId)?.GetValueOrDefault(1)?.prefabName;
}
