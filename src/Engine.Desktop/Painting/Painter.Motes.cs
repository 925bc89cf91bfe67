using System.Numerics;

namespace Engine.Desktop;

/// <summary>Particles that float in the air of a place: few hard-edged flakes at three depths, which make speed visible.</summary>
internal sealed unsafe partial class Painter
{
    /// <summary>Speeds are in units per second; with a negative fall speed they rise. Those that are light only brighten the background.</summary>
    private sealed record MoteKind(int Count, float Size, float AspectRatio, float FallSpeed, float DriftSpeed, bool IsLight);

    private static readonly Dictionary<string, MoteKind> MoteKinds = new()
    {
        ["snow"] = new(190, 0.013f, 1, 0.25f, 0.20f, false),
        ["dust"] = new(90, 0.010f, 2.4f, 0.02f, 0.45f, false),
        ["leaves"] = new(60, 0.020f, 2.0f, 0.18f, 0.30f, false),
        ["embers"] = new(170, 0.011f, 2.2f, -0.45f, 0.25f, true),
        ["bubbles"] = new(110, 0.014f, 1, -0.35f, 0.05f, false),
        ["sparks"] = new(130, 0.012f, 5.0f, -0.15f, 0.05f, true),
        ["rain"] = new(190, 0.004f, 22, 6, 0.9f, false),
    };

    /// <summary>Particles that fall faster than this all lean to the same side.</summary>
    private const float SteepFallSpeed = 1;
    private const int MaxMotes = 190;
    private const int RandomNumbersPerMote = 7;

    private static readonly float[] MoteRandomNumbers = MakeMoteRandomNumbers();

    private static float[] MakeMoteRandomNumbers()
    {
        var random = new Random(9);
        var numbers = new float[MaxMotes * RandomNumbersPerMote];
        for (var i = 0; i < numbers.Length; i++) numbers[i] = random.NextSingle();
        return numbers;
    }

    private void AddMotes(in View view, Atmosphere atmosphere)
    {
        if (!MoteKinds.TryGetValue(atmosphere.Motes, out var kind)) return;
        var right = Vector3.Normalize(Vector3.Cross(view.Forward, Vector3.UnitY));
        var up = Vector3.Cross(right, view.Forward);
        // They float in a box around the camera. Those that leave it at one side come back at the other.
        const float boxWidth = 9, boxHeight = 3.4f;
        var corners = triangles.Add(kind.Count * 6);
        for (var i = 0; i < kind.Count; i++)
        {
            var roll = MoteRandomNumbers.AsSpan(i * RandomNumbersPerMote, RandomNumbersPerMote);
            var x = roll[1] * boxWidth - boxWidth / 2 + DrawWorld.Now * kind.DriftSpeed;
            var y = roll[2] * boxHeight - DrawWorld.Now * kind.FallSpeed;
            var wrappedX = view.Eye.X + Wrap(x - view.Eye.X + boxWidth / 2, boxWidth) - boxWidth / 2;
            var position = new Vector3(wrappedX, Wrap(y, boxHeight), 1.6f - 4.7f * roll[0]);
            var size = kind.Size * (0.5f + roll[3] * roll[4] * 2);
            var angle = kind.FallSpeed switch
            {
                > SteepFallSpeed => 1.72f,
                < 0 => 1.57f + roll[5] * 0.4f,
                _ => roll[5] * MathF.Tau,
            };
            var (sin, cos) = MathF.SinCos(angle);
            var longAxis = (right * cos + up * sin) * size * kind.AspectRatio;
            var shortAxis = (up * cos - right * sin) * size;
            var brightness = 0.35f + 0.65f * roll[6];
            var tint = TriangleBatch.Pack(new Color(atmosphere.MoteTint.X, atmosphere.MoteTint.Y, atmosphere.MoteTint.Z, brightness));
            // Without alpha, the color is added to the background.
            if (kind.IsLight) tint &= 0x00FFFFFF;
            // Two triangles that form a diamond.
            var diamond = corners[(i * 6)..];
            diamond[0] = new TriangleBatch.Corner { Position = position + longAxis, Tint = tint };
            diamond[1] = new TriangleBatch.Corner { Position = position + shortAxis, Tint = tint };
            diamond[2] = new TriangleBatch.Corner { Position = position - longAxis, Tint = tint };
            diamond[3] = diamond[0];
            diamond[4] = diamond[2];
            diamond[5] = new TriangleBatch.Corner { Position = position - shortAxis, Tint = tint };
        }

        static float Wrap(float value, float length) => value - MathF.Floor(value / length) * length;
    }
}
