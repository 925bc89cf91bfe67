namespace Game.Battle;

/// <summary>Freezes all opponents while this part is shown.</summary>
public sealed class SetStopAnimator : Component
{
    protected override void OnEnabled() => SetOpponentsStopped(true);
    protected override void OnDisabled() => SetOpponentsStopped(false);

    private void SetOpponentsStopped(bool isStop)
    {
        if (GetInParents<RoleBase>(true) is { } fighter) GameControl.Instance?.SetStopAnimator(fighter, isStop);
    }
}
