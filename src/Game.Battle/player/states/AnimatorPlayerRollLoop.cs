namespace Game.Battle;

/// <summary>The hero rolls along the path of a spring.</summary>
public sealed class AnimatorPlayerRollLoop : PlayerBehaviour
{
    protected override PlayerStateType Own => PlayerStateType.RollLoop;

    protected override void Run(Animator animator, in StateInfo state)
    {
        if (target.pathTF == null) Go(PlayerStateType.Move);
    }
}
