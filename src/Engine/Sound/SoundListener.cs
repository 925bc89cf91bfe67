namespace Engine;

/// <summary>The point from which sounds in the world are heard. Of several, the one shown last counts.</summary>
public sealed class SoundListener : Component
{
    protected internal override void JoinEngine() => Sounds.Listeners.Add(this);
    protected internal override void LeaveEngine() => Sounds.Listeners.Remove(this);
}
