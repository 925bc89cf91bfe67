using System.Numerics;

namespace Engine;

/// <summary>Solid shapes, shaded in three tones by the light. Their ink outline consists of enlarged back faces.</summary>
public sealed partial class EffectQuads
{
    private readonly record struct SolidTones(uint Lit, uint Middle, uint Dark, uint Line);

    private SolidTones ToneSolid()
    {
        var (lit, dark) = (Tone(layer.Tint), Tone(layer.Shade));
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
        ink.Tint = back ? tones.Line : light > 0.45f ? tones.Lit : light > -0.05f ? tones.Middle : tones.Dark;
        Corner(0, a, 0.5f, 0.5f);
        Corner(1, b, 0.5f, 0.5f);
        Corner(2, c, 0.5f, 0.5f);
        Corner(3, d, 0.5f, 0.5f);
        Count++;
    }

    private void Lump(Vector3 at, float size, int seed, float t)
    {
        var axis = Vector3.Normalize(new Vector3(Roll(seed, 10) - 0.5f, Roll(seed, 11) - 0.5f, Roll(seed, 12) - 0.49f));
        var turn = Quaternion.CreateFromAxisAngle(axis, Roll(seed, 13) * 6.3f + t * (4 + 8 * Roll(seed, 14)));
        // A broken block: one end is narrower and shifted, so that all faces stay flat.
        var half = new Vector3(0.55f + 0.3f * Roll(seed, 15), 0.55f + 0.3f * Roll(seed, 16), 0.45f + 0.35f * Roll(seed, 17)) * size;
        var narrow = new Vector2(0.2f + 0.5f * Roll(seed, 18), 0.3f + 0.5f * Roll(seed, 19));
        var lean = new Vector2(Roll(seed, 20) - 0.5f, Roll(seed, 21) - 0.5f) * 1.2f;
        Span<Vector3> p = stackalloc Vector3[8];
        for (var i = 0; i < p.Length; i++)
        {
            var corner = new Vector2((i & 1) * 2 - 1, (i & 2) - 1);
            if (i > 3) corner = corner * narrow + lean;
            p[i] = at + Vector3.Transform(new Vector3(corner, i > 3 ? 1 : -1) * half, turn);
        }
        var tones = ToneSolid();
        for (var pass = 0; pass < 2; pass++)
        {
            for (var axisOf = 0; axisOf < 3; axisOf++)
            {
                var (one, other) = (1 << (axisOf + 1) % 3, 1 << (axisOf + 2) % 3);
                for (var near = 0; near < 2; near++)
                {
                    var first = near << axisOf;
                    Face(p[first], p[first | one], p[first | one | other], p[first | other], at, size * 0.1f + 0.004f, tones, pass == 0);
                }
            }
        }
    }

    private void Spike(Vector3 foot, Vector3 direction, float tall, float thin, int seed)
    {
        direction = Vector3.Normalize(direction);
        var a = Vector3.Normalize(Vector3.Cross(direction, MathF.Abs(direction.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitX));
        var b = Vector3.Cross(a, direction);
        var wide = (layer.Size.High * now.Size + tall) / 2 / thin;
        var waist = 0.2f + 0.3f * Roll(seed, 10);
        var twist = Roll(seed, 11) * 1.6f;
        Span<Vector3> low = stackalloc Vector3[4], high = stackalloc Vector3[4];
        for (var i = 0; i < 4; i++)
        {
            var (s, c) = MathF.SinCos(twist + i * MathF.PI / 2 + 0.4f * Roll(seed, 12 + i));
            var side = (a * c + b * s) * wide;
            low[i] = foot + side * 0.62f;
            high[i] = foot + side + direction * tall * waist * (0.8f + 0.4f * Roll(seed, 16 + i));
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
