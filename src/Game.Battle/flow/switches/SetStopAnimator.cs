namespace Game.Battle;

/// <summary>Everybody on the other side stands still as long as it is shown.</summary>
public sealed class SetStopAnimator : Component
{
    protected override void OnEnabled() => Stop(true);
    protected override void OnDisabled() => Stop(false);

    private void Stop(bool isStop)
    {
        if (GetInParents<RoleBase>(true) is { } fighter) GameControl.Instance?.SetStopAnimator(fighter, isStop);
    }
}
