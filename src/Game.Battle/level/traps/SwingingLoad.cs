namespace Game.Battle;

/// <summary>Swings to and fro over the lane as long as the level runs, and takes along what strikes there.</summary>
public sealed class SwingingLoad : Component
{
    /// <summary>The limb that swings, and the frame that it needs where no crane stands.</summary>
    public string arm = "swing/swing.arm";
    public string frame = "swing/swing";
    public bool hasFrame;
    /// <summary>Seconds there and back.</summary>
    public float period = 4.4f;
    /// <summary>Hangs on the arm.</summary>
    public Transform load;

    private LevelPart? part;
    private OrganDamage[] blows = [];
    private float startTm;

    protected override void OnEnabled()
    {
        part ??= Get<LevelPart>();
        startTm = Time.Now;
        blows = [.. load.Object.GetAllInChildren<OrganDamage>()];
        if (Transform.Find(arm) is { } limb) load.SetParent(limb, false);
        // Its legs would stand before the fighters.
        if (Transform.Find(frame)?.Object.Get<MeshRenderer>() is { } legs) legs.Enabled = hasFrame;
    }

    protected override void OnDisabled() => load.SetParent(Transform, false);

    /// <summary>It lingers at both ends: the moment to run.</summary>
    protected override void Update()
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * (Time.Now - startTm) / period);
        if (part != null) part.Phase = 0.5f - 0.5f * cos;
        // Over it, to where it came from: who flew on before it would be struck again and again.
        foreach (var blow in blows) blow.animaPoint.force.Z = -MathF.CopySign(blow.animaPoint.force.Z, sin * Transform.Forward.Z);
    }
}
