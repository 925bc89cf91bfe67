using System.Numerics;

namespace Game.Battle;

/// <summary>The hero leaps and cuts the crab boss, at the end of its first stage.</summary>
public sealed class AnimatorPlayerJumpForSlash : PlayerBehaviour
{
    protected override PlayerStateType OwnState => PlayerStateType.JumpForSlash;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        target.ChangeRotation(isRight: true);
        target.Transform.Forward = Vector3.UnitX;
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (state.NormalisedTime < 1) return;
        target.CtlPlayer = true;
        EnterState(PlayerStateType.Move);
        target.ChangeRotation(isRight: true);
    }

    protected override void Exit(Animator animator, in StateInfo state) => FaceAlongLane();
}
