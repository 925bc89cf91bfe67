namespace Game;

/// <summary>Makes the particles and trails below a root larger or smaller than they are.</summary>
public static class ParticleScaling
{
    public static void ScaleParticleSystems(float scaleFactor, Transform trans)
    {
        foreach (var effect in trans.Object.GetAllInChildren<Effect>(true))
        {
            effect.startSpeed = Scaled(effect.startSpeed, scaleFactor);
            effect.startSize = Scaled(effect.startSize, scaleFactor);
            effect.gravity = Scaled(effect.gravity, scaleFactor);
        }
    }

    public static void ScaleTrailRenderers(float scaleFactor, Transform trans)
    {
        foreach (var trail in trans.Object.GetAllInChildren<TrailRenderer>(true))
        {
            trail.startWidth *= scaleFactor;
            trail.endWidth *= scaleFactor;
        }
    }

    /// <summary>A new one: copies share theirs with the template.</summary>
    private static Varying Scaled(Varying value, float factor) => new()
    {
        mode = value.mode,
        constant = value.constant,
        constantMin = value.constantMin,
        curve = value.curve,
        curveMin = value.curveMin,
        multiplier = value.multiplier * factor,
    };
}
