using System.Numerics;

namespace Game.Battle;

/// <summary>Body, shadow and the marks of hits.</summary>
public abstract partial class RoleBase
{
    private const int MostHurtEffects = 4;
    private const float EffectBeforeBody = 0.4f;
    private const float ShadowHeight = 0.05f;
    private const float RayStart = 8;
    private const float RayLength = 20;
    private const float AboveFeet = 0.3f;

    /// <summary>The ground under a place, or the place itself where there is none.</summary>
    public static Vector3 GetPoint(Vector3 pos) => GroundBelow(pos, RayStart);

    /// <summary>The ground on which a fighter in the air will land, ignoring everything higher than <paramref name="from"/> above his feet.</summary>
    public static Vector3 GroundBelow(Vector3 place, float from = AboveFeet)
        => Contacts.Ray(place + new Vector3(0, from, 0), -Vector3.UnitY, out var hit, RayLength, ConstData.GroundLayerMask) ? hit.Point : place;

    public void SetBody(bool isShow)
    {
        foreach (var part in bodyObjs) part.SetActive(isShow);
    }

    public void SetShadow(bool isShow) => shadowTf?.Object.SetActive(isShow);

    /// <summary>Places the shadow on the ground below the given point, which may touch the ground itself.</summary>
    public void SetShadow(Vector3 point)
    {
        if (shadowTf == null || !Contacts.Ray(point + new Vector3(0, AboveFeet, 0), -Vector3.UnitY, out var hit, 100, ConstData.GroundLayerMask)) return;
        shadowTf.Position = hit.Point + new Vector3(0, ShadowHeight, 0);
    }

    public virtual void SetHurtEffect(AttackParam attackParam)
    {
        if (hurtEffectPoints.Length == 0 || attackParam.hurtEffectType == HurtEffectType.None) return;
        if (GameControl.Instance is not { } battle || battle.HurtEffectCount > MostHurtEffects) return;
        if (battle.GetHurtEffectName(attackParam.hurtEffectType, attackParam.hurtEffectI) is not { } name) return;
        var at = hurtEffectPoints[Dice.Int(0, hurtEffectPoints.Length)].Transform.Position + new Vector3(EffectBeforeBody, 0, 0);
        if (DataManager.Instance.fightPool.Spawn(name, at, spawnParentTF) is not { } effect) return;
        effect.Object.Get<PooledEffect>()?.Follow(attackParam);
        effect.Object.GetOrAdd<HurtEffectCount>().Begin(battle, battle.NextHurtEffectSize());
    }

    /// <summary>Switches every body mesh between its normal and its frozen look, if it has one.</summary>
    protected void ShowSkin(bool ice)
    {
        foreach (var skin in skinAbout)
        {
            skin.normal?.Object.SetActive(!ice || skin.ice == null);
            skin.ice?.Object.SetActive(ice);
        }
    }

    /// <summary>Shows the bright shell of an invincible fighter, during a burst or when getting up in a duel.</summary>
    public void ShowInvincible(bool isShow)
    {
        foreach (var skin in skinAbout) skin.invincible?.Object.SetActive(isShow);
    }
}
