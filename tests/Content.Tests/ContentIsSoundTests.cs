using System.Reflection;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Engine.Tests;

namespace Game.Tests;

/// <summary>Loads everything in the content folder as the game does.</summary>
public sealed partial class ContentIsSoundTests
{
    private const string TableFolder = "ConfigData";
    private static readonly string[] Projects = ["Game.Framework", "Game.Data", "Game.Battle", "Game.Screens"];

    [Fact]
    public void All_content_files_are_valid()
    {
        using var world = new TestWorld(Folders.FindContent());
        foreach (var project in Projects) ComponentType.Register(Assembly.Load(project));

        var faults = ContentCheck.Run(TableFolder);

        world.Errors.Clear();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void Every_text_on_a_screen_has_an_English_translation()
    {
        using var world = new TestWorld(Folders.FindContent());
        var english = Engine.Content.Text("Language/en")!.Split('\n').Select(line => line.Split('=')[0].Trim()).ToHashSet();
        // Enum values are written by name, and players never see them.
        var enumNames = Projects.SelectMany(project => Assembly.Load(project).GetTypes()).Where(type => type.IsEnum)
            .SelectMany(type => type.GetEnumNames()).ToHashSet();
        var faults = new List<string>();
        foreach (var file in Directory.GetFiles(Engine.Content.Folder, "*.xml", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(Engine.Content.Folder, file);
            var isTable = path.StartsWith(TableFolder);
            foreach (var attribute in XDocument.Load(file).Descendants().Attributes())
            {
                // In tables, players see only the names and descriptions of rows.
                if (isTable && (attribute.Parent!.Name != "r" || attribute.Name.LocalName is not ("name" or "describe"))) continue;
                var text = attribute.Value.Replace("\\n", "/n");
                if (!Chinese().IsMatch(text) || english.Contains(text)) continue;
                if (!text.Split(',').All(part => enumNames.Contains(part) || english.Contains(part))) faults.Add($"{path}: {text}");
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    public static TheoryData<string> Languages
        => [.. Directory.GetFiles(Path.Combine(Folders.FindContent()!, "Language")).Select(file => Path.GetFileNameWithoutExtension(file))];

    [Theory, MemberData(nameof(Languages))]
    public void The_fonts_have_every_character_that_is_used(string language)
    {
        using var world = new TestWorld(Folders.FindContent());

        Assert.Equal("", Fonts.FindMissing(Engine.Content.Text($"Language/{language}")!));
    }

    /// <summary>A text without its "{0}" would lose a number or a name.</summary>
    [Theory, MemberData(nameof(Languages))]
    public void Every_translation_has_the_placeholders_of_its_text(string language)
    {
        using var world = new TestWorld(Folders.FindContent());
        var chinese = Read("zh_Hans");
        var faults = Read(language).Where(row => Placeholders(row.Value) != Placeholders(chinese.GetValueOrDefault(row.Key, row.Key)));
        Assert.Equal("", string.Join('\n', faults));

        static Dictionary<string, string> Read(string language) => Engine.Content.Text($"Language/{language}")!
            .Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split('=', 2)).ToDictionary(row => row[0], row => row[1]);
        static string Placeholders(string text) => string.Concat(Placeholder().Matches(text).Select(match => match.Value).Distinct().Order());
    }

    /// <summary>Purchases are logged under this number, and those of the shop have special rules.</summary>
    [Fact]
    public void Every_logged_screen_has_its_own_number()
    {
        var pages = Directory.GetFiles(Path.Combine(Folders.FindContent()!, "UIPrefabs"), "*.xml")
            .SelectMany(file => XDocument.Load(file).Descendants("ULogPage")).Select(page => (int)page.Attribute("pageId")!).ToList();
        Assert.Equal(pages.Distinct(), pages);
        Assert.All(pages, page => Assert.InRange(page, 1, 99));
    }

    /// <summary>Pictures that no atlas list contains would be missing on the screens.</summary>
    [Fact]
    public void Every_packed_picture_belongs_to_an_atlas()
    {
        var folder = Folders.FindContent()!;
        var lists = string.Concat(Directory.GetFiles(Path.Combine(folder, "UIPrefabs/Atals")).Select(File.ReadAllText));
        Assert.All(Directory.GetFiles(Path.Combine(folder, "Sprites"), "*.atlas"),
            file => Assert.Matches($@"\b{Path.GetFileNameWithoutExtension(file)}/\*", lists));
    }

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Placeholder();

    [GeneratedRegex(@"\p{IsCJKUnifiedIdeographs}")]
    private static partial Regex Chinese();
}
