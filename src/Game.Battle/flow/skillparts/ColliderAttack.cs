using System.Numerics;

namespace Game.Battle;

/// <summary>Shows hitboxes, its own or pooled ones, and sets their owner.</summary>
public sealed class ColliderAttack : Component, IInitConfig
{
    /// <summary>Hitboxes that are part of the template.</summary>
    public SceneObject[] attackColliders = [];
    /// <summary>Names of pooled hitbox templates.</summary>
    public string[] attackCollidersIns = [];
    public AnimaPoint damagePoint = new();

    private RoleBase? roleSelf;
    private NormalSkill? skill;

    private RoleBase? Owner => roleSelf ??= GetInParents<RoleBase>(true);

    public void InitConfig(int skillId, int skillLevel) => HitConfig.ApplySkill(damagePoint, Owner, skillId, skillLevel);
    public void InitBuff(AttackBuff buff, int buffLevel, float rate) => HitConfig.ApplyBuff(damagePoint, buff, buffLevel, rate);

    protected override void OnEnabled() => ColliderCreat();

    public void ColliderCreat()
    {
        if (Owner is not { } owner) return;
        skill ??= GetInParents<NormalSkill>(true);
        var target = TargetOf(owner);
        foreach (var template in attackCollidersIns)
        {
            var position = owner.Transform.Position;
            var hitbox = DataManager.Instance.fightPool.Spawn(template, position, Quaternion.Identity, null, isAutoShow: false, isAdd: false);
            if (hitbox != null) ShowHitbox(hitbox.Object, owner, target);
        }
        foreach (var box in attackColliders) ShowHitbox(box, owner, target);
    }

    private void ShowHitbox(SceneObject box, RoleBase owner, RoleBase? target)
    {
        SkillControl.Tie(box, skill, open: true);
        box.Show();
        box.GetInChildren<RoleSpawn>(true)?.SetInit(owner, target, damagePoint, skill);
    }

    /// <summary>Outside duels, the hitboxes of a hero find their targets by themselves.</summary>
    private static RoleBase? TargetOf(RoleBase owner)
    {
        if (DataManager.Instance.GetIsPVP) return SkillTargets.RivalOf(owner);
        return owner is Enemy or Wingman ? GameControl.Instance?.curPlayer : null;
    }
}
