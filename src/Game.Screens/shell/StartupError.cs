namespace Game.Screens;

/// <summary>Shown instead of the game when it can't start, because it is already running or its files are damaged.</summary>
[RequiresRect]
public sealed class StartupError : Component
{
    protected override void OnCreated() => Text.Translate = Language.Of;

    public void OnClose() => World.Quit();
}
