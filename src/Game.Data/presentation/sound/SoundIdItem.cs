namespace Game.Data;

/// <summary>What a hero says.</summary>
public sealed class SoundIdItem
{
    /// <summary>The hero's item id.</summary>
    public int soundId;
    public SoundClip[] audios = [];

    /// <summary>Says one of the lines.</summary>
    public void PlayAudio()
    {
        if (audios.Length > 0) SoundManager.self.SetPlaySpeakAcOneShot(audios[Dice.Int(0, audios.Length)]);
    }
}
