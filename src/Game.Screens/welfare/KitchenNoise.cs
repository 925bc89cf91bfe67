namespace Game.Screens;

/// <summary>The kitchen behind the counter is heard while its tab is seen.</summary>
public sealed class KitchenNoise : Component
{
    protected override void OnEnabled() => SoundManager.self.SetPlayloopAC(Sounds.Clip("meal.kitchen"));

    protected override void OnDisabled() => SoundManager.self.SetLoopAudioStop();
}
