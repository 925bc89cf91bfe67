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

    /// <summary>Gives a part of an effect so many times the size that another one has.</summary>
    internal static void Scale(Renderer part, Renderer model, float factor)
    {
        switch (part, model)
        {
            case (Effect effect, Effect from):
                effect.startSpeed = Scaled(effect.startSpeed, from.startSpeed, factor);
                effect.startSize = Scaled(effect.startSize, from.startSize, factor);
                effect.gravity = Scaled(effect.gravity, from.gravity, factor);
                break;
            case (TrailRenderer trail, TrailRenderer from):
                trail.startWidth = from.startWidth * factor;
                trail.endWidth = from.endWidth * factor;
                break;
        }
    }

    /// <summary>A copy shares its values with the template until the first change.</summary>
    private static Varying Scaled(Varying own, Varying from, float factor)
    {
        if (own == from)
        {
            own = new Varying
            {
                mode = from.mode,
                constant = from.constant,
                constantMin = from.constantMin,
                curve = from.curve,
                curveMin = from.curveMin,
            };
        }
        own.multiplier = from.multiplier * factor;
        return own;
    }
}
