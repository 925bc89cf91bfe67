namespace Game.Battle;

/// <summary>Swings back and forth over the lane, with a load whose parts hit fighters.</summary>
public sealed class SwingingLoad : Component
{
    /// <summary>The arm that swings, and the frame that is needed where there is no crane.</summary>
    public string arm = "swing/swing.arm";
    public string frame = "swing/swing";
    public bool hasFrame;
    /// <summary>Seconds for one way there and back.</summary>
    public float period = 4.4f;
    /// <summary>Attached to the arm.</summary>
    public Transform load;

    private LevelPart? part;
    private OrganDamage[] damageParts = [];
    private float startTime;

    protected override void OnEnabled()
    {
        part ??= Get<LevelPart>();
        startTime = Time.Now;
        damageParts = [.. load.Object.GetAllInChildren<OrganDamage>()];
        if (Transform.Find(arm) is { } armTransform) load.SetParent(armTransform, keepWorldTransform: false);
        // The legs of the frame would cover the fighters, so they are hidden where it isn't needed.
        if (Transform.Find(frame)?.Object.Get<MeshRenderer>() is { } frameRenderer) frameRenderer.Enabled = hasFrame;
    }

    protected override void OnDisabled() => load.SetParent(Transform, keepWorldTransform: false);

    /// <summary>Slows down at both ends, which is the moment to run past.</summary>
    protected override void Update()
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * (Time.Now - startTime) / period);
        if (part != null) part.Phase = 0.5f - 0.5f * cos;
        // Throws the target against the direction of the swing: thrown ahead, it would be hit again and again.
        foreach (var damagePart in damageParts)
        {
            var hit = damagePart.animaPoint;
            hit.force.Z = -MathF.CopySign(hit.force.Z, sin * Transform.Forward.Z);
        }
    }
}
