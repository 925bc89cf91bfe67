namespace Game.Battle;

/// <summary>Moves a part with the cycle of a machine. A part that strikes rises during the cycle and comes down at its end.</summary>
public sealed class CyclicPart : Component
{
    private const float FallSeconds = 0.25f;

    public float cycle = 8;
    /// <summary>Seconds before the end of the cycle at which the machine strikes.</summary>
    public float strikeLeadSeconds = 0.4f;
    public bool strikes;

    private LevelPart? part;

    protected override void OnEnabled() => part ??= Get<LevelPart>();

    protected override void Update()
    {
        if (part == null) return;
        var passedSeconds = (Time.Now + strikeLeadSeconds) % cycle;
        if (!strikes)
        {
            part.Phase = passedSeconds / cycle;
            return;
        }
        var riseProgress = passedSeconds / (cycle - FallSeconds);
        var fallProgress = (passedSeconds - cycle + FallSeconds) / FallSeconds;
        part.Phase = riseProgress <= 1 ? riseProgress : 1 - fallProgress;
    }
}
