using System.Numerics;

namespace Engine;

/// <summary>
/// Converts running effects to one list of quads. Particles have no state: everything is computed from the effect's age and a table of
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
    // The effect's rotation in the plane of the screen, without and with the layer's lean.
    private (float Sin, float Cos) effectRotation, layerRotation;
    // What all corners of the particle have in common.
    private EffectVertex vertexTemplate;

    /// <summary>Four corners for each quad. The array grows to the largest drawn frame so far.</summary>
    public EffectVertex[] Corners { get; private set; } = new EffectVertex[4096];
    public int Count { get; private set; }
    /// <summary>Where shimmering air distorts the frame.</summary>
    public List<(Vector3 Position, float Radius, float Strength)> Waves { get; } = [];

    public void Begin(Vector3 eyePosition, Vector3 forward, Vector3 upward)
    {
        eye = eyePosition;
        right = Vector3.Normalize(Vector3.Cross(forward, upward));
        up = Vector3.Cross(right, forward);
        Count = 0;
        Waves.Clear();
    }

    public void Add(PlayingEffect playingEffect)
    {
        effect = playingEffect;
        effectRotation = MathF.SinCos(effect.Angle * DegToRad);
        for (var layerIndex = 0; layerIndex < effect.Recipe.Layers.Count; layerIndex++)
        {
            layer = effect.Recipe.Layers[layerIndex];
            layerRotation = MathF.SinCos((effect.Angle + layer.Lean) * DegToRad);
            var firstQuad = Count;
            for (var index = 0; index < layer.Count; index++)
            {
                if (SelectIfAlive(layerIndex, index)) AddParticle();
            }
            if (layer is { Kind: EffectKind.Flat, Solid: > 0, Round: true }) SortFarthestFirst(firstQuad);
        }
    }

    private void AddParticle()
    {
        var presence = layer.IsLasting ? Presence() : 1;
        var size = layer.Size.At(Roll(Trait.Size)) * layer.Grow.Evaluate(particle.Progress) * effect.Size * particle.SizeFactor * presence;
        if (presence == 0) return;
        // A bolt without a size is drawn too: it reaches to the target.
        if (size <= 0 && layer.Size.Max > 0) return;
        vertexTemplate = new EffectVertex
        {
            Tint = Pack(CurrentColor(layer.Tint)),
            Shade = Pack(CurrentColor(layer.Shade) * new Vector4(1, 1, 1, layer.ShadeOpacity)),
            Cell = (byte)layer.Shape,
            Cut = (byte)Math.Clamp(layer.Cut.Evaluate(particle.Progress) * 255, 0, 255),
            Glow = (byte)(layer.Glow * 255),
            Solid = (byte)(layer.Solid * 255),
        };
        var position = Position();
        // A bouncing piece lies on the ground, not half in it.
        if (layer.Bounce >= 0) position.Y += size * 0.8f;
        if (layer.CameraOffset != 0) position += Vector3.Normalize(eye - position) * layer.CameraOffset;
        AddShape(position, size);
    }

    /// <summary>A factor on the size of a lasting layer: it grows within four frames, and shrinks after the effect was stopped.</summary>
    private float Presence()
    {
        var growth = (effect.Age - layer.Wait + 1) / 4;
        var remaining = 1 - (effect.Age - effect.StopAge) / EffectLayer.FadeOutFrames;
        return Math.Clamp(MathF.Min(growth, remaining), 0, 1);
    }

    private void AddShape(Vector3 position, float size)
    {
        var angle = (layer.Turn.At(Roll(Trait.Turn)) + layer.Spin.At(Roll(Trait.Spin)) * particle.Age / FramesPerSecond) * DegToRad;
        var aspect = layer.Aspect.At(Roll(Trait.Aspect));
        switch (layer.Kind)
        {
            case EffectKind.Flat: AddFlat(position, size, aspect, angle); break;
            case EffectKind.Dart: AddLongShape(position, position - PositionBefore(0.4f), size, aspect, anchor: 0); break;
            case EffectKind.Ray: AddLongShape(position, Direction(), size, aspect, anchor: 0.5f); break;
            case EffectKind.Mark: AddMark(position, size, aspect, angle); break;
            case EffectKind.Lump: AddLump(position, size); break;
            case EffectKind.Spike: AddSpike(position, Direction(), size, aspect); break;
            case EffectKind.Tube: AddTube(position, size, angle); break;
            case EffectKind.Arc: AddArc(position, size, angle); break;
            case EffectKind.Beam: AddStrip(ComputeBeamPath(position, effect.TargetPosition), size * layer.Wide); break;
            case EffectKind.Trail: AddStrip(effect.Path, size * layer.Wide); break;
            case EffectKind.Bolt: AddBolt(position, layer.Size.Max > 0 ? position + Direction() * size : effect.TargetPosition); break;
            case EffectKind.Wave: Waves.Add((position, size, layer.Wide * layer.Fade.Evaluate(particle.Progress))); break;
        }
    }

    /// <summary>The color that the particle has reached in its series of tones.</summary>
    private Vector4 CurrentColor(int[] tones)
    {
        var tonePosition = particle.Progress * (tones.Length - 1);
        var fromTone = Math.Clamp((int)tonePosition, 0, tones.Length - 1);
        var toTone = Math.Min(fromTone + 1, tones.Length - 1);
        var color = Vector4.Lerp(effect.Colors[tones[fromTone]], effect.Colors[tones[toTone]], tonePosition - fromTone) * effect.Tint;
        color.W *= layer.Fade.Evaluate(particle.Progress);
        return color;
    }

    private static uint Pack(Vector4 color)
    {
        color = Vector4.Clamp(color, Vector4.Zero, Vector4.One) * 255;
        return (uint)color.X | (uint)color.Y << 8 | (uint)color.Z << 16 | (uint)color.W << 24;
    }

    /// <summary>A shape that faces the camera.</summary>
    private void AddFlat(Vector3 position, float size, float aspect, float shapeAngle)
    {
        var angle = shapeAngle + effect.Angle * DegToRad;
        var (sin, cos) = MathF.SinCos(effect.IsMirrored ? -angle : angle);
        var width = size * layer.WidthFactor * (effect.IsMirrored ? -1 : 1);
        var flip = layer.Flip == 0 ? 1 : MathF.Cos(layer.Flip * DegToRad * particle.Age / FramesPerSecond + particle.Seed);
        AddQuad(position, (right * cos * width + up * sin * size) * flip, (up * cos * size - right * sin * width) * aspect);
    }

    /// <summary>A shape on the ground, slightly raised so that the ground doesn't cover it.</summary>
    private void AddMark(Vector3 position, float size, float aspect, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        position.Y = effect.GroundHeight + 0.012f;
        var flow = layer.Flow.X * effect.Age / FramesPerSecond;
        AddQuad(position, new Vector3(cos, 0, sin) * size, new Vector3(sin, 0, -cos) * size * aspect, flow, layer.Wrap);
    }

    /// <summary>A long shape along its direction. With an anchor of 0 it is centered on its position, with 0.5 it begins there.</summary>
    private void AddLongShape(Vector3 position, Vector3 direction, float length, float aspect, float anchor)
    {
        // The direction as it is seen on the screen.
        var x = Vector3.Dot(direction, right);
        var y = Vector3.Dot(direction, up);
        var scale = length / 2 / (MathF.Sqrt(x * x + y * y) + 1e-6f);
        var halfAxis = (right * x + up * y) * scale;
        AddQuad(position + halfAxis * anchor * 2, halfAxis, (up * x - right * y) * scale / aspect * 4);
    }

    /// <summary>
    /// A parallelogram around its center: <paramref name="x"/> leads to its right edge, <paramref name="y"/> to its upper one. The shape begins
    /// at <paramref name="start"/> and is repeated <paramref name="wrap"/> times.
    /// </summary>
    private void AddQuad(Vector3 center, Vector3 x, Vector3 y, float start = 0, float wrap = 1)
    {
        // At the very edge the shape would begin anew.
        const float edge = 0.004f;
        var (startU, endU) = (start + edge, start + wrap - edge);
        SetCorner(0, center - x + y, startU, edge);
        SetCorner(1, center + x + y, endU, edge);
        SetCorner(2, center + x - y, endU, 1 - edge);
        SetCorner(3, center - x - y, startU, 1 - edge);
        Count++;
    }

    /// <summary>A quad that is filled with the center of its shape.</summary>
    private void AddFilledQuad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        SetCorner(0, a, 0.5f, 0.5f);
        SetCorner(1, b, 0.5f, 0.5f);
        SetCorner(2, c, 0.5f, 0.5f);
        SetCorner(3, d, 0.5f, 0.5f);
        Count++;
    }

    /// <summary>Sets a corner of the next quad. <paramref name="cut"/> is what is cut away there in addition to the layer's own cut.</summary>
    private void SetCorner(int index, Vector3 position, float u, float v, float cut = 0)
    {
        if (Count * 4 == Corners.Length) GrowCorners();
        ref var corner = ref Corners[Count * 4 + index];
        corner = vertexTemplate;
        corner.Position = position;
        corner.Uv = new Vector2(u, v);
        if (cut != 0) corner.Cut = (byte)Math.Clamp(corner.Cut + cut * 255, 0, 255);
    }

    private void GrowCorners()
    {
        var largerCorners = new EffectVertex[Corners.Length * 2];
        Corners.CopyTo(largerCorners, 0);
        Corners = largerCorners;
    }

    /// <summary>Sorts the quads from <paramref name="firstQuad"/> on, so that near ones cover far ones.</summary>
    private void SortFarthestFirst(int firstQuad)
    {
        Span<EffectVertex> swapBuffer = stackalloc EffectVertex[4];
        for (var next = firstQuad + 1; next < Count; next++)
        {
            for (var quad = next; quad > firstQuad && Distance(quad) > Distance(quad - 1); quad--)
            {
                var farther = Corners.AsSpan(quad * 4, 4);
                var nearer = Corners.AsSpan(quad * 4 - 4, 4);
                farther.CopyTo(swapBuffer);
                nearer.CopyTo(farther);
                swapBuffer.CopyTo(nearer);
            }
        }

        // Opposite corners add up to twice the center.
        float Distance(int quad) => Vector3.DistanceSquared(Corners[quad * 4].Position + Corners[quad * 4 + 2].Position, eye * 2);
    }
}
