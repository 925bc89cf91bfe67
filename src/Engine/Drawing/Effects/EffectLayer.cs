using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>
/// Particles: Flat faces the camera, Dart lies along its flight, Ray along its direction, Mark on the ground; Lump and Spike are solid.
/// Surfaces: Tube between two circles, Arc behind a swing, Beam and Bolt from the effect to its target, Trail behind a moving joint.
/// Wave distorts the frame.
/// </summary>
public enum EffectKind { Flat, Dart, Ray, Mark, Lump, Spike, Tube, Arc, Beam, Bolt, Trail, Wave }

/// <summary>
/// One line of a recipe: particles or a surface of one kind. Each word of the line sets a public field here, the one of that name or with
/// that <see cref="WordAttribute"/>, except "n", the number of particles. Times are frames at 30 a second, lengths units, angles degrees.
/// </summary>
public sealed class EffectLayer
{
    /// <summary>The word that sets a field in recipes, where it isn't the field's name.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    private sealed class WordAttribute(string word) : Attribute
    {
        public string Word => word;
    }

    /// <summary>A recipe with more particles than this must be a typing error, and would freeze the game.</summary>
    private const int MaxParticles = 500;
    /// <summary>The frames within which a lasting layer disappears after the effect was stopped.</summary>
    internal const float FadeOutFrames = 6;

    private static readonly string[] DefaultShapes =
        ["disc", "shard", "ray", "ring", "full", "full", "rain", "slash", "streak", "full", "streak", "full"];
    private static readonly Dictionary<string, FieldInfo> FieldsByWord = typeof(EffectLayer)
        .GetFields(BindingFlags.Instance | BindingFlags.Public)
        .ToDictionary(static field => field.GetCustomAttribute<WordAttribute>()?.Word ?? field.Name.ToLowerInvariant());
    private static readonly Curve ConstantOne = new(new CurveKey(0, 1));
    private static readonly Curve ConstantZero = new(new CurveKey(0, 0));

    public EffectKind Kind { get; private init; }
    public int Shape { get; private set; }
    public int Count { get; private set; } = 1;

    // Timing. Wait: frames until the first particle; Loop: repeats until the effect is stopped.
    public float Wait;
    /// <summary>The frames over which the particles appear.</summary>
    [Word("over")] public float SpawnFrames;
    public bool Loop;
    public RandomRange Life = 8;

    // Position. Box: the random offset to each side.
    public Vector3 At, Box;
    /// <summary>Starts at the target instead of at the effect.</summary>
    [Word("there")] public bool StartsAtTarget;
    /// <summary>Distance from the center at birth.</summary>
    [Word("from")] public RandomRange StartDistance = 0;
    public RandomRange Speed = 0;
    /// <summary>Angle above the ground.</summary>
    public RandomRange Rise = 0;
    /// <summary>Spreads around the vertical axis instead of in the plane of the screen.</summary>
    public bool Round;
    /// <summary>Aim: the central direction, 0 ahead and 90 up; Cone: the angle over which the particles spread.</summary>
    public float Aim, Cone = 360;
    /// <summary>How far the particles leave the plane.</summary>
    [Word("deep")] public float DepthSpread = 0.4f;
    /// <summary>
    /// Drag: air resistance; Fall: gravity; Orbit: by how much the direction rotates during a life; Bounce: the factor on the speed after
    /// touching the ground, without which particles fall through it.
    /// </summary>
    public float Drag, Fall, Orbit, Bounce = -1;
    /// <summary>A factor on the distance at birth over the particle's life: "1 0" pulls it to the center.</summary>
    public Curve Path = ConstantOne;

    // Shape. Turn: the angle at birth; Spin: its change per second.
    public RandomRange Size = 1, Turn = 0, Spin = 0;
    /// <summary>The length relative to the width.</summary>
    [Word("long")] public RandomRange Aspect = 1;
    /// <summary>Over the particle's life: the size, the opacity, and how much of the shape is cut away from its edge.</summary>
    public Curve Grow = ConstantOne, Fade = ConstantOne, Cut = ConstantZero;
    /// <summary>Lean, Tip and Yaw are rotations: in the plane of the screen, towards the camera, and around the vertical axis.</summary>
    public float Lean, Tip, Yaw;
    [Word("narrow")] public float WidthFactor = 1;
    /// <summary>The speed of spinning like a coin.</summary>
    public float Flip;
    /// <summary>The distance by which it is moved towards the camera.</summary>
    [Word("front")] public float CameraOffset;

    // Color. Tint and Shade: the tones of the two areas of a shape, over its life.
    public int[] Tint = [0], Shade = [2];
    [Word("clear")] public float ShadeOpacity = 1;
    /// <summary>Solid: how much of the background it covers, where 0 only adds light; Glow: its glow, where 0 is lit by the place.</summary>
    public float Solid = 1, Glow = 0.5f;

