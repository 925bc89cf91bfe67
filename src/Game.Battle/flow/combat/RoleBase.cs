using System.Numerics;

namespace Game.Battle;

/// <summary>
/// Base of all fighters: heroes, monsters, the legs of bosses, breakable walls. Skills,
/// hitboxes and brains act on any fighter through it without knowing its class.
/// </summary>
public abstract partial class RoleBase : Component
{
    /// <summary>Shown where a debuff explodes.</summary>
    public const string BaoPoEffect = "BaoPoEffect";

    public enum Camp
    {
        无 = 0, 石头 = 1, 剪刀 = 2, 布 = 3,
    }

    public RoleBaseType roleBaseType;
    /// <summary>The combo, hit by hit.</summary>
    public NormalSkill[] attacks = [];
    public CommonSkill[] skills = [];
    public float gravity = 30;
    /// <summary>Parts that are shown and hidden together: the body and all that belongs to it.</summary>
    public SceneObject[] bodyObjs = [];
    public Transform? shadowTf;
    public SceneObject? adsorptionEffect;
    /// <summary>How much a juggled fighter can take before he drops out of the juggle.</summary>
    public float maxFloatingValue = 10;
    public BuffEffectInfo[] buffEffectInfos = [];
    public SceneObject[] hurtEffectPoints = [];
    public SkinAbout[] skinAbout = [];
    public Camp camp;

    public Transform curTransform { get; protected set; } = null!;
    public WalkController? moveControl { get; protected set; }
    public Animator animator { get; protected set; } = null!;
    /// <summary>Animation state of the first layer at the start of the frame, used by all checks of the frame.</summary>
    public StateInfo animaInfo { get; protected set; }
    /// <summary>Parent of the effects attached to the fighter: debuffs, hurt effects, skill effects.</summary>
    public Transform spawnParentTF { get; protected set; } = null!;
    public Transform? parentTF { get; protected set; }
    public Vector3 characterControllerCenter { get; protected set; }
    public float characterControllerRadius { get; protected set; }
    public float characterControllerHeight { get; protected set; }

    public float curGravity;
    public float HP;
    public float curHp;
    public int level = -1;
    public int buffLevel;
    public GroundBoard? curGroundBoard;
    public int CurSkill = -1;
    public HurtType CurHurtType;
    public TyrantsState tyrantsState;
    public SkillStep curSkillStep;
    public float curFloatingValue;
    public bool isInvincibleInQTE;

    public BlackHole? blackHole;
    public float holeRadius;
    public float attractRadius;
    public bool isUniformSpeed;
    public float attractSpeedRate;
    public Vector3 adsorptionPoint;
    public bool isAdsorptionState;
    public bool isShowAdsorptionEffect;

    public float attackVal;
    public float lifeVal;
    public float defenseVal;
    public float reduceCDVal;
    public float dodgeRate;
    public float critRate;
    public float critVal;
    public float magicVal;
    public Dictionary<AttrEnum, float> attrDic = [];

    protected bool isGravity = true;
    protected bool isGround;
    protected int curAttack;

    public virtual bool IsGravity { get => isGravity; set => isGravity = value; }
    public bool IsGround { get => isGround; set => isGround = value; }
    public int CurAttack { get => curAttack; set => curAttack = value; }

    /// <summary>Whether the fighter faces right. Its rotation is always exactly 0 or 180 degrees.</summary>
    public bool IsLookRight => Transform.Angles.LengthSquared() < 1e-10f;

    /// <summary>The fighter whose attacks these are: a summoned helper strikes on behalf of its owner.</summary>
    public virtual RoleBase Master => this;

    /// <summary>Whether another fighter at the same position may push this one aside.</summary>
    public virtual bool CanBePushedAside => false;

