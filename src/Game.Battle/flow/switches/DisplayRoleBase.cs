namespace Game.Battle;

/// <summary>Hides the fighter's body while this part is shown.</summary>
public sealed class DisplayRoleBase : Component
{
    private RoleBase? role;

    protected override void OnCreated()
    {
        role = GetInParents<RoleBase>(true);
        if (role == null) DravoLog.Error("role is null");
    }

    protected override void OnEnabled() => role?.SetBody(false);
    protected override void OnDisabled() => role?.SetBody(true);
}
