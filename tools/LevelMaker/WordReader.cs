using System.Globalization;
using System.Numerics;

namespace LevelMaker;

/// <summary>Reads the words of a line one by one. Positions are given as "along up near".</summary>
internal sealed class WordReader(string line, Action<string> fail)
{
    private readonly string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    private int nextIndex;

    public bool HasMore => nextIndex < words.Length;

    public string Next()
    {
        if (!HasMore) fail($"\"{line}\" ends too early");
        return words[nextIndex++];
    }

    public float NextNumber() => ToNumber(Next());

    public float NextNumberOr(float defaultValue)
    {
        if (!HasMore || !TryParse(words[nextIndex], out var number)) return defaultValue;
        nextIndex++;
        return number;
    }

    public bool Has(string word) => words.Contains(word);

    /// <summary>The word after a given one, anywhere in the line; null if the given one is missing.</summary>
    public string? TextAfter(string word)
    {
        var index = Array.IndexOf(words, word);
        return index < 0 ? null : words.ElementAtOrDefault(index + 1) ?? "";
    }

    public float NumberAfter(string word, float defaultValue) => TextAfter(word) is { } text ? ToNumber(text) : defaultValue;

    public Vector3 PositionAfter(string word)
    {
        var index = Array.IndexOf(words, word);
        if (index + 3 >= words.Length) fail($"{word} needs a place: along, up, near");
        return PositionAt(index + 1);
    }

    /// <summary>Every "word NAME along up near" in the line, and the index after it.</summary>
    public IEnumerable<(string Name, Vector3 Position, int NextIndex)> NamedPositionsAfter(string word)
    {
        for (var i = 0; i < words.Length; i++)
        {
            if (words[i] != word) continue;
            if (i + 4 >= words.Length) fail($"{word} needs a name and a place: along, up, near");
            yield return (words[i + 1], PositionAt(i + 2), i + 5);
        }
    }

    /// <summary>The position after a word, if that word is at the given index.</summary>
    public Vector3? PositionIfWordAt(string word, int index) => words.ElementAtOrDefault(index) == word ? PositionAt(index + 1) : null;

    public float ToNumber(string word)
    {
        if (!TryParse(word, out var number)) fail($"{word} is no number");
        return number;
    }

    public T ToEnum<T>(string word) where T : struct, Enum
    {
        if (!Enum.TryParse<T>(word, ignoreCase: true, out var value) || !Enum.IsDefined(value))
        {
            fail($"{word} isn't one of {string.Join(", ", Enum.GetNames<T>())}");
        }
        return value;
    }

    public void Fail(string message) => fail(message);

    private Vector3 PositionAt(int index) => new(ToNumber(words[index + 2]), ToNumber(words[index + 1]), ToNumber(words[index]));

    private static bool TryParse(string word, out float number) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
