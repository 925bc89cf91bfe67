using System.Globalization;
using System.Numerics;

namespace LevelMaker;

/// <summary>Reads the words of a line one by one. Positions are given as "along up near".</summary>
internal sealed class WordReader(string line, Action<string> fail)
{
    private readonly string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    private int next;

    public bool HasMore => next < words.Length;

    public string Next()
    {
        if (!HasMore) fail($"\"{line}\" ends too early");
        return words[next++];
    }

    public float Number() => ToNumber(Next());

    public float NumberOr(float other)
    {
        if (!HasMore || !TryParse(words[next], out var number)) return other;
        next++;
        return number;
    }

    public bool Has(string word) => words.Contains(word);

    /// <summary>The word after a given one, anywhere in the line.</summary>
    public string? TextAfter(string word) => Array.IndexOf(words, word) is >= 0 and var at ? words.ElementAtOrDefault(at + 1) ?? "" : null;

    public float After(string word, float other) => TextAfter(word) is { } text ? ToNumber(text) : other;

    public Vector3 PlaceAfter(string word)
    {
        var at = Array.IndexOf(words, word);
        if (at + 3 >= words.Length) fail($"{word} needs a place: along, up, near");
        return PlaceAt(at + 1);
    }

    /// <summary>Every "word NAME along up near" in the line, and the index after it.</summary>
    public IEnumerable<(string Name, Vector3 Place, int Next)> PlacesAfter(string word)
    {
        for (var i = 0; i < words.Length; i++)
        {
            if (words[i] != word) continue;
            if (i + 4 >= words.Length) fail($"{word} needs a name and a place: along, up, near");
            yield return (words[i + 1], PlaceAt(i + 2), i + 5);
        }
    }

    /// <summary>The position after a word, if that word is at the given index.</summary>
    public Vector3? PlaceIf(string word, int at) => words.ElementAtOrDefault(at) == word ? PlaceAt(at + 1) : null;

    public float ToNumber(string word)
    {
        if (!TryParse(word, out var number)) fail($"{word} is no number");
        return number;
    }

    public T ToName<T>(string word) where T : struct, Enum
    {
        if (!Enum.TryParse<T>(word, true, out var value) || !Enum.IsDefined(value)) fail($"{word} isn't one of {string.Join(", ", Enum.GetNames<T>())}");
        return value;
    }

    public void Fail(string message) => fail(message);

    private Vector3 PlaceAt(int at) => new(ToNumber(words[at + 2]), ToNumber(words[at + 1]), ToNumber(words[at]));

    private static bool TryParse(string word, out float number) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