    /// <summary>Damage of one hit against a target with this defense.</summary>
    public virtual float GetDamage(float attackFactor, float extraDamage, float defense) => 0;
    public virtual bool GetDamageIsCritical() => false;
    /// <summary>Whether the playing animation belongs to the fighter's current state.</summary>
    public virtual bool isNameWithCurStateStype() => true;
    /// <summary>The animation of a skill's current part; null while none is used.</summary>
    protected string? SkillAnimationName(int skillIndex) => curSkillStep switch
    {
        SkillStep.Pre => NumberedNames.Get("SkillPre", skillIndex),
        SkillStep.Mid => NumberedNames.Get("Skill", skillIndex),
        SkillStep.End => NumberedNames.Get("SkillEnd", skillIndex),
        _ => null,
    };
    public virtual void AddForce(Vector3 force) { }
    public virtual void ReceiveAttack(RoleBase? attacker, AttackParam? attackParam) { }
    /// <summary>Turns an authored hit into the attack parameters for one target.</summary>
    public virtual AttackParam? AnimaPoint2AttackParam(AnimaPoint animaPoint, RoleBase target) => null;
    public virtual void DoForceMove() { }
    public virtual void ConstSpeedMove() { }
    public virtual void SetColor(Color color) { }
    /// <summary>Pauses the animation for this time, or resumes it.</summary>
    public virtual void SetInterrupt(float seconds, bool isStart) { }
    public virtual void AddGas(float addValue) { }
    public virtual void AddSkillEffect(SceneObject effect) { }
    public virtual void SetAdsorption(bool isStart, Vector3 target, bool isShowEffect) { }
    public virtual void SetTriggerAdsorption(bool isStart, Vector3 force, int stateType) { }
    public virtual bool GetIsCanBeAdsorption() => false;
    public virtual bool GetCanBeHurt(bool hurtFloating) => false;
    public virtual void SetAttract(BlackHole? blackHole, bool attract, float holeR, float attractR, bool isUniformSpeed) { }

    /// <summary>Changes or sets the life. Only gains are capped; subclasses handle death.</summary>
    public virtual void ChangeCurHp(float changeVal, bool isAssign)
    {
        curHp = isAssign ? changeVal : curHp + changeVal;
        if (changeVal > 0) curHp = Math.Min(curHp, HP);
    }

    /// <summary>Ends all attacks that run.</summary>
    public virtual void SkillReduction()
    {
        foreach (var attack in attacks) CancelAttack(attack);
        foreach (var slot in skills) CancelAttack(slot);
    }

    public virtual void Rotate(Vector3 forward) => Rotate(EulerAngles.RotationToward(forward, Vector3.UnitY));

    /// <summary>The sparks of a hit don't rotate with the fighter, who often turns to his attacker just after it.</summary>
    public virtual void Rotate(Quaternion rotation)
    {
        if (Transform.Rotation == rotation) return;
        var hurtEffects = spawnParentTF.Exists() ? spawnParentTF.Object.GetAllInChildren<HurtEffectCount>() : [];
        hurtEffects.RemoveAll(static effect => !effect.IsCounted);
        foreach (var effect in hurtEffects) effect.Transform.SetParent(null);
        Transform.Rotation = rotation;
        foreach (var effect in hurtEffects) effect.Transform.SetParent(spawnParentTF);
    }

    public void SetCharacterController(bool isEnable)
    {
        if (moveControl != null) moveControl.Enabled = isEnable;
    }

    public void PushAside(float distance) => moveControl?.Move(new Vector3(0, 0, distance));

    public void SetTyrantsState(TyrantsState state) => tyrantsState = state;

    /// <summary>Passes the fighter's debuff level to all his attacks, including hidden ones.</summary>
    public void InitNormalSkillBuffLevel()
    {
        foreach (var skill in Object.GetAllInChildren<NormalSkill>(true)) skill.buffLevel = buffLevel;
    }

    protected void MeasureBody(WalkController body)
    {
        var scale = Transform.LocalScale.X;
        characterControllerCenter = body.center * scale;
        characterControllerHeight = body.height * scale;
        characterControllerRadius = body.radius * scale;
    }

    /// <summary>Creates the parent for effects attached to the fighter. Subclasses call it on creation.</summary>
    protected Transform CreateEffectParent(Transform parent) => new SceneObject("SpawnParentTF", parent).Transform;

    internal static void CancelAttack(NormalSkill? attack)
    {
        if (attack is not { Object.ActiveSelf: true }) return;
        attack.InterruptSkill();
        attack.Object.Hide();
    }

    /// <summary>Interrupts all parts of a skill if one of them is running.</summary>
    protected static void CancelAttack(CommonSkill slot)
    {
        if (!slot.IsShown) return;
        foreach (var part in slot.Parts)
        {
            part.InterruptSkill();
            part.Object.Hide();
        }
    }
}
