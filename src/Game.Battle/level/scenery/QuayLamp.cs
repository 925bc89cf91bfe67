namespace Game.Battle;

/// <summary>A lamp beside the road. It bursts when the running fire comes by.</summary>
public sealed class QuayLamp : Component
{
    private const float BurstSeconds = 0.3f;

    private LevelPart? part;

    public bool IsBurning { get; set; }

    protected override void OnEnabled() => part ??= Get<LevelPart>();

    protected override void Update()
    {
        if (IsBurning) part?.Advance(BurstSeconds);
    }
}
