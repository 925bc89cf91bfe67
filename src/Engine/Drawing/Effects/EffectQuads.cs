using System.Numerics;

namespace Engine;

/// <summary>
/// Turns running effects into one list of quads. Particles have no state: everything is computed from the effect's age and a table of
/// random numbers.
/// </summary>
public sealed partial class EffectQuads
{
    private const float Frames = 30;
    private const float Rad = EulerAngles.DegToRad;

    private static readonly float[] Rolls = MakeRolls();
    private static readonly Vector3 Sun = Vector3.Normalize(new Vector3(-0.45f, 0.8f, 0.5f));

    private Vector3 eye, right, up;
    private PlayingEffect now = null!;
    private EffectLayer layer = null!;
    // Cosine and sine of the effect's direction, first without and then with the layer's lean.
    private float turnCos, turnSin, cos, sin;
    // The particle's lifetime in frames, and the share of it that has passed.
    private float span, life;
    // The effect's factors on the speed, size and fall of this particle.
    private float speedUp, grain, weight;
    // The values that all corners of a particle share.
    private EffectVertex ink;

    /// <summary>Four corners for each quad. The array grows to the largest drawn frame so far.</summary>
    public EffectVertex[] Corners { get; private set; } = new EffectVertex[4096];
    public int Count { get; private set; }
    /// <summary>Places where trembling air distorts the picture.</summary>
    public List<(Vector3 At, float Radius, float Strength)> Waves { get; } = [];

    public void Begin(Vector3 from, Vector3 forward, Vector3 top)
    {
        eye = from;
        right = Vector3.Normalize(Vector3.Cross(forward, top));
        up = Vector3.Cross(right, forward);
        Count = 0;
        Waves.Clear();
    }

    public void Add(PlayingEffect effect)
    {
        now = effect;
        (turnSin, turnCos) = MathF.SinCos(effect.Turn * Rad);
        for (var number = 0; number < effect.Recipe.Layers.Count; number++)
        {
            layer = effect.Recipe.Layers[number];
            (sin, cos) = MathF.SinCos((effect.Turn + layer.Lean) * Rad);
            var first = Count;
            for (var i = 0; i < layer.Count; i++) AddParticle(i, number);
            if (layer is { Kind: EffectKind.Flat, Solid: > 0, Round: true }) FarFirst(first);
        }
    }

    private static float[] MakeRolls()
    {
        var random = new Random(7);
        var rolls = new float[4096];
        for (var i = 0; i < rolls.Length; i++) rolls[i] = random.NextSingle();
        return rolls;
    }

    /// <summary>
    /// A random number from 0 to 1 that a particle keeps while it lives. Each use has its own <paramref name="which"/>, so that its size, speed
    /// and turn don't depend on each other.
    /// </summary>
    private static float Roll(int seed, int which) => Rolls[(seed + which * 1031) & 4095];

    private void AddParticle(int i, int number)
    {
        if (!IsAlive(i, number, out var age, out var seed)) return;
        var l = layer;
        var there = l.Lasting ? Math.Clamp(MathF.Min((now.Age - l.Wait + 1) / 4, 1 - (now.Age - now.Stopped) / 6), 0, 1) : 1;
        var size = l.Size.At(Roll(seed, 3)) * l.Grow.Evaluate(life) * now.Size * grain * there;
        if (there == 0 || size <= 0 && l.Size.High > 0) return;
        ink = new EffectVertex
        {
            Tint = Pack(Tone(l.Tint)),
            Shade = Pack(Tone(l.Shade) * new Vector4(1, 1, 1, l.Clear)),
            Cell = (byte)l.Shape,
            Cut = (byte)Math.Clamp(l.Cut.Evaluate(life) * 255, 0, 255),
            Glow = (byte)(l.Glow * 255),
            Solid = (byte)(l.Solid * 255),
        };
        var at = Position(i, seed, age);
        if (l.Bounce >= 0) at.Y += size * 0.8f;
        if (l.Front != 0) at += Vector3.Normalize(eye - at) * l.Front;
        AddShape(i, seed, age, at, size);
    }

