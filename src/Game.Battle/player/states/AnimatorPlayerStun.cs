namespace Game.Battle;

/// <summary>The debuff begins and ends it.</summary>
public sealed class AnimatorPlayerStun : PlayerBehaviour
{
    protected override PlayerStateType Own => PlayerStateType.Stun;

    /// <summary>A second jump hangs in the air for a moment, and he would hang there with it.</summary>
    protected override void Enter(Animator animator, in StateInfo state) => target.IsGravity = true;
}
