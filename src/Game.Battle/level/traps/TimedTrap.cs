namespace Game.Battle;

/// <summary>
/// A trap that strikes in a fixed rhythm: a rest with a warning at its end, then the
/// strike. All traps of a kind strike together, so that the player can read them from afar.
/// </summary>
public sealed class TimedTrap : Component
{
    /// <summary>Seconds of each part of the rhythm, alternately a rest and a strike.</summary>
    public float[] beats = [2, 1];
    /// <summary>Seconds between the warning and the strike.</summary>
    public float sign = 0.8f;
    /// <summary>The trap jumps back to its rest position instead of moving there visibly.</summary>
    public bool resetsInstantly;
    public SceneObject? warning;
    public SceneObject? blow;

    private LevelPart? part;
    private float cycleSeconds;

    protected override void OnEnabled()
    {
        part ??= GetInChildren<LevelPart>(true);
        cycleSeconds = beats.Sum();
        warning?.Hide();
        blow?.Hide();
    }

    protected override void Update()
    {
        var beatTime = Time.Now % cycleSeconds;
        var beatIndex = 0;
        while (beatIndex < beats.Length - 1 && beatTime >= beats[beatIndex])
        {
            beatTime -= beats[beatIndex];
            beatIndex++;
        }
        var isStriking = beatIndex % 2 == 1;
        if (!isStriking && resetsInstantly && part != null) part.Phase = 0;
        else part?.Advance(part.Seconds, isBackward: !isStriking);
        warning?.SetActive(!isStriking && beats[beatIndex] - beatTime <= sign);
        blow?.SetActive(isStriking && (part == null || part.Phase >= 1));
    }
}
