namespace Game.Battle;

/// <summary>Freezes all opponents while this part is shown.</summary>
public sealed class SetStopAnimator : Component
{
    protected override void OnEnabled() => Stop(true);
    protected override void OnDisabled() => Stop(false);

    private void Stop(bool isStop)
    {
        if (GetInParents<RoleBase>(true) is { } fighter) GameControl.Instance?.SetStopAnimator(fighter, isStop);
    }
}
