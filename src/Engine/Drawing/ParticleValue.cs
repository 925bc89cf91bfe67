namespace Engine;

/// <summary>
/// A value of a particle system: "2" for all, "1~3" random for each particle, a curve over the system's run ("0:0 1:2"), or random between
/// two curves ("0:0 1:2 ~ 0:1 1:3"). The multiplier applies to all of these.
/// </summary>
public sealed class ParticleValue
{
    public ParticleValueMode mode;
    /// <summary>The constant, or the upper one of two.</summary>
    public float constant = 1;
    public float constantMin = 1;
    public Curve? curve;
    public Curve? curveMin;
    public float multiplier = 1;

    public static implicit operator ParticleValue(float value) => new() { constant = value, constantMin = value };

    public ParticleValue Times(float factor) => With(multiplier * factor, addedConstant: 0);

    /// <summary>Adds to constants; curves stay as they are.</summary>
    public ParticleValue Plus(float value) => mode is ParticleValueMode.Constant or ParticleValueMode.TwoConstants ? With(multiplier, value) : this;

    /// <summary>The value at a progress of the run (0 to 1), for a particle whose random number is <paramref name="roll"/> (0 to 1).</summary>
    public float Evaluate(float progress, float roll)
    {
        switch (mode)
        {
            case ParticleValueMode.Constant: return constant * multiplier;
            case ParticleValueMode.TwoConstants: return (constantMin + (constant - constantMin) * roll) * multiplier;
        }
        var high = curve?.Evaluate(progress) ?? 1;
        var low = mode == ParticleValueMode.TwoCurves ? curveMin?.Evaluate(progress) ?? high : high;
        return (low + (high - low) * roll) * multiplier;
    }

    private ParticleValue With(float newMultiplier, float addedConstant) => new()
    {
        mode = mode,
        constant = constant + addedConstant,
        constantMin = constantMin + addedConstant,
        curve = curve,
        curveMin = curveMin,
        multiplier = newMultiplier,
    };

    public static bool TryParse(string text, out ParticleValue value)
    {
        value = new ParticleValue();
        var parts = text.Split('~', StringSplitOptions.TrimEntries);
        if (parts.Length > 2) return false;
        if (text.Contains(':'))
        {
            value.mode = parts.Length == 2 ? ParticleValueMode.TwoCurves : ParticleValueMode.Curve;
            if (!Curve.TryParse(parts[^1], out value.curve!)) return false;
            return parts.Length == 1 || Curve.TryParse(parts[0], out value.curveMin!);
        }
        value.mode = parts.Length == 2 ? ParticleValueMode.TwoConstants : ParticleValueMode.Constant;
        return FieldText.TryParseNumber(parts[0], out value.constantMin) && FieldText.TryParseNumber(parts[^1], out value.constant);
    }
}

public enum ParticleValueMode { Constant, Curve, TwoCurves, TwoConstants }
