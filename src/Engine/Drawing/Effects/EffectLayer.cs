using System.Numerics;
using System.Reflection;

namespace Engine;

public enum EffectKind { Flat, Dart, Ray, Mark, Lump, Spike, Tube, Arc, Beam, Bolt, Trail, Wave }

/// <summary>
/// One line of a recipe: particles or a surface of one kind. Each word of the line is the name of a public field here, except "n", the
/// number of particles. Times are frames at 30 a second, lengths units, angles degrees.
/// </summary>
public sealed class EffectLayer
{
    /// <summary>A recipe with more particles than this must be a typing error, and would freeze the game.</summary>
    private const int MostParticles = 500;

    private static readonly string[] UsualShapes =
        ["disc", "shard", "ray", "ring", "full", "full", "rain", "slash", "streak", "full", "streak", "full"];
    private static readonly Dictionary<string, FieldInfo> Words =
        typeof(EffectLayer).GetFields(BindingFlags.Instance | BindingFlags.Public).ToDictionary(static field => field.Name.ToLowerInvariant());
    private static readonly Curve One = new(new CurveKey(0, 1));
    private static readonly Curve None = new(new CurveKey(0, 0));

    public EffectKind Kind { get; private init; }
    public int Shape { get; private set; }
    public int Count { get; private set; } = 1;

    // Timing. Wait: frames until the first particle; Over: frames over which the particles appear; Loop: repeats until the effect is
    // stopped.
    public float Wait, Over;
    public bool Loop;
    public RandomRange Life = 8;

    // Position. Box: the random offset to each side; There: starts at the target instead of at the effect.
    public Vector3 At, Box;
    public bool There;
    /// <summary>Distance from the middle at birth.</summary>
    public RandomRange From = 0;
    public RandomRange Speed = 0;
    /// <summary>Angle above the ground.</summary>
    public RandomRange Rise = 0;
    /// <summary>Spreads around the vertical axis instead of in the plane of the picture.</summary>
    public bool Round;
    public float Aim, Cone = 360, Deep = 0.4f, Drag, Fall, Orbit, Bounce = -1;
    /// <summary>A factor on the distance at birth over the particle's life: "1 0" pulls it to the middle.</summary>
    public Curve Path = One;

    // Appearance.
    public RandomRange Size = 1, Long = 1, Turn = 0, Spin = 0;
    public Curve Grow = One, Fade = One, Cut = None;
    public Curve Tall = One, Head = One, Tail = None;
    public int[] Tint = [0], Shade = [2];
    /// <summary>Lean, Tip and Yaw are rotations: in the plane of the picture, towards the camera, and around the vertical axis.</summary>
    public float Solid = 1, Glow = 0.5f, Front, Lean, Tip, Yaw;
    /// <summary>Draws only the far half of a tube.</summary>
    public bool Behind;
    /// <summary>Clear: the opacity of the second tone; Narrow: a factor on the width; Flip: the speed of spinning like a coin.</summary>
    public float Clear = 1, Narrow = 1, Flip;
    /// <summary>
    /// Twist: by how many of its own heights a pattern climbs on its way around; Shoot: frames until a beam reaches its target.
    /// </summary>
    public float Wide = 0.3f, Sweep = 120, Wrap = 1, Twist, Shoot = 1;
    public Vector2 Flow, Foot = new(1, 0), Top = new(1, 1), Edge;

    /// <summary>Whether the layer stays until the effect is stopped, and then shrinks within six frames.</summary>
    public bool Lasting => Loop && (Kind >= EffectKind.Tube || Count == 1 || Life.High > 999);

    internal static EffectLayer Read(string[] words, EffectLibrary book)
    {
        var layer = new EffectLayer { Kind = Enum.Parse<EffectKind>(words[0], true) };
        if (layer.Kind is EffectKind.Spike or EffectKind.Lump) (layer.Glow, layer.Shade) = (0, [3]);
        if (layer.Kind is EffectKind.Beam or EffectKind.Trail) layer.Foot = Vector2.One;
        layer.Shape = book.Shapes[UsualShapes[(int)layer.Kind]];
        var next = 1;
        if (words.Length > 1 && book.Shapes.TryGetValue(words[1], out var shape)) (layer.Shape, next) = (shape, 2);
        while (next < words.Length)
        {
            var key = words[next++];
            var from = next;
            while (next < words.Length && !IsFlag(key) && IsValue(words[next])) next++;
            layer.Set(key, words[from..next], book);

            bool IsValue(string word)
                => char.IsDigit(word[0]) || word[0] is '.' or '-' || key is "tint" or "shade" && book.Tones.ContainsKey(word);
        }
        return layer;
    }

    internal EffectLayer After(float frames)
    {
        var later = (EffectLayer)MemberwiseClone();
        later.Wait += frames;
        return later;
    }

    private static bool IsFlag(string word) => Words.TryGetValue(word, out var field) && field.FieldType == typeof(bool);

    private void Set(string word, string[] values, EffectLibrary book)
    {
        if (values.Length == 0 && !IsFlag(word)) throw new FormatException($"'{word}' has no value");
        if (word == "n")
        {
            if (EffectParser.Number(values[0]) is not (>= 0 and <= MostParticles and var count)) throw new FormatException($"there can't be more than {MostParticles}");
            Count = (int)count;
            return;
        }
        if (!Words.TryGetValue(word, out var field)) throw new FormatException($"unknown word '{word}'");
        field.SetValue(this, Read(field.FieldType, values, book));
        // An angle above the ground only has a meaning around the vertical axis.
        Round |= word == "rise";
    }

    private static object Read(Type type, string[] values, EffectLibrary book)
    {
        if (type == typeof(bool)) return true;
        if (type == typeof(float)) return EffectParser.Number(values[0]);
        if (type == typeof(RandomRange)) return RandomRange.Read(values[0]);
        if (type == typeof(Curve)) return EffectParser.Curve(values);
        if (type == typeof(int[])) return Array.ConvertAll(values, tone => book.Tones[tone]);
        var numbers = Array.ConvertAll(values, EffectParser.Number);
        return type == typeof(Vector2) ? new Vector2(numbers[0], numbers[1]) : new Vector3(numbers[0], numbers[1], numbers.ElementAtOrDefault(2));
    }
}
