using System.Numerics;

namespace Engine;

/// <summary>Solid shapes, shaded in three tones by the light. Their ink outline consists of enlarged back faces.</summary>
public sealed partial class EffectQuads
{
    private static readonly Vector3 Sun = Vector3.Normalize(new Vector3(-0.45f, 0.8f, 0.5f));

    private readonly record struct SolidTones(uint Lit, uint Middle, uint Dark, uint Line);

    private SolidTones ToneSolid()
    {
        var (lit, dark) = (Colour(layer.Tint), Colour(layer.Shade));
        return new SolidTones(Pack(lit), Pack(Vector4.Lerp(lit, dark, 0.5f)), Pack(dark), Pack(dark * new Vector4(0.3f, 0.27f, 0.4f, 1)));
    }

    /// <summary>
    /// Adds a face that looks towards the camera. In the back pass it adds those that look away instead, enlarged for the outline.
    /// </summary>
    private void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 middle, float line, in SolidTones tones, bool back)
    {
        var normal = Vector3.Cross(b - a, (d == c ? c : d) - a);
        if (Vector3.Dot(normal, a - middle) < 0) normal = -normal;
        if (Vector3.Dot(normal, eye - a) < 0 != back) return;
        if (back)
        {
            a += Vector3.Normalize(a - middle) * line;
            b += Vector3.Normalize(b - middle) * line;
            c += Vector3.Normalize(c - middle) * line;
            d += Vector3.Normalize(d - middle) * line;
        }
        var light = Vector3.Dot(normal, Sun) / normal.Length();
        look.Tint = back ? tones.Line : light > 0.45f ? tones.Lit : light > -0.05f ? tones.Middle : tones.Dark;
        FilledQuad(a, b, c, d);
    }

    /// <summary>A broken block. Its upper end is narrower and shifted, so that all faces stay flat.</summary>
    private void Lump(Vector3 at, float size)
    {
        // Not quite centred: three halves would give no axis.
        var axis = Vector3.Normalize(RollThree(Trait.LumpAxis) - new Vector3(0.5f, 0.5f, 0.49f));
        var turn = Roll(Trait.LumpTurn) * 6.3f + particle.Age / FramesPerSecond * (4 + 8 * Roll(Trait.LumpSpin));
        var rotation = Quaternion.CreateFromAxisAngle(axis, turn);
        var half = (new Vector3(0.55f, 0.55f, 0.45f) + new Vector3(0.3f, 0.3f, 0.35f) * RollThree(Trait.LumpSize)) * size;
        var taper = new Vector2(0.2f, 0.3f) + 0.5f * RollTwo(Trait.LumpTaper);
        var shift = (RollTwo(Trait.LumpShift) - new Vector2(0.5f)) * 1.2f;
        // The three bits of a corner's number are its sides along x, y and z.
        Span<Vector3> corners = stackalloc Vector3[8];
        for (var i = 0; i < corners.Length; i++)
        {
            var isUpper = i > 3;
            var side = new Vector2((i & 1) * 2 - 1, (i & 2) - 1);
            if (isUpper) side = side * taper + shift;
            corners[i] = at + Vector3.Transform(new Vector3(side, isUpper ? 1 : -1) * half, rotation);
        }
        var tones = ToneSolid();
        for (var pass = 0; pass < 2; pass++)
        {
            for (var normal = 0; normal < 3; normal++)
            {
                var (one, other) = (1 << (normal + 1) % 3, 1 << (normal + 2) % 3);
                for (var end = 0; end < 2; end++)
                {
                    var (a, b, c, d) = (end << normal, end << normal | one, end << normal | one | other, end << normal | other);
                    Face(corners[a], corners[b], corners[c], corners[d], at, size * 0.1f + 0.004f, tones, pass == 0);
                }
            }
        }
    }

    /// <summary>A crystal with four sides: it widens up to its waist, and ends in a tip.</summary>
    private void Spike(Vector3 foot, Vector3 direction, float tall, float aspect)
    {
        direction = Vector3.Normalize(direction);
        var x = Vector3.Normalize(Vector3.Cross(direction, MathF.Abs(direction.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitX));
        var y = Vector3.Cross(x, direction);
        var wide = (layer.Size.High * effect.Size + tall) / 2 / aspect;
        var waist = 0.2f + 0.3f * Roll(Trait.SpikeWaist);
        var twist = Roll(Trait.SpikeTwist) * 1.6f;
        Span<Vector3> low = stackalloc Vector3[4], high = stackalloc Vector3[4];
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(twist + i * MathF.PI / 2 + 0.4f * Roll(Trait.SpikeEdge, i));
            var side = (x * cos + y * sin) * wide;
            low[i] = foot + side * 0.62f;
            high[i] = foot + side + direction * tall * waist * (0.8f + 0.4f * Roll(Trait.SpikeHeight, i));
        }
        var tip = foot + direction * tall;
        var middle = foot + direction * tall * 0.4f;
        var tones = ToneSolid();
        for (var pass = 0; pass < 2; pass++)
        {
            for (var i = 0; i < 4; i++)
            {
                var next = (i + 1) & 3;
                Face(low[i], low[next], high[next], high[i], middle, 0.011f, tones, pass == 0);
                Face(high[i], high[next], tip, tip, middle, 0.011f, tones, pass == 0);
            }
        }
    }
}
