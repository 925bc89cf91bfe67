namespace Game.Screens;

/// <summary>All that a window shows in which the game can't open, a second one above all: why it doesn't.</summary>
[OnScreen]
public sealed class AlreadyOpen : Component
{
    protected override void OnCreated() => Text.Translate = Language.Of;

    public void OnClose() => World.Quit();
}
