using System.Numerics;

namespace Engine;

/// <summary>Surfaces: columns, swings, bands and lightning. Each is a row of quads between cross sections.</summary>
public sealed partial class EffectQuads
{
    private readonly Vector3[] beamPath = new Vector3[13];

    /// <summary>A cross section from the upper to the lower edge of the shape, and how much more is cut away there.</summary>
    private readonly record struct Section(Vector3 Upper, Vector3 Lower, float Cut);

    /// <summary>A band through its cross sections, along which the shape flows.</summary>
    private void AddBand(ReadOnlySpan<Section> sections)
    {
        var partCount = sections.Length - 1;
        var width = layer.Wrap / partCount;
        var flow = layer.Flow.X * effect.Age / FramesPerSecond;
        for (var part = 0; part < partCount; part++)
        {
            var (from, to) = (sections[part], sections[part + 1]);
            var u = Fraction(part * width + flow);
            SetCorner(0, from.Upper, u, 0.005f, from.Cut);
            SetCorner(1, to.Upper, u + width, 0.005f, to.Cut);
            SetCorner(2, to.Lower, u + width, 0.995f, to.Cut);
            SetCorner(3, from.Lower, u, 0.995f, from.Cut);
            Count++;
        }
    }

    /// <summary>The surface between two circles: rings on the ground, columns, cones, whirls.</summary>
    private void AddTube(Vector3 position, float size, float angle)
    {
        const int partCount = 40;
        // The cut at the sides of a tube of which only the far half is seen.
        const float sideCut = 0.65f;
        var seconds = effect.Age / FramesPerSecond;
        var heightFactor = layer.HeightFactor.Evaluate(particle.Progress);
        // A shape that doesn't move up the surface ends before it would begin anew.
        var end = layer.Flow.Y == 0 && layer.Twist == 0 ? 0.99f : 1;
        var width = layer.Wrap / partCount;
        var rotation = Quaternion.CreateFromYawPitchRoll(layer.Yaw * DegToRad, layer.Tip * DegToRad, (effect.Angle + layer.Lean) * DegToRad);
        var toEye = Vector3.Normalize((eye - position) * new Vector3(1, 0, 1));
        var from = SectionAt(0);
        for (var part = 0; part < partCount; part++)
        {
            var to = SectionAt(part + 1);
            if (MathF.Max(from.Cut, to.Cut) <= sideCut)
            {
                var u = Fraction(part * width + layer.Flow.X * seconds);
                var v = Fraction(layer.Flow.Y * seconds + layer.Twist * part / partCount);
                var nextV = v + layer.Twist / partCount;
                SetCorner(0, from.Upper, u, v + 0.005f, layer.Edge.Y + from.Cut);
                SetCorner(1, to.Upper, u + width, nextV + 0.005f, layer.Edge.Y + to.Cut);
                SetCorner(2, to.Lower, u + width, nextV + end, layer.Edge.X + to.Cut);
                SetCorner(3, from.Lower, u, v + end, layer.Edge.X + from.Cut);
                Count++;
            }
            from = to;
        }

        Section SectionAt(int part)
        {
            var (sin, cos) = MathF.SinCos(part * MathF.Tau / partCount + angle);
            var lower = PointOnCircle(layer.Foot, sin, cos);
            return new Section(PointOnCircle(layer.Top, sin, cos), lower, layer.ShowsFarHalfOnly ? CutTowardsEye(lower - position) : 0);
        }

        // The circle's x is its radius, y its height.
        Vector3 PointOnCircle(Vector2 circle, float sin, float cos)
        {
            var point = Vector3.Transform(new Vector3(cos * circle.X * size, circle.Y * heightFactor * effect.Size, sin * circle.X * size), rotation);
            return position + (effect.IsMirrored ? point with { X = -point.X } : point);
        }

        // Nothing at the far side, and more the nearer it is.
        float CutTowardsEye(Vector3 direction)
            => sideCut * (1 + Vector3.Dot(toEye, Vector3.Normalize(direction * new Vector3(1, 0, 1) + new Vector3(1e-5f))));
    }

