using System.Numerics;

namespace Game.Battle;

/// <summary>A helper whom a card summons for one attack.</summary>
public sealed class CardRole : RoleBase
{
    private const float MaxHeightDifference = 2.5f;
    private const float AlwaysHitDistance = 0.5f;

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
    private Dictionary<AnimaPoint, float>? authoredArguments;
    private Vector3 moveForce;

    public Player? parentRole { get; private set; }
    public override RoleBase Master => parentRole ?? base.Master;

    public void Init(Player parent, float addDamage)
    {
        parentRole = parent;
        // Starts from the authored values, or a pooled helper would get stronger with every call.
        authoredArguments ??= Object.GetAllInChildren<DistanceAttack>(true).Select(static part => part.damagePoint)
            .Concat(Object.GetAllInChildren<ColliderAttack>(true).Select(static part => part.damagePoint))
            .ToDictionary(static hit => hit, static hit => hit.AttackArgument);
        foreach (var (hit, argument) in authoredArguments)
        {
            hit.AttackArgument = argument * (1 + addDamage);
            hit.isElement = nature != ElementTypeShow.无;
            hit.elementType = nature;
        }
    }

    public override void AddForce(Vector3 force) => moveForce = force;
    public override void ConstSpeedMove() => Transform.Position += moveForce * Time.Step;

    protected override void OnCreated()
    {
        curTransform = Transform;
        animator = GetInChildren<Animator>(true)!;
        roleBaseType = RoleBaseType.CardRole;
        spawnParentTF = CreateEffectParent(Transform);
    }

    protected override void OnEnabled()
    {
        curSkillStepI = 0;
        hideTm = Time.Now + life;
        moveForce = default;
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
        var progress = animaInfo.NormalisedTime;
        animator.speed = speed?.Evaluate(progress) ?? 1;
        foreach (var step in skillSteps.AsSpan(0, curSkillStepI))
        {
            if (step.isAutoHide && step.HideWithAnim <= progress) step.skillStepTF.Object.Hide();
        }
        if (curSkillStepI < skillSteps.Length && progress >= skillSteps[curSkillStepI].StartWithAnim)
        {
            var dueStep = skillSteps[curSkillStepI];
            curSkillStepI++;
            dueStep.skillStepTF.Object.Show();
        }
        if (IsDone(progress)) Object.Hide();
    }

    /// <summary>An attack with steps is done when all of them are over, any other one at the end of its animation.</summary>
    private bool IsDone(float progress)
    {
        var isInLastStep = skillSteps.Length > 0 && curSkillStepI == skillSteps.Length;
        if (!isInLastStep) return progress >= 1;
        return progress >= skillSteps[^1].HideWithAnim && !Array.Exists(skillSteps, static step => step.skillStepTF.Object.ActiveSelf);
    }

    public override bool CheckAttackTarget(RoleBase roleBase, float damageR, bool isAttackRound)
    {
        var offset = roleBase.Transform.Position - Transform.Position;
        var distance = MathF.Abs(offset.Z);
        var isWithinReach = distance < damageR;
        if (!isWithinReach || MathF.Abs(offset.Y) >= MaxHeightDifference) return false;
        return distance < AlwaysHitDistance || isAttackRound || Vector3.Dot(Transform.Forward, offset) > 0;
    }
}
