using System.Xml.Linq;

namespace Game.Battle;

/// <summary>
/// For whoever works on a combo: plays it alone, takes it from the book and puts it back. The table maker writes the book anew, so what is
/// to stay there belongs into duels.tsv.
/// </summary>
public sealed partial class PVPBrain
{
    /// <summary>He knows no combo but <see cref="eventTricks"/>.</summary>
    public bool isEditor;
    public EventTricks eventTricks = new();

    private static string BookFile => Path.Combine(Content.Folder, Book + ".xml");

    public void ReadXML()
    {
        if (InBook(XElement.Load(BookFile)) is not { } combo)
        {
            Log.Error($"屌丝，没找到id为{eventTricks.id}的数据");
            return;
        }
        eventTricks.level = Enum.Parse<PVPBrainLevel>((string)combo.Attribute("Level")!, ignoreCase: true);
        eventTricks.typeStr = (string)combo.Attribute("type")!;
        eventTricks.btnParams = Read(combo)?.btnParams ?? [];
    }

    /// <summary>A new one stands in the order of the numbers.</summary>
    public void WriteXML()
    {
        var root = XElement.Load(BookFile);
        var combo = InBook(root);
        Log.Info(combo == null ? "增加" : "更新");
        if (combo == null)
        {
            var hero = GetPlayerElement(root)!;
            combo = new XElement("EvenTrick");
            if (hero.Elements().FirstOrDefault(other => (int)other.Attribute("id")! > eventTricks.id) is { } next) next.AddBeforeSelf(combo);
            else hero.Add(combo);
        }
        var presses = eventTricks.btnParams.Select(static (press, i) => new XAttribute($"buttonParam{i}", press));
        combo.ReplaceAttributes(new XAttribute("id", eventTricks.id), new XAttribute("Level", eventTricks.level),
            new XAttribute("type", eventTricks.typeStr.ToUpperInvariant()), presses);
        File.WriteAllText(BookFile, root + "\n");
        // The next fight reads it anew.
        book = null;
    }

    private XElement? InBook(XElement root)
        => GetPlayerElement(root)?.Elements("EvenTrick").FirstOrDefault(combo => (int)combo.Attribute("id")! == eventTricks.id);
}
