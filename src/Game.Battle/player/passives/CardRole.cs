using System.Numerics;

namespace Game.Battle;

/// <summary>A helper whom a card summons for one attack.</summary>
public sealed class CardRole : RoleBase
{
    private const float ReachUp = 2.5f;
    private const float AlwaysHit = 0.5f;

    /// <summary>Maximum seconds that the helper stays.</summary>
    public float life = 5;
    /// <summary>The animation of the attack, and its speed over time.</summary>
    public string attack = "";
    public Curve? speed;
    public NormalSkill.Step[] skillSteps = [];
    /// <summary>Element of the helper's hits.</summary>
    public ElementTypeShow nature;

    private float hideTm;
    private int curSkillStepI;
    private Dictionary<AnimaPoint, float>? authored;
    private Vector3 push;

    public Player? parentRole { get; private set; }
    public override RoleBase Master => parentRole ?? base.Master;

    public void Init(Player parent, float addDamage)
    {
        parentRole = parent;
        // Starts from the authored values, or a pooled helper would get stronger with every call.
        authored ??= Object.GetAllInChildren<DistanceAttack>(true).Select(static part => part.damagePoint)
            .Concat(Object.GetAllInChildren<ColliderAttack>(true).Select(static part => part.damagePoint))
            .ToDictionary(static hit => hit, static hit => hit.AttackArgument);
        foreach (var (hit, argument) in authored)
        {
            hit.AttackArgument = argument * (1 + addDamage);
            hit.isElement = nature != ElementTypeShow.无;
            hit.elementType = nature;
        }
    }

    public override void AddForce(Vector3 dir) => push = dir;
    public override void ConstSpeedMove() => Transform.Position += push * Time.Step;

    protected override void OnCreated()
    {
        curTransform = Transform;
        animator = GetInChildren<Animator>(true)!;
        roleBaseType = RoleBaseType.CardRole;
        spawnParentTF = MakeSpawnParent(Transform);
    }

    protected override void OnEnabled()
    {
        curSkillStepI = 0;
        hideTm = Time.Now + life;
        push = default;
        if (attack != "") animator.Play(attack);
    }

    protected override void OnDisabled() => Array.ForEach(skillSteps, static step => step.skillStepTF.Object.Hide());

    protected override void Update()
    {
        animaInfo = animator.State();
        if (Time.Now >= hideTm)
        {
            Object.Hide();
            return;
        }
        if (attack != "" && !animaInfo.IsName(attack)) return;
        var now = animaInfo.NormalisedTime;
        animator.speed = speed?.Evaluate(now) ?? 1;
        foreach (var step in skillSteps.AsSpan(0, curSkillStepI))
        {
            if (step.isAutoHide && step.HideWithAnim <= now) step.skillStepTF.Object.Hide();
        }
        if (curSkillStepI < skillSteps.Length && now >= skillSteps[curSkillStepI].StartWithAnim) skillSteps[curSkillStepI++].skillStepTF.Object.Show();
        var isLast = skillSteps.Length > 0 && curSkillStepI == skillSteps.Length;
        var isDone = isLast ? now >= skillSteps[^1].HideWithAnim && !Array.Exists(skillSteps, static step => step.skillStepTF.Object.ActiveSelf) : now >= 1;
        if (isDone) Object.Hide();
    }

    public override bool CheckAttackTarget(RoleBase roleBase, float damageR, bool isAttackRound)
    {
        var to = roleBase.Transform.Position - Transform.Position;
        var distance = MathF.Abs(to.Z);
        if (MathF.Abs(to.Y) >= ReachUp || !(distance < damageR)) return false;
        return distance < AlwaysHit || isAttackRound || Vector3.Dot(Transform.Forward, to) > 0;
    }
}
