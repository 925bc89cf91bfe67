namespace Game.Battle;

/// <summary>The hero rolls along the path of a spring.</summary>
public sealed class AnimatorPlayerRollLoop : PlayerBehaviour
{
    protected override PlayerStateType OwnState => PlayerStateType.RollLoop;

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (target.pathTF == null) EnterState(PlayerStateType.Move);
    }
}
