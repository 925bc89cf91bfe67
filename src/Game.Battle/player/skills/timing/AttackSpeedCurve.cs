namespace Game.Battle;

/// <summary>
/// The speed of a clip during an attack, step by step: fast up to the first hit, at its
/// own pace between the hits, and slow after the last one, so that the pose can be seen.
/// </summary>
public sealed class AttackSpeedCurve
{
    /// <summary>The animator makes its first step before the attack can set the speed.</summary>
    private const float FirstStep = 1;
    private const float MaxWindUpSpeed = 3;
    private const float MinWindUpSpeed = 0.1f;
    private const float MinSpeed = 0.05f;
    /// <summary>Width of a change of speed in the curve, in frames.</summary>
    private const float SpeedChangeWidth = 0.01f;

    private readonly float[] stepFrames;
    private readonly int[] hitSteps;
    private readonly float length;

    /// <summary>The step in which the attack is over.</summary>
    public int EndStep { get; }
    public int HitCount => hitSteps.Length;
    public Curve Speed { get; }

    /// <summary>
    /// <paramref name="clipFrames"/> is the length of the clip, and <paramref name="hitFrames"/> are the frames of its hits.
    /// <paramref name="firstHitSeconds"/> lead from the start to the first hit, or to the end if there is none, and
    /// <paramref name="recoverySeconds"/> from the last hit to the end.
    /// </summary>
    public AttackSpeedCurve(int clipFrames, int[] hitFrames, float firstHitSeconds, float comboSpeed, float recoverySeconds, float recoverySpeed)
    {
        length = clipFrames;
        var stepsToFirstHit = Math.Max(ToSteps(firstHitSeconds), 1);
        var firstHitFrame = hitFrames.Length > 0 ? hitFrames[0] : Math.Min(clipFrames, FirstStep + MaxWindUpSpeed * (stepsToFirstHit - 1));
        var lastHitFrame = hitFrames.Length > 0 ? hitFrames[^1] : firstHitFrame;
        var windUpSpeed = stepsToFirstHit > 1 ? Math.Max((firstHitFrame - FirstStep) / (stepsToFirstHit - 1), MinWindUpSpeed) : FirstStep;
        // The speed changes half a step before each hit, so that the result doesn't depend on rounding.
        var windUpEnd = firstHitFrame - windUpSpeed / 2;
        var recoveryStart = Math.Max(lastHitFrame - (hitFrames.Length > 1 ? comboSpeed : windUpSpeed) / 2, windUpEnd);

        var frames = new List<float> { 0, FirstStep };
        hitSteps = new int[hitFrames.Length];
        for (var i = 0; i < hitFrames.Length; i++) hitSteps[i] = StepAt(hitFrames[i]);
        EndStep = (hitFrames.Length > 0 ? hitSteps[^1] + ToSteps(recoverySeconds) : stepsToFirstHit) - 1;
        while (frames.Count <= EndStep + 1) AddStep();
        stepFrames = [.. frames];

        var keys = new List<CurveKey> { new(0, windUpSpeed) };
        AddSpeedChange(windUpEnd, windUpSpeed, comboSpeed);
        if (recoveryStart > windUpEnd) AddSpeedChange(recoveryStart, comboSpeed, recoverySpeed);
        else keys[^1] = new(keys[^1].Time, recoverySpeed);
        Speed = new Curve([.. keys]);

        int StepAt(float frame)
        {
            for (var step = 0; ; step++)
            {
                while (frames.Count <= step) AddStep();
                if (frames[step] >= frame - 0.25f) return step;
            }
        }

        void AddStep()
        {
            var frame = frames[^1];
            var speed = recoverySpeed;
            if (frame < windUpEnd) speed = windUpSpeed;
            else if (frame < recoveryStart) speed = comboSpeed;
            frames.Add(frame + Math.Max(speed, MinSpeed));
        }

        void AddSpeedChange(float frame, float speedBefore, float speedAfter)
        {
            keys.Add(new(frame / length, speedBefore));
            keys.Add(new((frame + SpeedChangeWidth) / length, speedAfter));
        }
    }

    /// <summary>The step in which a hit is seen; 0 for the start.</summary>
    public int StepOf(int hitNumber) => hitNumber <= 0 ? 0 : hitSteps[Math.Min(hitNumber, hitSteps.Length) - 1];

    /// <summary>Animation progress that is passed in this step, not before.</summary>
    public float ProgressAt(int step)
    {
        if (step <= 0) return 0;
        if (step >= stepFrames.Length) return stepFrames[^1] / length;
        return (stepFrames[step] + stepFrames[step - 1]) / 2 / length;
    }

    public static int ToSteps(float seconds) => (int)MathF.Round(seconds / Time.FrameStep);
}
