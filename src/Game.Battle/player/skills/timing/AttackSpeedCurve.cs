namespace Game.Battle;

/// <summary>
/// The speed of a clip during an attack, step by step: fast up to the first hit, at its
/// own pace between the hits, and slow after the last one, so that the pose can be seen.
/// </summary>
public sealed class AttackSpeedCurve
{
    /// <summary>The animator makes its first step before the attack can set the speed.</summary>
    private const float FirstStep = 1;
    private const float FastestWindUp = 3;
    /// <summary>Width of a change of speed in the curve, in frames.</summary>
    private const float Turn = 0.01f;

    private readonly float[] places;
    private readonly int[] steps;
    private readonly float length;

    /// <summary>The step in which the attack is over.</summary>
    public int Over { get; }
    public int Blows => steps.Length;
    public Curve Speed { get; }

    /// <summary>
    /// <paramref name="frames"/> is the length of the clip and <paramref name="blows"/> the frames of its blows; both times in seconds:
    /// from the start to the first blow, or to the end if there is none, and from the last blow to the end.
    /// </summary>
    public AttackSpeedCurve(int frames, int[] blows, float hit, float pace, float rest, float restPace)
    {
        length = frames;
        var toFirst = Math.Max(ToSteps(hit), 1);
        var first = blows.Length > 0 ? blows[0] : Math.Min(frames, FirstStep + FastestWindUp * (toFirst - 1));
        var last = blows.Length > 0 ? blows[^1] : first;
        var rush = toFirst > 1 ? Math.Max((first - FirstStep) / (toFirst - 1), 0.1f) : FirstStep;
        // The speed changes half a step before each hit, so that the result doesn't depend on rounding.
        var firstTurn = first - rush / 2;
        var lastTurn = Math.Max(last - (blows.Length > 1 ? pace : rush) / 2, firstTurn);

        var at = new List<float> { 0, FirstStep };
        steps = new int[blows.Length];
        for (var i = 0; i < blows.Length; i++) steps[i] = StepAt(blows[i]);
        Over = (blows.Length > 0 ? steps[^1] + ToSteps(rest) : toFirst) - 1;
        while (at.Count <= Over + 1) Go();
        places = [.. at];

        var keys = new List<CurveKey> { new(0, rush) };
        AddTurn(firstTurn, rush, pace);
        if (lastTurn > firstTurn) AddTurn(lastTurn, pace, restPace);
        else keys[^1] = new(keys[^1].Time, restPace);
        Speed = new Curve([.. keys]);

        int StepAt(float frame)
        {
            for (var step = 0; ; step++)
            {
                while (at.Count <= step) Go();
                if (at[step] >= frame - 0.25f) return step;
            }
        }

        void Go() => at.Add(at[^1] + Math.Max(at[^1] < firstTurn ? rush : at[^1] < lastTurn ? pace : restPace, 0.05f));

        void AddTurn(float frame, float before, float after)
        {
            keys.Add(new(frame / length, before));
            keys.Add(new((frame + Turn) / length, after));
        }
    }

    /// <summary>The step in which a hit is seen; 0 for the start.</summary>
    public int StepOf(int blow) => blow <= 0 ? 0 : steps[Math.Min(blow, steps.Length) - 1];

    /// <summary>Animation progress that is passed in this step, not before.</summary>
    public float Share(int step) => step <= 0 ? 0 : step >= places.Length ? places[^1] / length : (places[step] + places[step - 1]) / 2 / length;

    public static int ToSteps(float seconds) => (int)MathF.Round(seconds / Time.FrameStep);
}
