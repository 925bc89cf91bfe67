using System.Numerics;

namespace Engine;

/// <summary>Solid shapes, shaded in three tones by the light. Their ink outline consists of enlarged back faces.</summary>
public sealed partial class EffectQuads
{
    private static readonly Vector3 SunDirection = Vector3.Normalize(new Vector3(-0.45f, 0.8f, 0.5f));

    private readonly record struct SolidTones(uint Lit, uint Medium, uint Dark, uint Outline);

    private SolidTones CreateSolidTones()
    {
        var (lit, dark) = (CurrentColor(layer.Tint), CurrentColor(layer.Shade));
        return new SolidTones(Pack(lit), Pack(Vector4.Lerp(lit, dark, 0.5f)), Pack(dark), Pack(dark * new Vector4(0.3f, 0.27f, 0.4f, 1)));
    }

    /// <summary>
    /// Adds a face that looks towards the camera. In the back pass it adds those that look away instead, enlarged for the outline.
    /// </summary>
    private void AddFace(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 center, float outlineWidth, in SolidTones tones, bool isBackPass)
    {
        var normal = Vector3.Cross(b - a, (d == c ? c : d) - a);
        if (Vector3.Dot(normal, a - center) < 0) normal = -normal;
        var looksAway = Vector3.Dot(normal, eye - a) < 0;
        if (looksAway != isBackPass) return;
        if (isBackPass)
        {
            vertexTemplate.Tint = tones.Outline;
            a += Vector3.Normalize(a - center) * outlineWidth;
            b += Vector3.Normalize(b - center) * outlineWidth;
            c += Vector3.Normalize(c - center) * outlineWidth;
            d += Vector3.Normalize(d - center) * outlineWidth;
        }
        else
        {
            var light = Vector3.Dot(normal, SunDirection) / normal.Length();
            vertexTemplate.Tint = light switch { > 0.45f => tones.Lit, > -0.05f => tones.Medium, _ => tones.Dark };
        }
        AddFilledQuad(a, b, c, d);
    }

    /// <summary>A broken block. Its upper end is narrower and moved to the side, so that all faces stay flat.</summary>
    private void AddLump(Vector3 position, float size)
    {
        // Not quite centered: three halves would give no axis.
        var axis = Vector3.Normalize(RollVector3(Trait.LumpAxis) - new Vector3(0.5f, 0.5f, 0.49f));
        var angle = Roll(Trait.LumpTurn) * 6.3f + particle.Age / FramesPerSecond * (4 + 8 * Roll(Trait.LumpSpin));
        var rotation = Quaternion.CreateFromAxisAngle(axis, angle);
        var halfSize = (new Vector3(0.55f, 0.55f, 0.45f) + new Vector3(0.3f, 0.3f, 0.35f) * RollVector3(Trait.LumpSize)) * size;
        var taper = new Vector2(0.2f, 0.3f) + 0.5f * RollVector2(Trait.LumpTaper);
        var upperOffset = (RollVector2(Trait.LumpOffset) - new Vector2(0.5f)) * 1.2f;
        var outlineWidth = size * 0.1f + 0.004f;
        // The three bits of a corner's index are its sides along x, y and z.
        Span<Vector3> corners = stackalloc Vector3[8];
        for (var i = 0; i < corners.Length; i++)
        {
            var isUpper = i > 3;
            var side = new Vector2((i & 1) * 2 - 1, (i & 2) - 1);
            if (isUpper) side = side * taper + upperOffset;
            corners[i] = position + Vector3.Transform(new Vector3(side, isUpper ? 1 : -1) * halfSize, rotation);
        }
        var tones = CreateSolidTones();
        for (var pass = 0; pass < 2; pass++)
        {
            for (var normal = 0; normal < 3; normal++)
            {
                var firstSide = 1 << ((normal + 1) % 3);
                var secondSide = 1 << ((normal + 2) % 3);
                for (var end = 0; end < 2; end++)
                {
                    var a = end << normal;
                    var (b, c, d) = (a | firstSide, a | firstSide | secondSide, a | secondSide);
                    AddFace(corners[a], corners[b], corners[c], corners[d], position, outlineWidth, tones, isBackPass: pass == 0);
                }
            }
        }
    }

    /// <summary>A crystal with four sides: it widens up to its waist, and ends in a tip.</summary>
    private void AddSpike(Vector3 basePosition, Vector3 direction, float height, float aspect)
    {
        const float outlineWidth = 0.011f;
        direction = Vector3.Normalize(direction);
        var x = Vector3.Normalize(Vector3.Cross(direction, MathF.Abs(direction.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitX));
        var y = Vector3.Cross(x, direction);
        var width = (layer.Size.Max * effect.Size + height) / 2 / aspect;
        var waist = 0.2f + 0.3f * Roll(Trait.SpikeWaist);
        var twist = Roll(Trait.SpikeTwist) * 1.6f;
        Span<Vector3> lowerCorners = stackalloc Vector3[4], upperCorners = stackalloc Vector3[4];
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(twist + i * MathF.PI / 2 + 0.4f * Roll(Trait.SpikeEdge, i));
            var side = (x * cos + y * sin) * width;
            lowerCorners[i] = basePosition + side * 0.62f;
            upperCorners[i] = basePosition + side + direction * height * waist * (0.8f + 0.4f * Roll(Trait.SpikeHeight, i));
        }
        var tip = basePosition + direction * height;
        var center = basePosition + direction * height * 0.4f;
        var tones = CreateSolidTones();
        for (var pass = 0; pass < 2; pass++)
        {
            for (var i = 0; i < 4; i++)
            {
                var next = (i + 1) & 3;
                AddFace(lowerCorners[i], lowerCorners[next], upperCorners[next], upperCorners[i], center, outlineWidth, tones, isBackPass: pass == 0);
                AddFace(upperCorners[i], upperCorners[next], tip, tip, center, outlineWidth, tones, isBackPass: pass == 0);
            }
        }
    }
}
