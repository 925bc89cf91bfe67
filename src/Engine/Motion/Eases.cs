namespace Engine;

public static class Eases
{
    /// <summary>The eased progress after a progress in time, both from 0 to 1. Some kinds swing beyond these limits.</summary>
    public static float Evaluate(this Ease ease, float t)
    {
        switch (ease)
        {
            case Ease.Unset or Ease.Custom: return Out(Ease.InQuad, t);
            case Ease.Linear: return t;
            case Ease.Zero: return 1;
        }
        // The enum has three of each kind: in, out and in-out.
        var kind = ease - ((int)ease - (int)Ease.InSine) % 3;
        return (ease - kind) switch
        {
            0 => In(kind, t),
            1 => Out(kind, t),
            _ => t < 0.5f ? In(kind, 2 * t, isHalf: true) / 2 : (1 + Out(kind, 2 * t - 1, isHalf: true)) / 2,
        };
    }

    private static float Out(Ease kind, float t, bool isHalf = false) => 1 - In(kind, 1 - t, isHalf);

    /// <summary>The halves of an in-out ease swing wider, so that they look the same as the single ones.</summary>
    private static float In(Ease kind, float t, bool isHalf = false)
    {
        if (t is 0 or 1) return t;
        var swing = isHalf ? 0.45f : 0.3f;
        var overshoot = isHalf ? 2.5949095f : 1.70158f;
        return kind switch
        {
            Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
            Ease.InQuad => t * t,
            Ease.InCubic => t * t * t,
            Ease.InQuart => t * t * t * t,
            Ease.InQuint => t * t * t * t * t,
            Ease.InExpo => MathF.Pow(2, 10 * (t - 1)),
            Ease.InCirc => 1 - MathF.Sqrt(1 - t * t),
            Ease.InElastic => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - swing / 4) * 2 * MathF.PI / swing),
            Ease.InBack => t * t * ((overshoot + 1) * t - overshoot),
            _ => 1 - Bounce(1 - t),
        };
    }

    private static float Bounce(float t)
    {
        const float width = 2.75f;
        const float height = width * width;
        if (t < 1 / width) return height * t * t;
        // Each further bounce is a smaller piece of the same parabola, with its lowest point in the middle.
        var (center, lowest) = t switch
        {
            < 2 / width => (1.5f, 0.75f),
            < 2.5f / width => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        t -= center / width;
        return height * t * t + lowest;
    }
}