    /// <summary>
    /// Whether a particle is alive now. If so, gives its age in frames and its random seed, which changes with each round of a loop.
    /// </summary>
    private bool IsAlive(int i, int number, out float age, out int seed)
    {
        var l = layer;
        var born = l.Wait + l.Over * Fraction(i * 0.618034f);
        (age, seed) = (now.Age - born, 0);
        if (age < 0 || !l.Loop && age >= l.Life.High) return false;
        var cycle = 0;
        if (l.Loop)
        {
            if (born > now.Stopped) return false;
            var period = MathF.Max(l.Over, l.Life.High);
            cycle = (int)((MathF.Min(now.Age, now.Stopped) - born) / period);
            age -= cycle * period;
        }
        seed = now.Seed * 7919 + number * 613 + i * 97 + cycle * 389;
        span = l.Life.At(Roll(seed, 0));
        if (age >= span) return false;
        life = age / span;
        var (share, roll) = (born / MathF.Max(now.Recipe.Time, 1), Roll(seed, 40));
        (speedUp, grain, weight) = (now.Speed.At(share, roll), now.Grain.At(share, roll), now.Fall.At(share, roll));
        return true;
    }

    private void AddShape(int i, int seed, float age, Vector3 at, float size)
    {
        var l = layer;
        var turn = (l.Turn.At(Roll(seed, 4)) + l.Spin.At(Roll(seed, 5)) * age / Frames) * Rad;
        var slim = l.Long.At(Roll(seed, 6));
        switch (l.Kind)
        {
            case EffectKind.Flat: Flat(at, size, slim, turn, age, seed); break;
            case EffectKind.Dart:
                life -= 0.4f / span;
                Along(at, at - Position(i, seed, age - 0.4f), size, slim, 0);
                break;
            case EffectKind.Ray: Along(at, Direction(i, seed), size, slim, 0.5f); break;
            case EffectKind.Mark: Mark(at, size, slim, turn); break;
            case EffectKind.Lump: Lump(at, size, seed, age / Frames); break;
            case EffectKind.Spike: Spike(at, Direction(i, seed), size, slim, seed); break;
            case EffectKind.Tube: Tube(at, size, turn); break;
            case EffectKind.Arc: Arc(at, size, turn); break;
            case EffectKind.Beam: Strip(Between(at, now.To), size * l.Wide); break;
            case EffectKind.Trail: Strip(now.Path, size * l.Wide); break;
            case EffectKind.Bolt: Bolt(at, l.Size.High > 0 ? at + Direction(i, seed) * size : now.To, seed + (int)(age / 2) * 211); break;
            case EffectKind.Wave: Waves.Add((at, size, l.Wide * l.Fade.Evaluate(life))); break;
        }
    }

    /// <summary>Converts a vector from the effect's own directions (x ahead, y up) to the space that the effect is drawn in.</summary>
    private Vector3 Turned(Vector3 v, float c, float s) => new((v.X * c - v.Y * s) * (now.Left ? -1 : 1), v.X * s + v.Y * c, v.Z);

    private Vector3 Turned(Vector3 v) => Turned(v, cos, sin);

    private Vector3 Direction(int i, int seed)
    {
        var l = layer;
        var (s, c) = MathF.SinCos((l.Aim + l.Cone * ((i + Roll(seed, 1)) / l.Count - 0.5f) + l.Orbit * life) * Rad);
        if (!l.Round) return Turned(new Vector3(c, s, (Roll(seed, 2) * 2 - 1) * l.Deep));
        var (high, flat) = MathF.SinCos(l.Rise.At(Roll(seed, 2)) * Rad);
        return Turned(new Vector3(c * flat, high, s * flat));
    }

    private Vector3 Position(int i, int seed, float age)
    {
        var l = layer;
        var t = age / Frames;
        var speed = l.Speed.At(Roll(seed, 7)) * speedUp;
        var fall = l.Fall * weight * now.Size;
        var way = l.From.At(Roll(seed, 8)) * l.Path.Evaluate(life) + speed * (l.Drag > 0 ? (1 - MathF.Exp(-l.Drag * t)) / l.Drag : t);
        var direction = Direction(i, seed);
        var offset = l.At + new Vector3(Roll(seed, 21) * 2 - 1, Roll(seed, 22) * 2 - 1, Roll(seed, 23) * 2 - 1) * l.Box;
        var position = (l.There ? now.To : now.At) + (Turned(offset, turnCos, turnSin) + direction * way) * now.Size;
        if (l.Bounce < 0) return position - new Vector3(0, fall * t * t / 2, 0);
        position.Y = Hop(now.At.Y - now.Ground + offset.Y * now.Size, direction.Y * speed * now.Size, fall, l.Bounce, t) + now.Ground;
        return position;
    }

