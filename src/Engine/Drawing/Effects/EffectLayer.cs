using System.Numerics;

namespace Engine;

public enum EffectKind { Flat, Dart, Ray, Mark, Lump, Spike, Tube, Arc, Beam, Bolt, Trail, Wave }

/// <summary>
/// One line of a recipe: particles or a surface of one kind. Times are frames at 30 a second, lengths units, angles degrees.
/// </summary>
public sealed class EffectLayer
{
    /// <summary>More particles than this are a slip of the pen, and would stop the game.</summary>
    private const int MostParticles = 500;

    private static readonly string[] UsualShapes =
        ["disc", "shard", "ray", "ring", "full", "full", "rain", "slash", "streak", "full", "streak", "full"];
    private static readonly string[] Flags = ["loop", "round", "there", "behind"];
    private static readonly Curve One = new(new CurveKey(0, 1));
    private static readonly Curve None = new(new CurveKey(0, 0));

    public EffectKind Kind;
    public int Shape;

    // When: the first birth; births spread over so many frames; born again until the effect is stopped.
    public int Count = 1;
    public float Wait, Over;
    public bool Loop;
    public EffectSpan Life = 8;

    // Where from and where to. Box: scattered so far to each side. There: at the target instead of the start.
    public Vector3 At, Box;
    public bool There;
    /// <summary>Distance from the middle at birth.</summary>
    public EffectSpan From = 0;
    public EffectSpan Speed = 0;
    /// <summary>Angle above the ground.</summary>
    public EffectSpan Rise = 0;
    /// <summary>All around the upright axis instead of in the plane of the picture.</summary>
    public bool Round;
    public float Aim, Cone = 360, Deep = 0.4f, Drag, Fall, Orbit, Bounce = -1;
    /// <summary>The distance at birth over life: "1 0" is drawn in.</summary>
    public Curve Path = One;

    // How it looks.
    public EffectSpan Size = 1, Long = 1, Turn = 0, Spin = 0;
    public Curve Grow = One, Fade = One, Cut = None;
    public Curve Tall = One, Head = One, Tail = None;
    public int[] Tint = [0], Shade = [2];
    /// <summary>Lean: in the picture; Tip: towards the camera; Yaw: around the upright.</summary>
    public float Solid = 1, Glow = 0.5f, Front, Lean, Tip, Yaw;
    /// <summary>Only the far half of a tube.</summary>
    public bool Behind;
    /// <summary>How thick the second tone is; squeezed from the sides; turns like a coin.</summary>
    public float Clear = 1, Narrow = 1, Flip;
    /// <summary>Twist: turns a pattern climbs on its way around; Shoot: frames until a beam reaches its target.</summary>
    public float Wide = 0.3f, Sweep = 120, Wrap = 1, Twist, Shoot = 1;
    public Vector2 Flow, Foot = new(1, 0), Top = new(1, 1), Edge;

    /// <summary>It stays until the effect is stopped, then shrinks within six frames.</summary>
    public bool Lasting => Loop && (Kind >= EffectKind.Tube || Count == 1 || Life.High > 999);

    internal static EffectLayer Read(string[] words, EffectBook book)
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
            while (next < words.Length && !Flags.Contains(key) && IsValue(words[next])) next++;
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

    private void Set(string key, string[] values, EffectBook book)
    {
        if (values.Length == 0 && !Flags.Contains(key)) throw new FormatException($"'{key}' has no value");
        switch (key)
        {
            case "n":
                if (N(0) is not (>= 0 and <= MostParticles)) throw new FormatException($"there can't be more than {MostParticles}");
                Count = (int)N(0);
                break;
            case "wait": Wait = N(0); break;
            case "over": Over = N(0); break;
            case "loop": Loop = true; break;
            case "life": Life = Span(); break;
            case "at": At = new Vector3(N(0), N(1), values.Length > 2 ? N(2) : 0); break;
            case "box": Box = new Vector3(N(0), N(1), N(2)); break;
            case "there": There = true; break;
            case "from": From = Span(); break;
            case "speed": Speed = Span(); break;
            case "round": Round = true; break;
            case "rise": (Rise, Round) = (Span(), true); break;
            case "aim": Aim = N(0); break;
            case "cone": Cone = N(0); break;
            case "deep": Deep = N(0); break;
            case "drag": Drag = N(0); break;
            case "fall": Fall = N(0); break;
            case "orbit": Orbit = N(0); break;
            case "bounce": Bounce = N(0); break;
            case "path": Path = OverLife(); break;
            case "size": Size = Span(); break;
            case "long": Long = Span(); break;
            case "turn": Turn = Span(); break;
            case "spin": Spin = Span(); break;
            case "grow": Grow = OverLife(); break;
            case "fade": Fade = OverLife(); break;
            case "cut": Cut = OverLife(); break;
            case "tall": Tall = OverLife(); break;
            case "head": Head = OverLife(); break;
            case "tail": Tail = OverLife(); break;
            case "tint": Tint = Array.ConvertAll(values, c => book.Tones[c]); break;
            case "shade": Shade = Array.ConvertAll(values, c => book.Tones[c]); break;
            case "solid": Solid = N(0); break;
            case "glow": Glow = N(0); break;
            case "clear": Clear = N(0); break;
            case "narrow": Narrow = N(0); break;
            case "flip": Flip = N(0); break;
            case "twist": Twist = N(0); break;
            case "shoot": Shoot = N(0); break;
            case "behind": Behind = true; break;
            case "front": Front = N(0); break;
            case "lean": Lean = N(0); break;
            case "tip": Tip = N(0); break;
            case "yaw": Yaw = N(0); break;
            case "wide": Wide = N(0); break;
            case "sweep": Sweep = N(0); break;
            case "wrap": Wrap = N(0); break;
            case "flow": Flow = Pair(); break;
            case "foot": Foot = Pair(); break;
            case "top": Top = Pair(); break;
            case "edge": Edge = Pair(); break;
            default: throw new FormatException($"unknown word '{key}'");
        }

        float N(int index) => EffectText.Number(values[index]);
        EffectSpan Span() => EffectSpan.Read(values[0]);
        Curve OverLife() => EffectText.Curve(values);
        Vector2 Pair() => new(N(0), N(1));
    }
}
