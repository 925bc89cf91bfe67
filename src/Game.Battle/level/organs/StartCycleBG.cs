namespace Game.Battle;

/// <summary>Sets the ground in motion.</summary>
public sealed class StartCycleBG : Component
{
    public void StartCycle() => UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.StartCycleBG));
}
