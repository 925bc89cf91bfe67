namespace Engine;

/// <summary>A random number between two limits, chosen at the birth of a particle: "2" or "2~5".</summary>
public readonly record struct RandomRange(float Min, float Max)
{
    public float At(float roll) => Min + (Max - Min) * roll;

    public static implicit operator RandomRange(float value) => new(value, value);

    public static RandomRange Read(string word)
    {
        var tilde = word.IndexOf('~');
        return tilde < 0 ? EffectParser.Number(word) : new RandomRange(EffectParser.Number(word[..tilde]), EffectParser.Number(word[(tilde + 1)..]));
    }
}
