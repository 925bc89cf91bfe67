using TableMaker.Writing;

namespace TableMaker.Objects;

/// <summary>The bosses shown on screens: a template for each, under the name that the levels use.</summary>
public static class MenuLords
{
    public static IEnumerable<TableFile> Files(string root)
    {
        var monsters = File.ReadLines(Path.Combine(root, "content/Models/Monsters/monsters.txt")).Skip(1)
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToArray();
        foreach (var boss in LevelGoals.ShownBosses)
        {
            // One boss's template is spelled differently from the name used here, but its model's name matches.
            var words = Array.Find(monsters, words => words[1] == boss || words[2] == boss.ToLowerInvariant())!;
            yield return new TableFile($"UIPlayer/{boss}.xml",
                ObjectFile.Element("Use", ("template", "Widgets/MenuLord"), ("model", words[2]), ("kind", words[0])) + "\n");
        }
    }
}
