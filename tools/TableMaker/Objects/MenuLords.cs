using TableMaker.Writing;

namespace TableMaker.Objects;

/// <summary>The lords who stand on screens in person: a template each, by the name that the levels have for them.</summary>
public static class MenuLords
{
    public static IEnumerable<TableFile> Files(string root)
    {
        var monsters = File.ReadLines(Path.Combine(root, "content/Models/Monsters/monsters.txt")).Skip(1)
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToArray();
        foreach (var lord in LevelGoals.Lords)
        {
            // The template of one is spelt in another way than he is, but not his model.
            var words = Array.Find(monsters, words => words[1] == lord || words[2] == lord.ToLowerInvariant())!;
            yield return new TableFile($"UIPlayer/{lord}.xml",
                ObjectFile.Element("Use", ("template", "Widgets/MenuLord"), ("model", words[2]), ("kind", words[0])) + "\n");
        }
    }
}
