using System.Numerics;

namespace Engine;

/// <summary>What a figure shows besides its pose.</summary>
public sealed partial class Figure
{
    /// <summary>How strongly seams and crystal burn, 0 to 1.</summary>
    public float power = 1;
    /// <summary>1 while a hit turns it white.</summary>
    public float flash;
    /// <summary>Whether the marks of hits may do so.</summary>
    public bool turnsWhite = true;
    /// <summary>1 for dull hides, 0 for armour.</summary>
    public float matte;
    /// <summary>A tone over its own colours; alpha tells how thickly it lies.</summary>
    public Color coat = Color.Clear;
    /// <summary>A bright line around it; alpha tells how wide.</summary>
    public Color halo = Color.Clear;
    /// <summary>How thick the dark line around it is; 0 for none.</summary>
    public float outline = 1;
    /// <summary>
    /// For fighters on the lane: degrees by which the model turns to the camera, so that nobody is seen flat from the side. Who faces
    /// left is then drawn mirrored, and always shows the open side of his stance. 0 leaves the model as it stands.
    /// </summary>
    public float towardsCamera;
    /// <summary>How far behind the lane a large one is drawn, so that whoever fights at its feet stays seen.</summary>
    public float behind;
    /// <summary>His lines show through whatever stands before him.</summary>
    public bool staysSeen;

    /// <summary>From the model, whose joints <see cref="Joints"/> tells, to the object. What hangs on a joint goes the same way.</summary>
    public Matrix4x4 Stance
    {
        get
        {
            if (towardsCamera == 0 && behind == 0) return Matrix4x4.Identity;
            var stance = Matrix4x4.CreateRotationY(towardsCamera * Angles3.Degree);
            if (towardsCamera != 0 && Transform.Forward.Z < 0) stance *= Matrix4x4.CreateScale(-1, 1, 1);
            var back = Vector3.Transform(new Vector3(-behind, 0, 0), Quaternion.Inverse(Transform.Rotation));
            // What mirrors the whole object must not bring it before the lane.
            if (Transform.WorldScale.X < 0) back.X = -back.X;
            return stance * Matrix4x4.CreateTranslation(back);
        }
    }

    internal readonly List<Effect> Worn = [];

    /// <summary>Seconds between two flashes of one body: more would hurt eyes, and hide what it does.</summary>
    private const float FlashGap = 0.4f;
    private float flashedAt = float.NegativeInfinity;

    /// <summary>Whether it may flash now. All that asks in the same step flashes together.</summary>
    public bool TakeFlash()
    {
        if (!turnsWhite || Time.UnscaledNow > flashedAt && Time.UnscaledNow < flashedAt + FlashGap) return false;
        flashedAt = Time.UnscaledNow;
        return true;
    }

    /// <summary>Coat, halo and flash as they are to be seen: its own, unless effects that it wears have others.</summary>
    public (Color Coat, Color Halo, float Flash) Shown
    {
        get
        {
            var seen = (Coat: coat, Halo: halo, Flash: flash);
            foreach (var effect in Worn)
            {
                if (!effect.IsAlive || effect.Age < 0 || effect.Recipe is not { } recipe) continue;
                if (effect.Flashes && effect.Age < recipe.Flash) seen.Flash = 1;
                if (recipe.Coat >= 0) seen.Coat = effect.Tone(recipe.Coat).WithAlpha(recipe.Thick * effect.Swell);
                if (recipe.Halo < 0) continue;
                var breath = 0.85f + 0.15f * MathF.Sin(effect.Age);
                seen.Halo = effect.Tone(recipe.Halo).WithAlpha(effect.Swell * breath);
            }
            return seen;
        }
    }

    /// <summary>Stands as a clip has it at one moment, without an animator: for statues and pictures.</summary>
    public void Freeze(JointClip clip, float seconds)
    {
        if (Joints.Length == 0) return;
        var pose = new Pose(model!.Skeleton!);
        clip.Read(seconds, pose.Turns, pose.Places);
        Show(pose);
    }

    protected override string DefaultShader => "Actor";

    public override (Vector3 Middle, float Radius) Bounds
    {
        get
        {
            if (model == null || model.Meshes.Count == 0) return (Transform.Position, 0);
            var mesh = model.Meshes[0];
            // Leaps and lunges leave the rest pose's box; twice its size holds them all.
            var (middle, radius) = BallAround(mesh.Min, mesh.Max);
            return (middle, radius * 2);
        }
    }
}
