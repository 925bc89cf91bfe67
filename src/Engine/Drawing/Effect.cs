using System.Numerics;

namespace Engine;

/// <summary>
/// Plays an effect of the <see cref="EffectLibrary"/> at the object. It starts again whenever the object is shown; one that loops runs until
/// <see cref="Stop"/>. In the world an effect points along the object's +z, on a screen along its +x.
/// </summary>
public sealed class Effect : Renderer
{
    /// <summary>The layer of the ground that particles land on. Without any below, they land at height 0.</summary>
    private const string GroundLayer = "ground";
    /// <summary>On a screen one unit of a recipe is 72 layout pixels.</summary>
    private const float LayoutPixelsPerUnit = 72;

    private static int playCount;

    /// <summary>The name of a recipe in "Effects".</summary>
    public string effect = "";
    /// <summary>An element or a color like "#ffb52e"; empty keeps the recipe's own.</summary>
    public string colour = "";
    public float size = 1;
    /// <summary>Whether the effect surrounds the figure of the same body. It is then drawn as far behind the lane as that figure.</summary>
    public bool aroundBody;
    /// <summary>Seconds until it begins, after it was shown.</summary>
    public ParticleValue startDelay = 0;
    /// <summary>Factors on the speed, size and fall of its particles.</summary>
    public ParticleValue startSpeed = 1;
    public ParticleValue startSize = 1;
    public ParticleValue gravity = 1;
    /// <summary>Keeps running while the game's time stands still.</summary>
    public bool unscaled;
    /// <summary>Where beams and bolts end.</summary>
    public SceneObject? target;
    /// <summary>The figure that the effect tints; null uses the one on or above the object.</summary>
    public Figure? tintedFigure;
    /// <summary>For trails: the tip of the blade in the object's own space. Without one the trail is a plain band.</summary>
    public Vector3 blade;
    /// <summary>The seed of the particles' random values; 0 makes every showing differ.</summary>
    public int seed;

    /// <summary>For trails only: the recent positions of the object, and those of the blade's tip.</summary>
    private EffectPath? path, bladePath;
    private PlayingEffect? playingEffect;
    private Figure? figure;
    private Figure? body;
    private (string Effect, string Color) playingKey;
    private float stopAge = float.PositiveInfinity;
    private int currentSeed;
    private float groundHeight;
    /// <summary>By how many frames the last step has increased <see cref="Age"/>.</summary>
    private float lastAgeIncrease;

    /// <summary>The effect's recipe; null when there is none of that name.</summary>
    public EffectRecipe? Recipe => EffectLibrary.Current.Recipes.GetValueOrDefault(effect);

    /// <summary>Frames (30 a second) since the effect was shown, minus the delay.</summary>
    public float Age { get; private set; }
    /// <summary>The age in the drawn frame.</summary>
    internal float DrawnAge => Age - lastAgeIncrease * (1 - DrawWorld.StepProgress);
    /// <summary>Whether the effect makes its figure flash white at the start.</summary>
    internal bool Flashes { get; private set; }

    /// <summary>Whether any part of the effect is still visible or yet to come.</summary>
    public bool IsAlive => Recipe is { } recipe && Age <= (recipe.Loops ? stopAge : 0) + recipe.DurationFrames;

    /// <summary>Starts the effect from the beginning.</summary>
    public void Play()
    {
        if (seed == 0) playCount++;
        currentSeed = seed == 0 ? playCount : seed;
        Age = -startDelay.Evaluate(0, EvenSpread.At(currentSeed)) * EffectQuads.FramesPerSecond;
        // It begins at once, with the white flash of the monster that was hit. A burst that waited until the drawn frame reaches this step
        // would leave a gap behind a dying monster, which has already vanished.
        lastAgeIncrease = 0;
        stopAge = float.PositiveInfinity;
        path?.Clear();
        bladePath?.Clear();
        if (Recipe is { HasGround: true }) groundHeight = FindGroundHeight();
    }

    /// <summary>Ends a looping effect: no new particles appear, existing ones finish.</summary>
    public void Stop() => stopAge = MathF.Min(stopAge, Age);

    /// <summary>Advances the effect by a given time, whatever the game's clock does.</summary>
    public void Simulate(float seconds, bool restart = false)
    {
        if (restart) Play();
        Age += seconds * EffectQuads.FramesPerSecond;
        RecordPath();
    }

    /// <summary>Whether any effect on the object or below it is still alive.</summary>
    public static bool AnyAlive(SceneObject root)
    {
        foreach (var effect in root.GetAllInChildren<Effect>())
        {
            if (effect.IsAlive) return true;
        }
        return false;
    }

    /// <summary>
    /// The strength (0 to 1) of what the effect does to its figure. It grows within three frames, and fades like a lasting layer.
    /// </summary>
    internal float FigureStrength
    {
        get
        {
            var end = 0f;
            if (Recipe is { } recipe) end = recipe.Loops ? stopAge + EffectLayer.FadeOutFrames : recipe.DurationFrames;
            return Math.Clamp(MathF.Min((DrawnAge + 1) / 3, (end - DrawnAge) / EffectLayer.FadeOutFrames), 0, 1);
        }
    }

