namespace Game.Battle;

/// <summary>Lets the fighter fall, or float.</summary>
public sealed class SetGravity : Component
{
    public bool isGravity;

    protected override void OnEnabled()
    {
        if (GetInParents<RoleBase>(true) is { } fighter) fighter.IsGravity = isGravity;
    }
}
