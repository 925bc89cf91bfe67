using TableMaker.Writing;

namespace TableMaker;

/// <summary>The language files. Code and tables contain the Chinese text, which is the key of its translation.</summary>
public static class Language
{
    /// <summary>The languages besides Chinese. Their codes name the game's files and the columns of the texts folder.</summary>
    public static readonly string[] Translations = ["en"];

    // The columns with a text in all languages.
    private static readonly (string File, string[] Columns)[] TranslatedColumns =
    [
        ("words", [""]), ("items", ["", "desc_"]), ("skills", ["", "desc_"]), ("card-skills", ["", "desc_"]), ("monsters", ["", "title_"]),
        ("heroes", ["", "title_", "enter_"]), ("levels", ["", "world_"]), ("guide", [""]), ("story", [""]), ("tips", [""]), ("misc", [""]),
        ("laboratory", [""]), ("card-links", ["", "needs_"]), ("fusions", [""]), ("letters", ["sender_", "title_", "body_"]),
    ];

    public static IEnumerable<TableFile> Files(Texts texts)
        => [ChineseFile(texts), .. Translations.Select((code, index) => TranslationFile(texts, code, index))];

    private static TableFile ChineseFile(Texts texts)
    {
        string[] lines =
        [
            .. Keys(texts).Select(row => $"{row["key"]}={row["zh"]}"),
            .. texts.Rows("words").Select(row => $"{row["zh"]}={row["zh"]}"),
        ];
        var duplicate = lines.GroupBy(line => line.Split('=')[0]).FirstOrDefault(group => group.Count() > 1);
        if (duplicate != null) throw new InvalidOperationException($"\"{duplicate.Key}\" stands twice in texts/words.tsv or keys.tsv.");
        return File("zh_Hans", lines);
    }

    private static TableFile TranslationFile(Texts texts, string code, int index)
    {
        var translations = new Dictionary<string, string>();
        void Add(string zh, string translation)
        {
            if (zh is "" or "-") return;
            if (zh.Contains('=')) throw new InvalidOperationException($"The text \"{zh}\" holds the sign that separates a key from its value.");
            var key = zh.Trim();
            translations.TryAdd(key, translation);
            if (translations[key] != translation)
            {
                throw new InvalidOperationException($"\"{zh}\" has two translations: \"{translations[key]}\" and \"{translation}\".");
            }
        }

        foreach (var row in Keys(texts)) Add(row["key"], row[code]);
        foreach (var (file, columns) in TranslatedColumns)
        {
            foreach (var row in texts.Rows(file))
            {
                foreach (var column in columns) Add(row[column + "zh"], row[column + code]);
            }
        }
        foreach (var text in texts.Composed) Add(text.Chinese, text.Translations[index]);
        return File(code, translations.Select(entry => $"{entry.Key}={entry.Value}"));
    }

    private static IReadOnlyList<Dictionary<string, string>> Keys(Texts texts) => texts.Rows("keys");

    private static TableFile File(string code, IEnumerable<string> lines) => new($"Language/{code}.txt", string.Join('\n', lines) + "\n");
}
