namespace Game;

/// <summary>All that a second window of the game shows: why it doesn't open.</summary>
[OnScreen]
public sealed class AlreadyOpen : Component
{
    protected override void OnCreated() => Text.Translate = Language.Of;

    public void OnClose() => World.Quit();
}
