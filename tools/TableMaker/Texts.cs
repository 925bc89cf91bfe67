using System.Globalization;
using System.Runtime.CompilerServices;

namespace TableMaker;

/// <summary>A text in Chinese, and its translations in the order of <see cref="Language.Translations"/>.</summary>
public sealed record TranslatedText(string Chinese, string[] Translations)
{
    public static TranslatedText Of(Dictionary<string, string> row) => new(row["zh"], Array.ConvertAll(Language.Translations, code => row[code]));

    /// <summary>Fills in numbers in all languages, so that the finished line also has its translations.</summary>
    public TranslatedText Fill(params object[] values)
    {
        return new TranslatedText(Format(Chinese), Array.ConvertAll(Translations, Format));

        string Format(string text) => string.Format(CultureInfo.InvariantCulture, text, values);
    }
}

/// <summary>The texts folder: files of tab-separated columns with a header line. Correct texts only there.</summary>
public sealed class Texts(string folder)
{
    private readonly Dictionary<string, List<Dictionary<string, string>>> files = [];

    /// <summary>Texts composed by the tables, with their translations.</summary>
    public List<TranslatedText> Composed { get; } = [];

    public static string RepositoryRoot([CallerFilePath] string callerPath = "")
    {
        var root = Path.GetDirectoryName(callerPath);
        while (root != null && !File.Exists(Path.Combine(root, "Game.slnx"))) root = Path.GetDirectoryName(root);
        return root ?? Directory.GetCurrentDirectory();
    }

    public IReadOnlyList<Dictionary<string, string>> Rows(string file)
    {
        if (files.TryGetValue(file, out var cachedRows)) return cachedRows;

        string[][] lines = [.. File.ReadLines(Path.Combine(folder, file + ".tsv")).Select(line => line.Split('\t'))];
        return files[file] = [.. lines.Skip(1).Select(line => lines[0].Zip(line).ToDictionary(cell => cell.First, cell => cell.Second))];
    }

    public TranslatedText Misc(string key) => TranslatedText.Of(Rows("misc").Single(row => row["key"] == key));

    /// <summary>Registers a composed text for the translation, and returns its Chinese version for the table.</summary>
    public string Compose(TranslatedText text)
    {
        Composed.Add(text);
        return text.Chinese;
    }
}
