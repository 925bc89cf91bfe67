using System.Numerics;

namespace Game.Battle;

/// <summary>Body, shadow and the marks of hits.</summary>
public abstract partial class RoleBase
{
    private const int MaxHurtEffects = 4;
    private const float EffectDepthOffset = 0.4f;
    private const float ShadowHeight = 0.05f;
    private const float RayStartHeight = 8;
    private const float RayLength = 20;
    private const float ShadowRayLength = 100;
    private const float FeetRayHeight = 0.3f;

    /// <summary>The highest ground below a point 8 units above a position; the position itself if there is none.</summary>
    public static Vector3 GetPoint(Vector3 position) => GroundBelow(position, RayStartHeight);

    /// <summary>
    /// The ground on which a fighter in the air will land, ignoring everything higher than
    /// <paramref name="startHeight"/> above his feet.
    /// </summary>
    public static Vector3 GroundBelow(Vector3 position, float startHeight = FeetRayHeight)
    {
        var start = position + new Vector3(0, startHeight, 0);
        return Contacts.Ray(start, -Vector3.UnitY, out var hit, RayLength, ConstData.GroundLayerMask) ? hit.Point : position;
    }

    public void SetBody(bool isShow)
    {
        foreach (var part in bodyObjs) part.SetActive(isShow);
    }

    public void SetShadow(bool isShow) => shadowTf?.Object.SetActive(isShow);

    /// <summary>Places the shadow on the ground below the given point, which may touch the ground itself.</summary>
    public void SetShadow(Vector3 point)
    {
        if (shadowTf == null) return;
        var start = point + new Vector3(0, FeetRayHeight, 0);
        if (!Contacts.Ray(start, -Vector3.UnitY, out var hit, ShadowRayLength, ConstData.GroundLayerMask)) return;
        shadowTf.Position = hit.Point + new Vector3(0, ShadowHeight, 0);
    }

    public virtual void SetHurtEffect(AttackParam attackParam)
    {
        if (hurtEffectPoints.Length == 0 || attackParam.hurtEffectType == HurtEffectType.None) return;
        if (GameControl.Instance is not { } battle || battle.HurtEffectCount > MaxHurtEffects) return;
        if (battle.GetHurtEffectName(attackParam.hurtEffectType, attackParam.hurtEffectI) is not { } name) return;
        var position = hurtEffectPoints[Dice.Int(0, hurtEffectPoints.Length)].Transform.Position + new Vector3(EffectDepthOffset, 0, 0);
        if (DataManager.Instance.fightPool.Spawn(name, position, spawnParentTF) is not { } effect) return;
        effect.Object.Get<PooledEffect>()?.AlignWithHit(attackParam);
        effect.Object.GetOrAdd<HurtEffectCount>().Begin(battle, battle.NextHurtEffectSize());
    }

    /// <summary>Switches every body mesh between its normal and its frozen look, if it has one.</summary>
    protected void ShowSkin(bool isFrozen)
    {
        foreach (var skin in skinAbout)
        {
            skin.normal?.Object.SetActive(!isFrozen || skin.ice == null);
            skin.ice?.Object.SetActive(isFrozen);
        }
    }

    /// <summary>Shows the bright shell of an invincible fighter, during a burst or when getting up in a duel.</summary>
    public void ShowInvincible(bool isShow)
    {
        foreach (var skin in skinAbout) skin.invincible?.Object.SetActive(isShow);
    }
}
