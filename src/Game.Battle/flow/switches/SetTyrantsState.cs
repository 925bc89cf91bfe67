namespace Game.Battle;

/// <summary>Gives the fighter super armour while this part is shown.</summary>
public sealed class SetTyrantsState : Component
{
    public TyrantsState tyrantsState;

    protected override void OnEnabled() => GetInParents<RoleBase>(true)?.SetTyrantsState(tyrantsState);
    protected override void OnDisabled() => GetInParents<RoleBase>(true)?.SetTyrantsState(TyrantsState.无霸体);
}
