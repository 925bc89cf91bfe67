namespace Game.Screens;

/// <summary>A text that names a game mode.</summary>
public sealed class ModeTitle : Component
{
    public GameMode mode;

    protected override void OnCreated() => Get<Text>()!.text = ModeRules.Of(mode).Name;
}
