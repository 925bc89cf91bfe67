namespace Game.Battle;

/// <summary>Moves a part back and forth while it is shown: something that breathes, floats or hangs.</summary>
public sealed class SwayingPart : Component
{
    /// <summary>Seconds for one way there and back.</summary>
    public float period = 4;

    private LevelPart? part;

    protected override void OnEnabled() => part ??= Get<LevelPart>();

    /// <summary>The movement depends on the position, so that neighbouring parts form a wave.</summary>
    protected override void Update()
    {
        if (part != null) part.Phase = 0.5f - 0.5f * MathF.Cos(MathF.Tau * (Time.Now / period - Transform.Position.Z * 0.05f));
    }
}
