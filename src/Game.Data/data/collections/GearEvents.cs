namespace Game.Data;

/// <summary>Events and sounds for putting an item into a slot or taking it out.</summary>
internal static class GearEvents
{
    /// <summary>A listener that throws doesn't interrupt the operation that the event belongs to.</summary>
    public static void Raise(UGameEvent gameEvent) => UGameEventDispatcher.DispatchSafely(gameEvent);

    public static void PlayEquipSound()
    {
        if (!SoundManager.self.Exists()) return;
        SoundManager.self.SetEffectACStop();
        SoundManager.self.SetEffectAC(SoundManager.self.equipCard);
    }

    public static void PlayUnequipSound()
    {
        if (SoundManager.self.Exists()) SoundManager.self.SetEffectAC(SoundManager.self.unEquipCard);
    }
}
