namespace Game.Battle;

/// <summary>Changes the state of the hero whose skill this is, or else of the player's hero.</summary>
public sealed class SetPlayerAnim : Component
{
    public PlayerStateType stateType;

    protected override void OnEnabled() => SkillHero.Of(this)?.SetAnimation(stateType);
}
