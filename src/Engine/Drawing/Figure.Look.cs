using System.Numerics;

namespace Engine;

/// <summary>What a figure shows besides its pose.</summary>
public sealed partial class Figure
{
    /// <summary>How strongly seams and crystal glow, 0 to 1.</summary>
    public float power = 1;
    /// <summary>1 while a hit turns it white.</summary>
    public float flash;
    /// <summary>Whether hit effects may flash the figure white.</summary>
    public bool turnsWhite = true;
    /// <summary>1 for dull hides, 0 for armour.</summary>
    public float matte;
    /// <summary>A color laid over the figure's own; alpha is its opacity.</summary>
    public Color coat = Color.Clear;
    /// <summary>A bright line around it; alpha tells how wide.</summary>
    public Color halo = Color.Clear;
    /// <summary>How thick the dark line around it is; 0 for none.</summary>
    public float outline = 1;
    /// <summary>
    /// For fighters on the lane: the degrees by which the model is rotated towards the camera, so that it isn't seen flat from the side. A figure
    /// that faces left is then mirrored, so that it too shows the open side of its stance. 0 disables both.
    /// </summary>
    public float towardsCamera;
    /// <summary>How far behind the lane a large figure is drawn, so that fighters at its feet stay visible.</summary>
    public float behind;
    /// <summary>Whether it is the player's own figure: its outline shows through objects in front of it, and it lights dark places.</summary>
    public bool staysSeen;

    /// <summary>
    /// The matrix from model space, in which <see cref="Joints"/> are given, to the object's space. Objects mounted on joints use it too.
    /// </summary>
    public Matrix4x4 ModelToObject => IsPlain ? Matrix4x4.Identity : ModelToObjectAt(Transform.Rotation);

    /// <summary>The <see cref="ModelToObject"/> in the drawn frame.</summary>
    public Matrix4x4 DrawnModelToObject => IsPlain ? Matrix4x4.Identity : ModelToObjectAt(Transform.DrawnRotation);

    private bool IsPlain => towardsCamera == 0 && behind == 0;

    private Matrix4x4 ModelToObjectAt(Quaternion rotation)
    {
        var stance = Matrix4x4.CreateRotationY(towardsCamera * EulerAngles.DegToRad);
        if (towardsCamera != 0 && Transform.Forward.Z < 0) stance *= Matrix4x4.CreateScale(-1, 1, 1);
        var backOffset = Vector3.Transform(new Vector3(-behind, 0, 0), Quaternion.Inverse(rotation));
        // Undo the object's mirroring, which would put the figure in front of the lane.
        if (Transform.WorldScale.X < 0) backOffset.X = -backOffset.X;
        return stance * Matrix4x4.CreateTranslation(backOffset);
    }

    internal readonly List<Effect> AttachedEffects = [];

    /// <summary>
    /// The least number of seconds between two flashes of a figure. More flashes would hurt the eyes and hide its movements.
    /// </summary>
    private const float MinFlashInterval = 0.4f;
    private float lastFlashTime = float.NegativeInfinity;

    /// <summary>
    /// Begins a white flash. Returns false if the last one was too recent; all effects that ask in the same step may flash together.
    /// </summary>
    public bool TryStartFlash()
    {
        var isTooSoon = Time.UnscaledNow > lastFlashTime && Time.UnscaledNow < lastFlashTime + MinFlashInterval;
        if (!turnsWhite || isTooSoon) return false;
        lastFlashTime = Time.UnscaledNow;
        return true;
    }

    /// <summary>The coat, halo and flash to draw: the figure's own, unless effects on it override them.</summary>
    public (Color Coat, Color Halo, float Flash) DrawnLook
    {
        get
        {
            var look = (Coat: coat, Halo: halo, Flash: flash);
            foreach (var effect in AttachedEffects)
            {
                if (!effect.IsAlive || effect.DrawnAge < 0 || effect.Recipe is not { } recipe) continue;
                if (effect.Flashes && effect.DrawnAge < recipe.FlashFrames) look.Flash = 1;
                if (recipe.CoatTone >= 0) look.Coat = effect.Tone(recipe.CoatTone).WithAlpha(recipe.CoatOpacity * effect.FigureStrength);
                if (recipe.HaloTone < 0) continue;
                var pulse = 0.85f + 0.15f * MathF.Sin(effect.DrawnAge);
                look.Halo = effect.Tone(recipe.HaloTone).WithAlpha(effect.FigureStrength * pulse);
            }
            return look;
        }
    }

    /// <summary>Shows the pose of a clip at one moment, without an animator: for statues and still pictures.</summary>
    public void Freeze(JointClip clip, float seconds)
    {
        if (Joints.Length == 0) return;
        var pose = new Pose(model!.Skeleton!);
        clip.Read(seconds, pose.Rotations, pose.Positions);
        Show(pose);
    }

    protected override string DefaultShader => "Actor";

    public override Sphere Bounds
    {
        get
        {
            if (model == null || model.Meshes.Count == 0) return new Sphere(Transform.Position, 0);
            var mesh = model.Meshes[0];
            // Leaps and lunges reach beyond the bounds of the rest pose; twice its radius covers them all.
            var (center, radius) = SphereAround(mesh.Min, mesh.Max);
            return new Sphere(center, radius * 2);
        }
    }
}