    // Surfaces.
    /// <summary>
    /// The circles of a tube: the radius and the height of the lower and the upper one. For beams and trails, Foot is the width at both ends.
    /// </summary>
    public Vector2 Foot = new(1, 0), Top = new(1, 1);
    /// <summary>Over the life of a tube.</summary>
    [Word("tall")] public Curve HeightFactor = ConstantOne;
    /// <summary>How far the front and the back end of an arc or beam have come over its life, 0 to 1.</summary>
    public Curve Head = ConstantOne, Tail = ConstantZero;
    /// <summary>Wide: the width of a band, or the strength of a wave; Sweep: the angle of an arc.</summary>
    public float Wide = 0.3f, Sweep = 120;
    /// <summary>The frames until a beam reaches its target.</summary>
    [Word("shoot")] public float FramesToTarget = 1;
    /// <summary>Wrap: how often the shape is repeated along the surface; Twist: by how many of its own heights it climbs in one round.</summary>
    public float Wrap = 1, Twist;
    /// <summary>Flow: how fast the shape moves along and up the surface; Edge: how much more is cut away at its start and end.</summary>
    public Vector2 Flow, Edge;
    /// <summary>Draws only the far half of a tube.</summary>
    [Word("behind")] public bool ShowsFarHalfOnly;

    /// <summary>Whether the layer stays until the effect is stopped, and then shrinks within <see cref="FadeOutFrames"/>.</summary>
    public bool IsLasting => Loop && (Kind >= EffectKind.Tube || Count == 1 || Life.Max > 999);

    internal static EffectLayer Read(string[] words, EffectLibrary library)
    {
        var layer = new EffectLayer { Kind = Enum.Parse<EffectKind>(words[0], true) };
        if (layer.Kind is EffectKind.Spike or EffectKind.Lump)
        {
            layer.Glow = 0;
            layer.Shade = [3];
        }
        if (layer.Kind is EffectKind.Beam or EffectKind.Trail) layer.Foot = Vector2.One;
        layer.Shape = library.Shapes[DefaultShapes[(int)layer.Kind]];
        var wordIndex = 1;
        if (words.Length > 1 && library.Shapes.TryGetValue(words[1], out var shape))
        {
            layer.Shape = shape;
            wordIndex++;
        }
        // The rest are words that set a field, each followed by its values.
        while (wordIndex < words.Length)
        {
            var fieldWord = words[wordIndex];
            wordIndex++;
            var valuesStart = wordIndex;
            while (wordIndex < words.Length && !IsFlag(fieldWord) && IsValue(words[wordIndex])) wordIndex++;
            layer.SetField(fieldWord, words[valuesStart..wordIndex], library);

            bool IsValue(string word)
            {
                if (char.IsDigit(word[0]) || (word[0] is '.' or '-')) return true;
                return (fieldWord is "tint" or "shade") && library.Tones.ContainsKey(word);
            }
        }
        return layer;
    }

    internal EffectLayer DelayedBy(float frames)
    {
        var copy = (EffectLayer)MemberwiseClone();
        copy.Wait += frames;
        return copy;
    }

    private static bool IsFlag(string word) => FieldsByWord.TryGetValue(word, out var field) && field.FieldType == typeof(bool);

    private void SetField(string word, string[] values, EffectLibrary library)
    {
        if (values.Length == 0 && !IsFlag(word)) throw new FormatException($"'{word}' has no value");
        if (word == "n")
        {
            var count = EffectParser.Number(values[0]);
            if (count is not (>= 0 and <= MaxParticles)) throw new FormatException($"there can't be more than {MaxParticles}");
            Count = (int)count;
            return;
        }
        if (!FieldsByWord.TryGetValue(word, out var field)) throw new FormatException($"unknown word '{word}'");
        field.SetValue(this, ParseValue(field.FieldType, values, library));
        // An angle above the ground only has a meaning around the vertical axis.
        if (word == "rise") Round = true;
    }

    private static object ParseValue(Type type, string[] values, EffectLibrary library)
    {
        if (type == typeof(bool)) return true;
        if (type == typeof(float)) return EffectParser.Number(values[0]);
        if (type == typeof(RandomRange)) return RandomRange.Read(values[0]);
        if (type == typeof(Curve)) return EffectParser.Curve(values);
        if (type == typeof(int[])) return Array.ConvertAll(values, tone => library.Tones[tone]);
        var numbers = Array.ConvertAll(values, EffectParser.Number);
        return type == typeof(Vector2) ? new Vector2(numbers[0], numbers[1]) : new Vector3(numbers[0], numbers[1], numbers.ElementAtOrDefault(2));
    }
}
