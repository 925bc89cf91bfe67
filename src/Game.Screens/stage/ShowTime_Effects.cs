namespace Game.Screens;

/// <summary>Effects and voice clips of one moment of a move, in shares of the clip's length.</summary>
public sealed class ShowTime_Effects
{
    public float showTime;
    public SceneObject[] effects = [];
    public float playSoundTime;
    public SoundClip[] sounds = [];
}
