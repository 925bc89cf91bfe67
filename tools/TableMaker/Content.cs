using TableMaker.Objects;
using TableMaker.Tables;
using TableMaker.Writing;

namespace TableMaker;

/// <summary>All files that this tool writes.</summary>
public static class Content
{
    public static IReadOnlyList<TableFile> Files(string root)
    {
        var texts = new Texts(Path.Combine(root, "texts"));
        return
        [
            Heroes.Roster(), Heroes.Base(), Heroes.Points(), Heroes.Skins(), Skills.Damage(), Monsters.All(), Effects.OfHits(), Effects.OfRunes(),
            Cards.Levels(), CardSkills.All(texts), Runes.All(texts), Runes.DisplayedValues(texts),
            Devices.All(), Devices.Sets(texts), Devices.ExtraValues(), Devices.Slots(), Gear.All(),
            Laboratory.Genes(), Laboratory.Capsules(), Laboratory.Links(), Laboratory.LinkSkills(texts), Laboratory.Trials(), Relics.All(),
            Stages.Rewards(), Stages.Tower(), Stages.Boxes(), Stages.ResourceRuns(),
            Libraries.All(), Libraries.FinalBoxes(), Gifts.All(), Duels.Scripts(root),
            // The game loads these at start-up, although nothing uses their contents.
            new XmlTable("Rewards_Data").File(), new XmlTable("Pet_Data").File(),
            Items.Definitions(texts, Icons(root)), Prices.All(texts),
            LevelGoals.File(root, texts), LevelRows.File(), Stories.File(root, texts), CardSlots.File(texts), CardRecipes.File(texts),
            TrialConfig.File(texts), Profile.File(texts), Stores.File(), Summons.File(), Summons.Greetings(texts),
            .. MenuHeroes.Files(root), .. MenuLords.Files(root), new TableFile("PrefabName.txt", PooledTemplates(root)),
            // The translations come last, because they include texts composed by the tables.
            .. Language.Files(texts),
        ];
    }

    /// <summary>The templates in the game's pools, by path. Templates with parameters are only parts of others.</summary>
    private static string PooledTemplates(string root)
    {
        var folder = Path.Combine(root, "content", "Prefab");
        if (!Directory.Exists(folder)) return "";
        var files = Directory.GetFiles(folder, "*.xml", SearchOption.AllDirectories).Where(static file => !File.ReadAllText(file).Contains('{'))
            .Select(file => Path.GetRelativePath(folder, file)[..^4].Replace('\\', '/'));
        return string.Concat(files.Order(StringComparer.Ordinal).Select(path => path + "\n"));
    }

    /// <summary>The picture of each item, from the icon list.</summary>
    private static Dictionary<int, string> Icons(string root) =>
        File.ReadLines(Path.Combine(root, "art/ui/icons/items.txt")).Where(line => !line.StartsWith('#'))
            .Select(line => line.Split(' ')).ToDictionary(words => int.Parse(words[0]), words => words[1]);
}