    /// <summary>The height of a falling particle that bounces, lower each time.</summary>
    private static float Hop(float y, float speed, float fall, float bounce, float t)
    {
        for (var hop = 0; hop < 4; hop++)
        {
            var land = MathF.Sqrt(speed * speed + 2 * fall * MathF.Max(y, 0));
            var down = (speed + land) / fall;
            if (t < down) return y + speed * t - fall * t * t / 2;
            (y, speed, t) = (0, land * bounce, t - down);
        }
        return 0;
    }

    private Vector4 Tone(int[] tones)
    {
        var x = life * (tones.Length - 1);
        var from = Math.Clamp((int)x, 0, tones.Length - 1);
        var to = Math.Min(from + 1, tones.Length - 1);
        var tone = Vector4.Lerp(now.Colours[tones[from]], now.Colours[tones[to]], x - from) * now.Tint;
        tone.W *= layer.Fade.Evaluate(life);
        return tone;
    }

    private static uint Pack(Vector4 colour)
    {
        colour = Vector4.Clamp(colour, Vector4.Zero, Vector4.One) * 255;
        return (uint)colour.X | (uint)colour.Y << 8 | (uint)colour.Z << 16 | (uint)colour.W << 24;
    }

    private void Corner(int which, Vector3 at, float u, float v, float cut = 0)
    {
        if (Count * 4 == Corners.Length) MakeRoom();
        ref var corner = ref Corners[Count * 4 + which];
        corner = ink;
        corner.Position = at;
        corner.Uv = new Vector2(u, v);
        if (cut != 0) corner.Cut = (byte)Math.Clamp(corner.Cut + cut * 255, 0, 255);
    }

    private void MakeRoom()
    {
        var more = new EffectVertex[Corners.Length * 2];
        Corners.CopyTo(more, 0);
        Corners = more;
    }

    private void Quad(Vector3 at, Vector3 x, Vector3 y, float u = 0, float wrap = 1)
    {
        Corner(0, at - x + y, u + 0.004f, 0.004f);
        Corner(1, at + x + y, u + wrap - 0.004f, 0.004f);
        Corner(2, at + x - y, u + wrap - 0.004f, 0.996f);
        Corner(3, at - x - y, u + 0.004f, 0.996f);
        Count++;
    }

    private void Flat(Vector3 at, float size, float slim, float turn, float age, int seed)
    {
        var (s, c) = MathF.SinCos(now.Left ? -turn - now.Turn * Rad : turn + now.Turn * Rad);
        var wide = size * layer.Narrow * (now.Left ? -1 : 1);
        var flip = layer.Flip == 0 ? 1 : MathF.Cos(layer.Flip * Rad * age / Frames + seed);
        Quad(at, (right * c * wide + up * s * size) * flip, (up * c * size - right * s * wide) * slim);
    }

    private void Mark(Vector3 at, float size, float slim, float turn)
    {
        var (s, c) = MathF.SinCos(turn);
        at.Y = now.Ground + 0.012f;
        Quad(at, new Vector3(c, 0, s) * size, new Vector3(s, 0, -c) * size * slim, layer.Flow.X * now.Age / Frames, layer.Wrap);
    }

    /// <summary>A long shape along its direction. With an anchor of 0 it is centred on its position, with 0.5 it begins there.</summary>
    private void Along(Vector3 at, Vector3 direction, float length, float thin, float anchor)
    {
        var u = Vector3.Dot(direction, right);
        var v = Vector3.Dot(direction, up);
        var half = length / 2 / (MathF.Sqrt(u * u + v * v) + 1e-6f);
        var x = (right * u + up * v) * half;
        Quad(at + x * anchor * 2, x, (up * u - right * v) * half / thin * 4);
    }

    private void FarFirst(int first)
    {
        Span<EffectVertex> hold = stackalloc EffectVertex[4];
        for (var i = first + 1; i < Count; i++)
        {
            for (var k = i; k > first && Far(k) > Far(k - 1); k--)
            {
                var a = Corners.AsSpan(k * 4, 4);
                var b = Corners.AsSpan(k * 4 - 4, 4);
                a.CopyTo(hold);
                b.CopyTo(a);
                hold.CopyTo(b);
            }
        }

        float Far(int quad) => Vector3.DistanceSquared(Corners[quad * 4].Position + Corners[quad * 4 + 2].Position, eye * 2);
    }
}
