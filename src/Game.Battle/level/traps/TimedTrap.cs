namespace Game.Battle;

/// <summary>
/// A trap that strikes in a fixed rhythm: a rest with a warning at its end, then the
/// strike. All traps of a kind strike together, so that the player can read them from afar.
/// </summary>
public sealed class TimedTrap : Component
{
    /// <summary>Seconds of rest and of strike, in turns.</summary>
    public float[] beats = [2, 1];
    /// <summary>Seconds between the warning and the strike.</summary>
    public float sign = 0.8f;
    /// <summary>The trap jumps back to its rest position instead of moving there visibly.</summary>
    public bool resetsInstantly;
    public SceneObject? warning;
    public SceneObject? blow;

    private LevelPart? part;
    private float cycle;

    protected override void OnEnabled()
    {
        part ??= GetInChildren<LevelPart>(true);
        cycle = beats.Sum();
        warning?.Hide();
        blow?.Hide();
    }

    protected override void Update()
    {
        var (at, beat) = (Time.Now % cycle, 0);
        while (beat < beats.Length - 1 && at >= beats[beat]) at -= beats[beat++];
        var strikes = beat % 2 == 1;
        if (!strikes && resetsInstantly && part != null) part.Phase = 0;
        else part?.Advance(part.Seconds, back: !strikes);
        warning?.SetActive(!strikes && beats[beat] - at <= sign);
        blow?.SetActive(strikes && (part == null || part.Phase >= 1));
    }
}
