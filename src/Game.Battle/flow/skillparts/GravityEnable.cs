namespace Game.Battle;

/// <summary>Changes the fighter's gravity while this part is shown.</summary>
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
