namespace Game.Battle;

/// <summary>Sends the hero whose skill it is into an action, or else the user's.</summary>
public sealed class SetPlayerAnim : Component
{
    public PlayerStateType stateType;

    protected override void OnEnabled() => SkillHero.Of(this)?.SetAnimation(stateType);
}
