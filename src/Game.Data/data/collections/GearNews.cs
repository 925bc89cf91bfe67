namespace Game.Data;

/// <summary>What is seen and heard when something is put into a slot or taken out of it.</summary>
internal static class GearNews
{
    /// <summary>Cards are fed and fused: whoever fails to hear of it doesn't stop that.</summary>
    public static void Tell(UGameEvent news) => UGameEventDispatcher.TellAll(news);

    public static void PlayPutIn()
    {
        if (!SoundManager.self.Exists()) return;
        SoundManager.self.SetEffectACStop();
        SoundManager.self.SetEffectAC(SoundManager.self.equipCard);
    }

    public static void PlayTakenOut()
    {
        if (SoundManager.self.Exists()) SoundManager.self.SetEffectAC(SoundManager.self.unEquipCard);
    }
}
