namespace Game.Battle;

/// <summary>Starts the movement of looping scenery.</summary>
public sealed class StartCycleBG : Component
{
    public void StartCycle() => UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.StartCycleBG));
}
