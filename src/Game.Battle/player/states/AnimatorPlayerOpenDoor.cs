namespace Game.Battle;

public sealed class AnimatorPlayerOpenDoor : PlayerBehaviour
{
    protected override PlayerStateType OwnState => PlayerStateType.OpenDoor;

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (state.NormalisedTime < 1) return;
        EnterState(PlayerStateType.Move);
        target.SetAnimationSpeed(1);
        Send(new StartOrgan(new OrganStepInfo { step = OrganStep.PlayerEnd }));
    }
}
