namespace Game.Battle;

/// <summary>A door that closes when shown, then sinks so that it doesn't cover the fight, and rises again when the hero comes near.</summary>
public sealed class ClosingDoor : Component
{
    /// <summary>Seconds until the door sinks, and how much of it remains visible.</summary>
    public float closedSeconds = 0.7f;
    public float sunkPhase = 0.12f;
    /// <summary>Distance of the hero at which the door rises again.</summary>
    public float near = 0.9f;
    public SoundClip? closeAC;

    private LevelPart? part;
    private float sinkTime;

    private bool IsHeroNear => GameControl.Instance?.curPlayer is { } hero && MathF.Abs(hero.Transform.Position.Z - Transform.Position.Z) < near;

    protected override void OnEnabled()
    {
        part ??= Get<LevelPart>();
        if (part != null) part.Phase = 0;
        sinkTime = Time.Now + closedSeconds;
        // No sound while the level is being built.
        if (GameControl.Instance?.curPlayer != null) SoundManager.self?.SetEffectAC(closeAC);
    }

    protected override void Update()
    {
        if (part == null) return;
        if (Time.Now < sinkTime || IsHeroNear) part.Advance(part.Seconds);
        else if (part.Phase > sunkPhase) part.Advance(part.Seconds * 2, isBackward: true);
    }
}
