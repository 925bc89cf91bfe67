namespace Game.Battle;

/// <summary>Nothing to do: the debuff begins and ends it.</summary>
public sealed class AnimatorPlayerStun : PlayerBehaviour
{
    protected override PlayerStateType Own => PlayerStateType.Stun;
}
