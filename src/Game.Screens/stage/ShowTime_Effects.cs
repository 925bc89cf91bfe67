namespace Game.Screens;

/// <summary>Effects and voice clips for one moment of an animation. Times are shares of the clip's length.</summary>
public sealed class ShowTime_Effects
{
    public float showTime;
    public SceneObject[] effects = [];
    public float playSoundTime;
    public SoundClip[] sounds = [];
}
