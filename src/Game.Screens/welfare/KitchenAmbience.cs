namespace Game.Screens;

/// <summary>Plays the noise of the kitchen while its tab is visible.</summary>
public sealed class KitchenAmbience : Component
{
    protected override void OnEnabled() => SoundManager.self.SetPlayloopAC(Sounds.Clip("meal.kitchen"));

    protected override void OnDisabled() => SoundManager.self.SetLoopAudioStop();
}
