namespace Game.Battle;

/// <summary>The hero is stunned. The debuff starts and ends this state.</summary>
public sealed class AnimatorPlayerStun : PlayerBehaviour
{
    protected override PlayerStateType OwnState => PlayerStateType.Stun;

    /// <summary>A second jump switches gravity off for a moment: without this, the hero would stay in the air.</summary>
    protected override void Enter(Animator animator, in StateInfo state) => target.IsGravity = true;
}
