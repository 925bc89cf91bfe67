namespace Game.Tests;

/// <summary>A fighter that plays one attack on request and deals its damage.</summary>
public sealed class Striker : RoleBase
{
    protected override void OnCreated()
    {
        curTransform = Transform;
        animator = GetInChildren<Animator>(true)!;
        spawnParentTF = CreateEffectParent(Transform);
    }

    protected override void Update() => animaInfo = animator.State();

    public override AttackParam? AnimaPoint2AttackParam(AnimaPoint animaPoint, RoleBase target)
        => new() { damage = animaPoint.AttackArgument, hurtType = animaPoint.hurtType };
}
