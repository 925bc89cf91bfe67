using LevelMaker;

namespace TableMaker.Objects;

/// <summary>Counts the monsters in a level's text, so that the level's goal always matches it.</summary>
public static class MonsterCount
{
    /// <summary>Monsters that only carry money don't have to be defeated.</summary>
    private const string MoneyCarrier = "Mo";

    public static int Of(string root, string level, bool isHard)
        => File.ReadLines(Path.Combine(root, "content/Levels", level + ".txt"))
            .Where(line => !line.StartsWith(isHard ? "easy " : "hard ", StringComparison.Ordinal))
            .Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Select(static words => words is ["easy" or "hard", ..] ? words[1..] : words)
            .Where(static words => words is ["wave", ..]).Sum(CountInWave);

    private static int CountInWave(string[] words)
    {
        var count = 0;
        for (var i = 1; i < words.Length; i++)
        {
            if (WaveWords.ValueCounts.TryGetValue(words[i], out var valueCount)) i += valueCount;
            else count += CountInWord(words[i]);
        }
        return count;
    }

    /// <summary>"3D&lt;" counts as three; "D@31,36s" counts its positions.</summary>
    private static int CountInWord(string word)
    {
        var digits = word.TakeWhile(char.IsAsciiDigit).Count();
        if (word[digits..].StartsWith(MoneyCarrier, StringComparison.Ordinal)) return 0;
        if (word.Contains('@')) return word.Count(static character => character == ',') + 1;
        return digits == 0 ? 1 : int.Parse(word[..digits], System.Globalization.CultureInfo.InvariantCulture);
    }
}
