using System.Numerics;

namespace Game.Battle;

/// <summary>Places the effects of a skill around the fighter, each at its own time, and ties them to the attack.</summary>
public sealed class ShowSkillEffect : Component
{
    public enum CreatPoint
    {
        Self = 0, Target = 1,
    }

    public sealed class EffectNeedShow
    {
        /// <summary>An effect that is part of the fighter is only shown; any other one comes from the battle's pool.</summary>
        public bool isAlreadCreatWithRoleBase;
        public string Obj = "";
        /// <summary>Changes the player's view, so it isn't shown for rivals and allies.</summary>
        public bool isCamera;
        public Transform? effectTF;
    }

    public sealed class Spawn
    {
        public EffectNeedShow[] EffectNeedShows = [];
        public float delayTime;
        public bool isOnGround;
        public Vector3 addPointLocalV3;
        /// <summary>Turns the effect like the fighter.</summary>
        public bool isChangeRotate;
        public CreatPoint startPoint;

        internal float curDelayTime;
    }

    /// <summary>The ray starts above the feet, which may be slightly below the ground.</summary>
    private static readonly Vector3 RayStartOffset = new(0, 0.3f, 0);
    private const float RayLength = 100;

    public Spawn[] spawns = [];

    private RoleBase? roleSelf;
    private RoleBase? target;
    private NormalSkill? skill;

    protected override void OnCreated()
    {
        roleSelf = GetInParents<RoleBase>(true);
        skill = GetInParents<NormalSkill>(true);
    }

    protected override void OnEnabled()
    {
        target = GetInParents<Enemy>(true) != null ? GameControl.Instance?.curPlayer : null;
        for (var i = 0; i < spawns.Length; i++)
        {
            spawns[i].curDelayTime = spawns[i].delayTime;
            if (spawns[i].delayTime <= 0) SetSpawn(spawns, i);
        }
    }

    protected override void Update()
    {
        for (var i = 0; i < spawns.Length; i++)
        {
            if (spawns[i].curDelayTime <= 0) continue;
            spawns[i].curDelayTime -= Time.Step;
            if (spawns[i].curDelayTime <= 0) SetSpawn(spawns, i);
        }
    }

    public void SetSpawn(Spawn[] groups, int index)
    {
        if (roleSelf == null) return;
        var group = groups[index];
        var position = group.startPoint == CreatPoint.Target ? getTargetPosition() : roleSelf.Transform.Position;
        var rayStart = roleSelf.Transform.Position + RayStartOffset;
        if (group.isOnGround && Contacts.Ray(rayStart, -Vector3.UnitY, out var hit, RayLength, ConstData.GroundLayerMask)) position = hit.Point;
        position += roleSelf.Transform.TransformDirection(group.addPointLocalV3 * Transform.WorldScale.X);
        foreach (var effect in group.EffectNeedShows)
        {
            if (effect.isAlreadCreatWithRoleBase) ShowBodyEffect(effect);
            else if (!ShowPooled(effect.Obj, position, group.isChangeRotate)) break;
        }
    }

    public Vector3 getTargetPosition() => roleSelf is Player || target == null ? Vector3.Zero : target.Transform.Position;

    private void ShowBodyEffect(EffectNeedShow effect)
    {
        if (effect.effectTF == null) return;
        if (effect.isCamera && roleSelf!.roleBaseType == RoleBaseType.PVPPlayer) return;
        SkillControl.Tie(effect.effectTF.Object, skill, open: true);
        if (!effect.isCamera || roleSelf!.roleBaseType != RoleBaseType.AidPlayer) effect.effectTF.Object.Show();
    }

    /// <summary>Returns false if the pool has no such effect.</summary>
    private bool ShowPooled(string template, Vector3 position, bool isRotated)
    {
        var rotation = isRotated ? roleSelf!.Transform.Rotation : Quaternion.Identity;
        var spawnedEffect = DataManager.Instance.fightPool.Spawn(template, position, rotation, null, isAutoShow: false, isAdd: false);
        if (spawnedEffect == null) return false;
        spawnedEffect.Object.Get<RoleSpawn>()?.SetInit(roleSelf!, target, null, skill);
        spawnedEffect.Object.Get<PooledEffect>()?.ApplyOwnerColor(roleSelf!);
        roleSelf!.AddSkillEffect(spawnedEffect.Object);
        spawnedEffect.Object.GetInChildren<ParticleMirror>(true)?.SetPlayer(roleSelf);
        SkillControl.Tie(spawnedEffect.Object, skill, open: true);
        spawnedEffect.Object.Show();
        return true;
    }
}
