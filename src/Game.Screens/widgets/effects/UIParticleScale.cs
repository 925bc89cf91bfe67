namespace Game.Screens;

/// <summary>Fits the effects below it to the shape of the window in which they first appear.</summary>
public sealed class UIParticleScale : Component
{
    protected override void OnStarted()
    {
        var factor = Display.Aspect / Display.DesignAspect;
        ParticleScaling.ScaleParticleSystems(factor, Transform);
        ParticleScaling.ScaleTrailRenderers(factor, Transform);
        // Restarts the effects with their new values.
        Object.Replay();
    }
}
