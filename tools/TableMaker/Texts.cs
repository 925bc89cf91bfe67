using System.Runtime.CompilerServices;

namespace TableMaker;

/// <summary>A text in both languages.</summary>
public sealed record BilingualText(string Zh, string En)
{
    /// <summary>Fills in numbers in both languages, so that the finished line also has a translation.</summary>
    public BilingualText Fill(params object[] values) =>
        new(string.Format(System.Globalization.CultureInfo.InvariantCulture, Zh, values),
            string.Format(System.Globalization.CultureInfo.InvariantCulture, En, values));
}

/// <summary>The texts folder: files of tab-separated columns with a header line. Correct texts only there.</summary>
public sealed class Texts(string folder)
{
    private readonly Dictionary<string, List<Dictionary<string, string>>> files = [];

    /// <summary>Texts composed by the tables, with their translation.</summary>
    public List<BilingualText> Composed { get; } = [];

    public static string RepositoryRoot([CallerFilePath] string here = "")
    {
        var root = Path.GetDirectoryName(here);
        while (root != null && !File.Exists(Path.Combine(root, "Game.slnx"))) root = Path.GetDirectoryName(root);
        return root ?? Directory.GetCurrentDirectory();
    }

    public IReadOnlyList<Dictionary<string, string>> Rows(string file)
    {
        if (files.TryGetValue(file, out var known)) return known;

        string[][] lines = [.. File.ReadLines(Path.Combine(folder, file + ".tsv")).Select(line => line.Split('\t'))];
        return files[file] = [.. lines.Skip(1).Select(line => lines[0].Zip(line).ToDictionary(cell => cell.First, cell => cell.Second))];
    }

    public BilingualText Misc(string key) => Rows("misc").Where(row => row["key"] == key).Select(row => new BilingualText(row["zh"], row["en"])).Single();

    /// <summary>Registers a composed text for the translation, and returns its Chinese version for the table.</summary>
    public string Compose(BilingualText words)
    {
        Composed.Add(words);
        return words.Zh;
    }
}
