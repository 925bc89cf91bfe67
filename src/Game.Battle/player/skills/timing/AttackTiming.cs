namespace Game.Battle;

/// <summary>
/// Times an attack in seconds, whatever clip the fighter's model has for it: the table beside the model tells
/// in which frames the clip hits. The parts of the attack are the children that have a <see cref="Moment"/>.
/// </summary>
public sealed class AttackTiming : Component
{
    /// <summary>The animation, as the model's table names it.</summary>
    public string state = "";
    /// <summary>Frames of the hits. If empty, every contact of the clip is a hit.</summary>
    public int[] blows = [];
    /// <summary>Seconds from the start to the first hit, or to the end of an attack without one.</summary>
    public float hit = 0.1f;
    /// <summary>The clip's speed between the hits.</summary>
    public float pace = 1;
    /// <summary>Seconds from the last hit to the end, and the clip's speed meanwhile.</summary>
    public float rest = 0.2f;
    public float restPace = 0.7f;
    /// <summary>Number of the hit that causes the hit pause; 0 for the last one.</summary>
    public int pausesAt;
    /// <summary>Two frames between which the clip loops while the button is held.</summary>
    public int[] round = [];
    /// <summary>The fighter stays in the air until the last hit.</summary>
    public bool hangs;

    public AttackSpeedCurve? SpeedCurve { get; private set; }

    protected override void OnCreated()
    {
        if (FindRow(GetInParents<RoleBase>(true)) is not { } row) return;
        var hitFrames = blows.Length > 0 ? blows : row.ContactFrames;
        SpeedCurve = new AttackSpeedCurve(row.FrameCount, hitFrames, hit, pace, rest, restPace);
        if (Get<CardRole>() is { } helper)
        {
            helper.speed = SpeedCurve.Speed;
            helper.skillSteps = CreateSteps(SpeedCurve);
        }
        if (Get<NormalSkill>() is not { } attack) return;
        attack.SkillAnimSpeed = SpeedCurve.Speed;
        var pausingHit = pausesAt > 0 ? pausesAt : SpeedCurve.HitCount;
        if (hitFrames.Length > 0) attack.interruptAnima = SpeedCurve.ProgressAt(SpeedCurve.StepOf(pausingHit));
        if (hangs) attack.gravityAnimatime = SpeedCurve.ProgressAt(SpeedCurve.StepOf(SpeedCurve.HitCount) + 1);
        if (round is [var loopStart, var loopEnd]) attack.heldLoop = ((float)loopStart / row.FrameCount, (float)loopEnd / row.FrameCount);
        attack.SkillSteps = CreateSteps(SpeedCurve);
    }

    private NormalSkill.Step[] CreateSteps(AttackSpeedCurve curve)
    {
        var steps = new List<NormalSkill.Step>();
        foreach (var part in Transform.Children)
        {
            if (part.Object.Get<Moment>() is not { } moment) continue;
            // What is shown in a step becomes visible at its end, so a hit begins one step before its pose.
            var hitStart = Math.Max(curve.StepOf(moment.blow) - 1 - moment.early, 0);
            var start = Math.Min(hitStart + AttackSpeedCurve.ToSteps(moment.after), curve.EndStep - 1);
            var end = moment.lasts > 0 ? Math.Min(start + AttackSpeedCurve.ToSteps(moment.lasts), curve.EndStep) : curve.EndStep;
            steps.Add(new NormalSkill.Step
            {
                StartWithAnim = curve.ProgressAt(start),
                HideWithAnim = curve.ProgressAt(end),
                isAutoHide = !moment.hidesItself,
                skillStepTF = part,
            });
        }
        var orderedSteps = steps.OrderBy(static step => step.StartWithAnim).ToArray();
        // The last one decides when the attack is over.
        if (orderedSteps.Length > 0) orderedSteps[^1].HideWithAnim = curve.ProgressAt(curve.EndStep);
        else Log.Error($"{this}: an attack without parts never ends");
        return orderedSteps;
    }

    private StateRow? FindRow(RoleBase? fighter)
    {
        var path = fighter?.Object.GetInChildren<Figure>(true)?.model?.Path ?? "";
        var table = StateTable.Of(path);
        // Skins use the animations of their hero.
        var dashIndex = path.LastIndexOf('-');
        if (table == null && dashIndex > 0) table = StateTable.Of(path[..dashIndex]);
        if (table?.Rows.GetValueOrDefault(state) is { } row) return row;
        Log.Error($"{this}: {path} has no animation {state}");
        return null;
    }
}
