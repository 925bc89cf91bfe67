using System.Globalization;
using TableMaker.Tables;
using TableMaker.Writing;

namespace TableMaker.Objects;

/// <summary>
/// The heroes in the menus with all their skins: a template for each, and the lists that menus and battle use to find a hero's models.
/// </summary>
public static class MenuHeroes
{
    private const string ModelFolder = "content/Models/Heroes";

    public static IEnumerable<TableFile> Files(string root)
    {
        var names = File.ReadLines(Path.Combine(root, ModelFolder, "heroes.txt")).Skip(1).Select(Words)
            .ToDictionary(words => int.Parse(words[0], CultureInfo.InvariantCulture), words => words[1]);
        // All heroes come before their skins, because the first entries are preloaded when the menu opens.
        var variants = Enumerable.Range(0, 3)
            .SelectMany(skin => Heroes.All.Select(hero => (Hero: hero, Skin: skin, Model: ModelOf(names[hero.Id], skin)))).ToArray();
        yield return ObjectFile.File("MenuModels", ObjectFile.Element("UIModelManager").With(variants.Select(variant
            => ObjectFile.Element("uiRole_Name", ("itemId", variant.Hero.SkinItem(variant.Skin)), ("modelName", variant.Model)))));
        yield return ObjectFile.File("GameControl", ObjectFile.Element("GameControl").With(variants.Select(variant
            => ObjectFile.Element("playerNames", ("itemId", variant.Hero.SkinItem(variant.Skin)), ("prefabName", variant.Model)))));
        foreach (var (hero, _, model) in variants)
        {
            var hitFractions = ReadHitFractions(Path.Combine(root, ModelFolder, names[hero.Id] + ".txt"));
            var isChampion = hero.Stars == 5;
            var template = ObjectFile.Element("Use", ("template", "Widgets/MenuHero"),
                ("machine", isChampion ? "MenuChampion" : null), ("model", model),
                ("element", hero.Element == "land" ? "earth" : hero.Element), ("pool", hero.Element == "water" ? "rest-pool" : null),
                ("voice", hero.Id),
                ("land", hitFractions["UiCome"]), ("pose", hitFractions["UiShow0"]), ("strike", hitFractions["UiShow1"]));
            if (isChampion) template.With(ObjectFile.Element("Use", ("template", "Widgets/MenuShot"), ("name", "cameraAnim")));
            yield return new TableFile($"UIPlayer/{model}.xml", template + "\n");
        }
    }

    private static string ModelOf(string name, int skin) => skin == 0 ? name : $"{name}-{skin + 1}";

    /// <summary>For each move, the share of its clip at which its last hit falls. Heroes that float down have no hit, and glow on arrival.</summary>
    private static Dictionary<string, double> ReadHitFractions(string table)
        => File.ReadLines(table).Select(Words).Where(words => words[0].StartsWith("Ui")).ToDictionary(words => words[0], HitFraction);

    private static double HitFraction(string[] move)
    {
        var (frameCount, contacts) = (move[2], move[4]);
        return contacts == "-" ? 0.25 : Math.Round(Number(contacts.Split(',')[^1]) / Number(frameCount), 2);
    }

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    private static string[] Words(string line) => line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
