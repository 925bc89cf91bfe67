namespace Engine;

/// <summary>A random number between two limits, chosen at the birth of a particle: "2" or "2~5".</summary>
public readonly record struct EffectSpan(float Low, float High)
{
    public float At(float share) => Low + (High - Low) * share;

    public static implicit operator EffectSpan(float value) => new(value, value);

    public static EffectSpan Read(string word)
    {
        var middle = word.IndexOf('~');
        return middle < 0 ? EffectText.Number(word) : new EffectSpan(EffectText.Number(word[..middle]), EffectText.Number(word[(middle + 1)..]));
    }
}
