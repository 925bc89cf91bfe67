using System.Numerics;

namespace Engine;

/// <summary>
/// Turns running effects into one list of quads. Particles have no state: everything is computed from the effect's age and a table of
/// random numbers.
/// </summary>
public sealed partial class EffectQuads
{
    internal const float FramesPerSecond = 30;
    private const float DegToRad = EulerAngles.DegToRad;

    private Vector3 eye, right, up;
    private PlayingEffect effect = null!;
    private EffectLayer layer = null!;
    private Particle particle;
    // The effect's rotation in the plane of the picture, without and with the layer's lean.
    private (float Sin, float Cos) effectTurn, layerTurn;
    // What all corners of the particle have in common.
    private EffectVertex look;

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

    public void Add(PlayingEffect playing)
    {
        effect = playing;
        effectTurn = MathF.SinCos(effect.Turn * DegToRad);
        for (var layerIndex = 0; layerIndex < effect.Recipe.Layers.Count; layerIndex++)
        {
            layer = effect.Recipe.Layers[layerIndex];
            layerTurn = MathF.SinCos((effect.Turn + layer.Lean) * DegToRad);
            var first = Count;
            for (var index = 0; index < layer.Count; index++)
            {
                if (SelectIfAlive(layerIndex, index)) AddParticle();
            }
            if (layer is { Kind: EffectKind.Flat, Solid: > 0, Round: true }) SortFarthestFirst(first);
        }
    }

    private void AddParticle()
    {
        var presence = layer.Lasting ? Presence() : 1;
        var size = layer.Size.At(Roll(Trait.Size)) * layer.Grow.Evaluate(particle.Progress) * effect.Size * particle.SizeFactor * presence;
        // A bolt without a size is drawn too: it reaches to the target.
        if (presence == 0 || size <= 0 && layer.Size.High > 0) return;
        look = new EffectVertex
        {
            Tint = Pack(Colour(layer.Tint)),
            Shade = Pack(Colour(layer.Shade) * new Vector4(1, 1, 1, layer.Clear)),
            Cell = (byte)layer.Shape,
            Cut = (byte)Math.Clamp(layer.Cut.Evaluate(particle.Progress) * 255, 0, 255),
            Glow = (byte)(layer.Glow * 255),
            Solid = (byte)(layer.Solid * 255),
        };
        var at = Position();
        // A bouncing piece lies on the ground, not half in it.
        if (layer.Bounce >= 0) at.Y += size * 0.8f;
        if (layer.Front != 0) at += Vector3.Normalize(eye - at) * layer.Front;
        AddShape(at, size);
    }

    /// <summary>A factor on the size of a lasting layer: it grows within four frames, and shrinks within six after the effect was stopped.</summary>
    private float Presence() => Math.Clamp(MathF.Min((effect.Age - layer.Wait + 1) / 4, 1 - (effect.Age - effect.Stopped) / 6), 0, 1);

    private void AddShape(Vector3 at, float size)
    {
        var turn = (layer.Turn.At(Roll(Trait.Turn)) + layer.Spin.At(Roll(Trait.Spin)) * particle.Age / FramesPerSecond) * DegToRad;
        var aspect = layer.Long.At(Roll(Trait.Aspect));
        switch (layer.Kind)
        {
            case EffectKind.Flat: Flat(at, size, aspect, turn); break;
            case EffectKind.Dart: Along(at, at - PositionBefore(0.4f), size, aspect, 0); break;
            case EffectKind.Ray: Along(at, Direction(), size, aspect, 0.5f); break;
            case EffectKind.Mark: Mark(at, size, aspect, turn); break;
            case EffectKind.Lump: Lump(at, size); break;
            case EffectKind.Spike: Spike(at, Direction(), size, aspect); break;
            case EffectKind.Tube: Tube(at, size, turn); break;
            case EffectKind.Arc: Arc(at, size, turn); break;
            case EffectKind.Beam: Strip(Between(at, effect.To), size * layer.Wide); break;
            case EffectKind.Trail: Strip(effect.Path, size * layer.Wide); break;
            case EffectKind.Bolt: Bolt(at, layer.Size.High > 0 ? at + Direction() * size : effect.To); break;
            case EffectKind.Wave: Waves.Add((at, size, layer.Wide * layer.Fade.Evaluate(particle.Progress))); break;
        }
    }

    /// <summary>The colour that the particle has reached on its way through the tones.</summary>
    private Vector4 Colour(int[] tones)
    {
        var reached = particle.Progress * (tones.Length - 1);
        var from = Math.Clamp((int)reached, 0, tones.Length - 1);
        var to = Math.Min(from + 1, tones.Length - 1);
        var colour = Vector4.Lerp(effect.Colours[tones[from]], effect.Colours[tones[to]], reached - from) * effect.Tint;
        colour.W *= layer.Fade.Evaluate(particle.Progress);
        return colour;
    }

