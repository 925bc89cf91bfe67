namespace Game.Battle;

public sealed class AnimatorPlayerOpenDoor : PlayerBehaviour
{
    protected override PlayerStateType Own => PlayerStateType.OpenDoor;

    protected override void Run(Animator animator, in StateInfo state)
    {
        if (state.NormalisedTime < 1) return;
        Go(PlayerStateType.Move);
        target.SetPace(1);
        Send(new StartOrgan(new OrganStepInfo { step = OrganStep.PlayerEnd }));
    }
}
