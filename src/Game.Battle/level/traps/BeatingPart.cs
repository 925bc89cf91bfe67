namespace Game.Battle;

/// <summary>
/// A trap that beats as long as the level runs: a rest with a sign at its end, then the blow. All of a kind beat together, so that one can
/// read them from afar.
/// </summary>
public sealed class BeatingPart : Component
{
    /// <summary>Seconds of rest and of blow, in turns.</summary>
    public float[] beats = [2, 1];
    /// <summary>So long before a blow its sign comes.</summary>
    public float sign = 0.8f;
    /// <summary>What has fallen isn't seen to rise again.</summary>
    public bool backAtOnce;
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
        if (!strikes && backAtOnce && part != null) part.Phase = 0;
        else part?.Advance(part.Seconds, back: !strikes);
        warning?.SetActive(!strikes && beats[beat] - at <= sign);
        blow?.SetActive(strikes && (part == null || part.Phase >= 1));
    }
}