    /// <summary>The trace of a swing: a crescent whose head runs ahead of its tail.</summary>
    private void AddArc(Vector3 position, float size, float angle)
    {
        const int partCount = 22;
        var head = layer.Head.Evaluate(particle.Progress);
        var tail = layer.Tail.Evaluate(particle.Progress);
        if (head - tail < 0.01f) return;
        var (tipSin, tipCos) = MathF.SinCos(layer.Tip * DegToRad);
        Span<Section> sections = stackalloc Section[partCount + 1];
        for (var part = 0; part <= partCount; part++) sections[part] = SectionAt(part);
        AddBand(sections);

        Section SectionAt(int part)
        {
            var fraction = part / (float)partCount;
            var (sin, cos) = MathF.SinCos(angle + (tail + (head - tail) * fraction - 0.5f) * layer.Sweep * DegToRad);
            var offset = RotateVector(new Vector3(cos, sin * tipCos, sin * tipSin), layerRotation) * size;
            // The cut value gives the band its crescent shape.
            var crescent = MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(fraction, 1.5f))), 0.7f);
            return new Section(position + offset, position + offset * (1 - layer.Wide), layer.Edge.X * (1 - fraction) + 0.98f - crescent);
        }
    }

    /// <summary>The path of a beam: straight, from its tail to its head.</summary>
    private Vector3[] ComputeBeamPath(Vector3 from, Vector3 to)
    {
        var tail = layer.Tail.Evaluate(particle.Progress);
        var head = layer.Head.Evaluate(particle.Progress) * MathF.Min(1, (effect.Age - layer.Wait + 1) / layer.FramesToTarget);
        for (var i = 0; i < beamPath.Length; i++) beamPath[i] = Vector3.Lerp(from, to, tail + (head - tail) * i / (beamPath.Length - 1));
        return beamPath;
    }

    /// <summary>A band along a path. It faces the camera, or reaches to the path of a blade's tip.</summary>
    private void AddStrip(Vector3[] path, float width)
    {
        if (path.Length < 2) return;
        var partCount = path.Length - 1;
        var hasBlade = layer.Kind == EffectKind.Trail && effect.BladePath.Length > 0;
        Span<Section> sections = stackalloc Section[path.Length];
        for (var part = 0; part <= partCount; part++) sections[part] = SectionAt(part);
        AddBand(sections);

        Section SectionAt(int part)
        {
            var fraction = part / (float)partCount;
            var cut = layer.Edge.X + (layer.Edge.Y - layer.Edge.X) * fraction;
            var widthFactor = layer.Foot.X + (layer.Foot.Y - layer.Foot.X) * fraction;
            if (hasBlade) return new Section(Vector3.Lerp(path[part], effect.BladePath[part], widthFactor), path[part], cut);
            var side = Vector3.Cross(path[Math.Min(part + 1, partCount)] - path[Math.Max(part - 1, 0)], eye - path[part]);
            side *= width * widthFactor / (side.Length() + 1e-6f);
            return new Section(path[part] + side, path[part] - side, cut);
        }
    }

    /// <summary>Lightning: a new jagged path every other frame, a bright core on a colored band.</summary>
    private void AddBolt(Vector3 start, Vector3 target)
    {
        var seed = particle.Seed + (int)(particle.Age / 2) * 211;
        var (coreColor, bandColor) = (vertexTemplate.Tint, vertexTemplate.Shade);
        vertexTemplate.Tint = bandColor;
        AddJaggedStrip(start, target, seed, layer.Wide * effect.Size);
        vertexTemplate.Tint = coreColor;
        AddJaggedStrip(start, target, seed, layer.Wide * effect.Size * 0.42f);
    }

    private void AddJaggedStrip(Vector3 start, Vector3 target, int seed, float width)
    {
        const int partCount = 9;
        // What it has lost of its width at the target.
        const float taper = 0.85f;
        var span = target - start;
        var length = span.Length();
        var sideways = Vector3.Normalize(Vector3.Cross(span, eye - start));
        var (from, fromSide) = (start, sideways);
        for (var part = 1; part <= partCount; part++)
        {
            var fraction = part / (float)partCount;
            var swerve = part == partCount ? 0 : (RandomNumber(seed, part) - 0.5f) * length * 0.26f;
            var to = start + span * fraction + sideways * swerve;
            var toSide = Vector3.Normalize(Vector3.Cross(to - from, eye - from));
            var fromWidth = width * (1 - taper * (fraction - 1f / partCount));
            var toWidth = width * (1 - taper * fraction);
            AddFilledQuad(from + fromSide * fromWidth, to + toSide * toWidth, to - toSide * toWidth, from - fromSide * fromWidth);
            from = to;
            fromSide = toSide;
        }
    }
}