    private Vector4[] Palette => EffectLibrary.Current.Palette(colour == "" ? Recipe!.Color : colour);

    internal Color Tone(int tone)
    {
        var c = Palette[tone];
        return new Color(c.X, c.Y, c.Z);
    }

    protected internal override void JoinEngine()
    {
        Play();
        body = aroundBody ? (tintedFigure ?? JointMount.FigureOfSameBody(Transform)) : null;
        figure = tintedFigure ?? GetInParents<Figure>(withHidden: true) ?? body;
        // An effect that is mounted on a joint belongs to the figure with that joint.
        if (figure == null && Get<JointMount>() != null) figure = JointMount.FigureOfSameBody(Transform);
        figure?.AttachedEffects.Add(this);
        Flashes = Recipe is { FlashFrames: > 0 } && figure?.TryStartFlash() == true;
        base.JoinEngine();
    }

    protected internal override void LeaveEngine()
    {
        figure?.AttachedEffects.Remove(this);
        base.LeaveEngine();
    }

    private float Step => unscaled ? Time.UnscaledStep : Time.Step;

    protected internal override void Update()
    {
        lastAgeIncrease = Step * EffectQuads.FramesPerSecond;
        Simulate(Step);
    }

    private float FindGroundHeight()
    {
        // Start a little higher, because the feet may stand slightly below the ground.
        var rayStart = Transform.Position + new Vector3(0, 0.3f, 0);
        return Contacts.Ray(rayStart, -Vector3.UnitY, out var hit, layers: Layers.Mask(GroundLayer)) ? hit.Point.Y : 0;
    }

    private void RecordPath()
    {
        if (Recipe is not { HasTrail: true }) return;
        (path ??= new EffectPath()).Add(Transform.Position);
        if (blade != Vector3.Zero) (bladePath ??= new EffectPath()).Add(Transform.TransformPoint(blade));
    }

    /// <summary>
    /// The effect as it is to be drawn, or null when nothing of it is visible. <paramref name="toView"/> is the matrix from the world to the
    /// space in which x is right, y up and z towards the camera.
    /// </summary>
    public PlayingEffect? GetPlayingEffect(in Matrix4x4 toView, bool isOnScreen)
    {
        var age = DrawnAge;
        if (age < 0 || !IsAlive) return null;
        if (playingEffect == null || playingKey != (effect, colour))
        {
            playingKey = (effect, colour);
            playingEffect = new PlayingEffect(Recipe!, Palette);
        }
        // Effects on a figure use the figure's units, even when it stands on a screen.
        var usesLayoutPixels = isOnScreen && figure == null;
        Aim(playingEffect, toView, usesLayoutPixels);
        playingEffect.Seed = currentSeed;
        playingEffect.Age = age;
        playingEffect.StopAge = stopAge;
        playingEffect.GroundHeight = groundHeight;
        var drawnScale = IsMoving ? DrawnToWorld.Y.Length() : MathF.Abs(Transform.WorldScale.Y);
        playingEffect.Size = size * drawnScale * (usesLayoutPixels ? LayoutPixelsPerUnit : 1);
        playingEffect.SpeedFactor = startSpeed;
        playingEffect.SizeFactor = startSize;
        playingEffect.FallFactor = gravity;
        playingEffect.Tint = material is { Color: var tint } ? new Vector4(tint.R, tint.G, tint.B, tint.A) : Vector4.One;
        if (playingEffect.Recipe.HasTrail)
        {
            var stepsBehind = 1 - DrawWorld.StepProgress;
            playingEffect.Path = path?.GetSmoothPath(toView, stepsBehind) ?? [];
            playingEffect.BladePath = bladePath?.GetSmoothPath(toView, stepsBehind) ?? [];
        }
        return playingEffect;
    }

    private void Aim(PlayingEffect playing, in Matrix4x4 toView, bool pointsAlongX)
    {
        var rotation = Transform.DrawnRotation;
        var forward = Vector3.TransformNormal(Vector3.Transform(pointsAlongX ? Vector3.UnitX : Vector3.UnitZ, rotation), toView);
        var up = Vector3.TransformNormal(Vector3.Transform(Vector3.UnitY, rotation), toView);
        var scale = Transform.WorldScale;
        if ((pointsAlongX ? scale.X : scale.Z) < 0) forward = -forward;
        playing.IsMirrored = forward.X * up.Y - forward.Y * up.X < 0;
        playing.Angle = MathF.Atan2(forward.Y, playing.IsMirrored ? -forward.X : forward.X) / EulerAngles.DegToRad;
        var behind = body.Exists() ? body.behind : 0;
        playing.Position = Vector3.Transform(DrawnToWorld.Translation - new Vector3(behind, 0, 0), toView);
        // Without a target, beams and bolts end in front of the object.
        playing.TargetPosition = target.Exists()
            ? Vector3.Transform(target.Transform.DrawnToWorld.Translation, toView)
            : playing.Position + Vector3.UnitX * (playing.IsMirrored ? -4 : 4);
    }
}
