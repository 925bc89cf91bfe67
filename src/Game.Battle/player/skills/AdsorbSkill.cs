using System.Numerics;

namespace Game.Battle;

/// <summary>Carries along everyone it touches, and throws them at its end.</summary>
public sealed class AdsorbSkill : Component, ISkillCtl
{
    /// <summary>Also reads <see cref="endAnimaEnd"/> as seconds.</summary>
    public bool beTimeOnTime;
    public float endAnimaEnd;
    public float maxAdsorptionForceY = 15;
    public float minAdsorptionForceY = 10;
    public float maxAdsorptionForceZ = 20;
    public float minAdsorptionForceZ = 10;

    private readonly List<RoleBase> adsorbRoleList = [];
    private Player? roleSelf;
    private NormalSkill? skill;
    private float curTime;

    public void Init(NormalSkill? skill, bool open) => this.skill = skill;

    public void Interrupt()
    {
        Release();
        Object.Hide();
    }

    protected override void OnCreated() => roleSelf = GetInParents<Player>(true);

    protected override void OnEnabled()
    {
        curTime = 0;
        skill?.Register(this);
    }

    /// <summary>However the attack ends, nobody may remain on a hidden object.</summary>
    protected override void OnDisabled()
    {
        Release();
        skill?.Unregister(this);
        skill = null;
    }

    protected override void Update()
    {
        curTime += Time.Step;
        var isTimeOver = beTimeOnTime && curTime >= endAnimaEnd;
        var isAnimationOver = roleSelf != null && endAnimaEnd <= roleSelf.animaInfo.NormalisedTime;
        if (isTimeOver || isAnimationOver) Interrupt();
    }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (roleSelf == null || other == roleSelf.Object || other.GetInParents<RoleBase>(true) is not { } role || role == roleSelf) return;
        if (adsorbRoleList.Contains(role) || !role.GetIsCanBeAdsorption() || role.roleBaseType == RoleBaseType.AidPlayer) return;
        if (role.roleBaseType == RoleBaseType.Player && DataManager.Instance.gameMode != GameMode.PVP) return;
        var caughtState = role is Player ? (int)PlayerStateType.Adsorption : (int)Enemy.StateType.Adsorption;
        role.SetTriggerAdsorption(isStart: true, default, caughtState);
        adsorbRoleList.Add(role);
        role.Transform.SetParent(Transform);
        role.Transform.LocalPosition = Vector3.Zero;
    }

    private void Release()
    {
        if (roleSelf == null) return;
        foreach (var role in adsorbRoleList.ToArray())
        {
            if (!role.Exists()) continue;
            var force = Vector3.Normalize(roleSelf.Transform.Forward) * Dice.Float(minAdsorptionForceZ, maxAdsorptionForceZ)
                + Vector3.UnitY * Dice.Float(minAdsorptionForceY, maxAdsorptionForceY);
            role.SetTriggerAdsorption(isStart: false, force, stateType: 0);
        }
        adsorbRoleList.Clear();
    }
}
