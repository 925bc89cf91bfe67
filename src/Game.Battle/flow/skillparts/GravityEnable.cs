namespace Game.Battle;

/// <summary>Lets the fighter fall lighter or harder while it is shown.</summary>
public sealed class GravityEnable : Component
{
    public float gravityValue = 1;

    private RoleBase? roleSelf;

    protected override void OnCreated() => roleSelf = GetInParents<RoleBase>(true);
    protected override void OnEnabled() => SetGravity(gravityValue);
    protected override void OnDisabled() => SetGravity(1);

    private void SetGravity(float factor)
    {
        if (roleSelf != null) roleSelf.curGravity = roleSelf.gravity * factor;
    }
}
