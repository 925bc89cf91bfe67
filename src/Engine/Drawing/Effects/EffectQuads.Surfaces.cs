using System.Numerics;

namespace Engine;

/// <summary>Surfaces: columns, swings, bands and lightning.</summary>
public sealed partial class EffectQuads
{
    private readonly Vector3[] between = new Vector3[13];

    /// <summary>The surface between two circles: rings on the ground, columns, cones, whirls.</summary>
    private void Tube(Vector3 at, float size, float turn)
    {
        const int parts = 40;
        var l = layer;
        var t = now.Age / Frames;
        var tall = l.Tall.Evaluate(life);
        var high = l.Flow.Y == 0 && l.Twist == 0 ? 0.99f : 1;
        var width = l.Wrap / parts;
        var stand = Quaternion.CreateFromYawPitchRoll(l.Yaw * Rad, l.Tip * Rad, (now.Turn + l.Lean) * Rad);
        var ahead = Vector3.Normalize((eye - at) * new Vector3(1, 0, 1));
        var (a, b) = (Ring(0, l.Foot), Ring(0, l.Top));
        for (var part = 0; part < parts; part++)
        {
            var (c, d) = (Ring(part + 1, l.Foot), Ring(part + 1, l.Top));
            // The far half fades out at its sides.
            var (side, other) = l.Behind ? (Near(a - at), Near(c - at)) : (0, 0);
            if (MathF.Max(side, other) <= 0.65f)
            {
                var u = Fraction(part * width + l.Flow.X * t);
                var v = Fraction(l.Flow.Y * t + l.Twist * part / parts);
                var next = v + l.Twist / parts;
                Corner(0, b, u, v + 0.005f, l.Edge.Y + side);
                Corner(1, d, u + width, next + 0.005f, l.Edge.Y + other);
                Corner(2, c, u + width, next + high, l.Edge.X + other);
                Corner(3, a, u, v + high, l.Edge.X + side);
                Count++;
            }
            (a, b) = (c, d);
        }

        Vector3 Ring(int part, Vector2 ring)
        {
            var (s, c) = MathF.SinCos(part * MathF.Tau / parts + turn);
            var v = Vector3.Transform(new Vector3(c * ring.X * size, ring.Y * tall * now.Size, s * ring.X * size), stand);
            return at + (now.Left ? v with { X = -v.X } : v);
        }

        float Near(Vector3 direction)
            => 0.65f * (1 + Vector3.Dot(ahead, Vector3.Normalize(direction * new Vector3(1, 0, 1) + new Vector3(1e-5f))));
    }

    /// <summary>The trace of a swing: a crescent whose head runs ahead of its tail.</summary>
    private void Arc(Vector3 at, float size, float turn)
    {
        const int parts = 22;
        var l = layer;
        var head = l.Head.Evaluate(life);
        var tail = l.Tail.Evaluate(life);
        if (head - tail < 0.01f) return;
        var width = l.Wrap / parts;
        var flow = l.Flow.X * now.Age / Frames;
        var (tipSin, tipCos) = MathF.SinCos(l.Tip * Rad);
        var (a, b, low) = Cross(0);
        for (var part = 0; part < parts; part++)
        {
            var (c, d, next) = Cross(part + 1);
            var u = Fraction(part * width + flow);
            Corner(0, a, u, 0.005f, low);
            Corner(1, c, u + width, 0.005f, next);
            Corner(2, d, u + width, 0.995f, next);
            Corner(3, b, u, 0.995f, low);
            Count++;
            (a, b, low) = (c, d, next);
        }

        (Vector3, Vector3, float) Cross(int part)
        {
            var share = part / (float)parts;
            var (s, c) = MathF.SinCos(turn + (tail + (head - tail) * share - 0.5f) * l.Sweep * Rad);
            var reach = Turned(new Vector3(c, s * tipCos, s * tipSin)) * size;
            // The cut value gives the band its crescent shape.
            var moon = MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(share, 1.5f))), 0.7f);
            return (at + reach, at + reach * (1 - l.Wide), l.Edge.X * (1 - share) + 0.98f - moon);
        }
    }

    private Vector3[] Between(Vector3 from, Vector3 to)
    {
        var tail = layer.Tail.Evaluate(life);
        var head = layer.Head.Evaluate(life) * MathF.Min(1, (now.Age - layer.Wait + 1) / layer.Shoot);
        for (var k = 0; k < between.Length; k++) between[k] = Vector3.Lerp(from, to, tail + (head - tail) * k / (between.Length - 1));
        return between;
    }

    /// <summary>A band along a path, always facing the camera.</summary>
    private void Strip(Vector3[] path, float wide)
    {
        if (path.Length < 2) return;
        var l = layer;
        var parts = path.Length - 1;
        var width = l.Wrap / parts;
        var flow = l.Flow.X * now.Age / Frames;
        var rise = (l.Edge.Y - l.Edge.X) / parts;
        Vector3 a = default, b = default;
        for (var k = 0; k <= parts; k++)
        {
            var share = k / (float)parts;
            var reach = l.Foot.X + (l.Foot.Y - l.Foot.X) * share;
            var side = Vector3.Cross(path[Math.Min(k + 1, parts)] - path[Math.Max(k - 1, 0)], eye - path[k]);
            side *= wide * reach / (side.Length() + 1e-6f);
            var (c, d) = (path[k] + side, path[k] - side);
            if (l.Kind == EffectKind.Trail && now.Edge.Length > 0) (c, d) = (Vector3.Lerp(path[k], now.Edge[k], reach), path[k]);
            if (k > 0)
            {
                var next = l.Edge.X + rise * k;
                var u = Fraction((k - 1) * width + flow);
                Corner(0, a, u, 0.005f, next - rise);
                Corner(1, c, u + width, 0.005f, next);
                Corner(2, d, u + width, 0.995f, next);
                Corner(3, b, u, 0.995f, next - rise);
                Count++;
            }
            (a, b) = (c, d);
        }
    }

    /// <summary>Lightning: a new jagged path every other frame, a bright core on a coloured band.</summary>
    private void Bolt(Vector3 from, Vector3 to, int seed)
    {
        const int parts = 9;
        var way = to - from;
        var far = way.Length();
        var side = Vector3.Normalize(Vector3.Cross(way, eye - from));
        var core = ink.Tint;
        for (var pass = 0; pass < 2; pass++)
        {
            ink.Tint = pass == 0 ? ink.Shade : core;
            var wide = layer.Wide * now.Size * (pass == 0 ? 1 : 0.42f);
            var (a, across) = (from, side);
            for (var k = 1; k <= parts; k++)
            {
                var share = k / (float)parts;
                var off = k == parts ? 0 : (Roll(seed, k) - 0.5f) * far * 0.26f;
                var b = from + way * share + side * off;
                var next = Vector3.Normalize(Vector3.Cross(b - a, eye - a));
                var p = wide * (1 - 0.85f * (share - 1f / parts));
                var q = wide * (1 - 0.85f * share);
                Corner(0, a + across * p, 0.5f, 0.5f);
                Corner(1, b + next * q, 0.5f, 0.5f);
                Corner(2, b - next * q, 0.5f, 0.5f);
                Corner(3, a - across * p, 0.5f, 0.5f);
                Count++;
                (a, across) = (b, next);
            }
        }
    }

    private static float Fraction(float value) => value - MathF.Floor(value);
}
