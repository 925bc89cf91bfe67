namespace Game.Screens;

/// <summary>Lets the effect on its object run on while the game's time stands still.</summary>
public sealed class ParticleIgnoreTimeScale : Component
{
    protected override void OnStarted()
    {
        foreach (var effect in Object.GetAllInChildren<Effect>(withHidden: true)) effect.unscaled = true;
    }
}
