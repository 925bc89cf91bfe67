namespace Engine;

/// <summary>The ears of the game: sounds placed in the world are heard from here. The last one shown counts.</summary>
public sealed class SoundListener : Component
{
    protected internal override void Join() => Sounds.Listeners.Add(this);
    protected internal override void Leave() => Sounds.Listeners.Remove(this);
}
