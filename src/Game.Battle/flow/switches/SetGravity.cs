namespace Game.Battle;

/// <summary>Switches the fighter's gravity on or off.</summary>
public sealed class SetGravity : Component
{
    public bool isGravity;

    protected override void OnEnabled()
    {
        if (GetInParents<RoleBase>(true) is { } fighter) fighter.IsGravity = isGravity;
    }
}