    private static uint Pack(Vector4 colour)
    {
        colour = Vector4.Clamp(colour, Vector4.Zero, Vector4.One) * 255;
        return (uint)colour.X | (uint)colour.Y << 8 | (uint)colour.Z << 16 | (uint)colour.W << 24;
    }

    /// <summary>A shape that faces the camera.</summary>
    private void Flat(Vector3 at, float size, float aspect, float turn)
    {
        var angle = turn + effect.Turn * DegToRad;
        var (sin, cos) = MathF.SinCos(effect.Left ? -angle : angle);
        var width = size * layer.Narrow * (effect.Left ? -1 : 1);
        var flip = layer.Flip == 0 ? 1 : MathF.Cos(layer.Flip * DegToRad * particle.Age / FramesPerSecond + particle.Seed);
        Quad(at, (right * cos * width + up * sin * size) * flip, (up * cos * size - right * sin * width) * aspect);
    }

    /// <summary>A shape on the ground, slightly raised so that the ground doesn't cover it.</summary>
    private void Mark(Vector3 at, float size, float aspect, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn);
        at.Y = effect.Ground + 0.012f;
        var flow = layer.Flow.X * effect.Age / FramesPerSecond;
        Quad(at, new Vector3(cos, 0, sin) * size, new Vector3(sin, 0, -cos) * size * aspect, flow, layer.Wrap);
    }

    /// <summary>A long shape along its direction. With an anchor of 0 it is centred on its position, with 0.5 it begins there.</summary>
    private void Along(Vector3 at, Vector3 direction, float length, float aspect, float anchor)
    {
        // The direction as it is seen in the picture.
        var x = Vector3.Dot(direction, right);
        var y = Vector3.Dot(direction, up);
        var scale = length / 2 / (MathF.Sqrt(x * x + y * y) + 1e-6f);
        var half = (right * x + up * y) * scale;
        Quad(at + half * anchor * 2, half, (up * x - right * y) * scale / aspect * 4);
    }

    /// <summary>
    /// A parallelogram around its middle: <paramref name="x"/> leads to its right edge, <paramref name="y"/> to its upper one. The shape begins at
    /// <paramref name="start"/> and is repeated <paramref name="wrap"/> times.
    /// </summary>
    private void Quad(Vector3 middle, Vector3 x, Vector3 y, float start = 0, float wrap = 1)
    {
        // At the very edge the shape would begin anew.
        const float edge = 0.004f;
        var (left, end) = (start + edge, start + wrap - edge);
        Corner(0, middle - x + y, left, edge);
        Corner(1, middle + x + y, end, edge);
        Corner(2, middle + x - y, end, 1 - edge);
        Corner(3, middle - x - y, left, 1 - edge);
        Count++;
    }

    /// <summary>A quad that is filled with the middle of its shape.</summary>
    private void FilledQuad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        Corner(0, a, 0.5f, 0.5f);
        Corner(1, b, 0.5f, 0.5f);
        Corner(2, c, 0.5f, 0.5f);
        Corner(3, d, 0.5f, 0.5f);
        Count++;
    }

    /// <summary>Sets a corner of the next quad. <paramref name="cut"/> is what is cut away there in addition to the layer's own cut.</summary>
    private void Corner(int index, Vector3 position, float u, float v, float cut = 0)
    {
        if (Count * 4 == Corners.Length) MakeRoom();
        ref var corner = ref Corners[Count * 4 + index];
        corner = look;
        corner.Position = position;
        corner.Uv = new Vector2(u, v);
        if (cut != 0) corner.Cut = (byte)Math.Clamp(corner.Cut + cut * 255, 0, 255);
    }

    private void MakeRoom()
    {
        var more = new EffectVertex[Corners.Length * 2];
        Corners.CopyTo(more, 0);
        Corners = more;
    }

    /// <summary>Sorts the quads from <paramref name="first"/> on, so that near ones cover far ones.</summary>
    private void SortFarthestFirst(int first)
    {
        Span<EffectVertex> held = stackalloc EffectVertex[4];
        for (var next = first + 1; next < Count; next++)
        {
            for (var quad = next; quad > first && Distance(quad) > Distance(quad - 1); quad--)
            {
                var farther = Corners.AsSpan(quad * 4, 4);
                var nearer = Corners.AsSpan(quad * 4 - 4, 4);
                farther.CopyTo(held);
                nearer.CopyTo(farther);
                held.CopyTo(nearer);
            }
        }

        // Opposite corners add up to twice the middle.
        float Distance(int quad) => Vector3.DistanceSquared(Corners[quad * 4].Position + Corners[quad * 4 + 2].Position, eye * 2);
    }
}
