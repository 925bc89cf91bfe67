namespace Engine;

/// <summary>A random number between two limits, chosen at the birth of a particle: "2" or "2~5".</summary>
public readonly record struct RandomRange(float Low, float High)
{
    public float At(float share) => Low + (High - Low) * share;

    public static implicit operator RandomRange(float value) => new(value, value);

    public static RandomRange Read(string word)
    {
        var middle = word.IndexOf('~');
        return middle < 0 ? EffectParser.Number(word) : new RandomRange(EffectParser.Number(word[..middle]), EffectParser.Number(word[(middle + 1)..]));
    }
}
