namespace Game.Data;

/// <summary>The voice lines of a hero.</summary>
public sealed class SoundIdItem
{
    /// <summary>The hero's item id.</summary>
    public int soundId;
    public SoundClip[] audios = [];

    /// <summary>Plays one of the lines at random.</summary>
    public void PlayAudio()
    {
        if (audios.Length > 0) SoundManager.self.SetPlaySpeakAcOneShot(audios[Dice.Int(0, audios.Length)]);
    }
}
