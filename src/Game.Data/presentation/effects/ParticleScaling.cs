namespace Game.Data;

/// <summary>Makes particles and trails larger or smaller.</summary>
public static class ParticleScaling
{
    public static void ScaleParticleSystems(float scaleFactor, Transform trans)
    {
        foreach (var effect in trans.Object.GetAllInChildren<Effect>(true)) Scale(effect, effect, scaleFactor);
    }

    public static void ScaleTrailRenderers(float scaleFactor, Transform trans)
    {
        foreach (var trail in trans.Object.GetAllInChildren<TrailRenderer>(true)) Scale(trail, trail, scaleFactor);
    }

    /// <summary>Sets the size of a part of an effect to a multiple of that of another one.</summary>
    internal static void Scale(Renderer part, Renderer template, float factor)
    {
        switch (part, template)
        {
            case (Effect effect, Effect source):
                effect.startSpeed = source.startSpeed.Times(factor);
                effect.startSize = source.startSize.Times(factor);
                effect.gravity = source.gravity.Times(factor);
                break;
            case (TrailRenderer trail, TrailRenderer source):
                trail.startWidth = source.startWidth * factor;
                trail.endWidth = source.endWidth * factor;
                break;
        }
    }
}
