namespace Game.Battle;

/// <summary>Goes to and fro between rest and done as long as it is seen: what breathes, floats or hangs is never quite still.</summary>
public sealed class SwayingPart : Component
{
    /// <summary>Seconds there and back.</summary>
    public float period = 4;

    private LevelPart? part;

    protected override void OnEnabled() => part ??= Get<LevelPart>();

    /// <summary>Neighbours follow each other like a wave.</summary>
    protected override void Update()
    {
        if (part != null) part.Phase = 0.5f - 0.5f * MathF.Cos(MathF.Tau * (Time.Now / period - Transform.Position.Z * 0.05f));
    }
}
