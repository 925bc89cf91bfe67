namespace Game.Data;

/// <summary>Events and sounds for putting an item into a slot or taking it out.</summary>
internal static class GearNews
{
    /// <summary>A listener that throws doesn't interrupt the operation that the event belongs to.</summary>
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
