using System.Xml.Linq;

namespace Game.Battle;

/// <summary>
/// Authoring tools for combos: play a single one, read it from the combo file and write it
/// back. The table maker regenerates that file, so lasting changes belong in duels.tsv.
/// </summary>
public sealed partial class PVPBrain
{
    /// <summary>When set, the rival uses no combo but <see cref="eventTricks"/>.</summary>
    public bool isEditor;
    public EventTricks eventTricks = new();

    private static string ComboFilePath => Path.Combine(Content.Folder, ComboFile + ".xml");

    public void ReadXML()
    {
        if (FindCombo(XElement.Load(ComboFilePath)) is not { } combo)
        {
            Log.Error($"屌丝，没找到id为{eventTricks.id}的数据");
            return;
        }
        eventTricks.level = Enum.Parse<PVPBrainLevel>((string)combo.Attribute("Level")!, ignoreCase: true);
        eventTricks.typeStr = (string)combo.Attribute("type")!;
        eventTricks.btnParams = ReadCombo(combo)?.btnParams ?? [];
    }

    /// <summary>Writes the combo to the file. A new one is inserted in the order of the ids.</summary>
    public void WriteXML()
    {
        var root = XElement.Load(ComboFilePath);
        var combo = FindCombo(root);
        Log.Info(combo == null ? "增加" : "更新");
        if (combo == null)
        {
            var hero = GetPlayerElement(root)!;
            combo = new XElement("EvenTrick");
            var nextCombo = hero.Elements().FirstOrDefault(element => (int)element.Attribute("id")! > eventTricks.id);
            if (nextCombo == null) hero.Add(combo);
            else nextCombo.AddBeforeSelf(combo);
        }
        var presses = eventTricks.btnParams.Select(static (press, i) => new XAttribute($"buttonParam{i}", press));
        combo.ReplaceAttributes(new XAttribute("id", eventTricks.id), new XAttribute("Level", eventTricks.level),
            new XAttribute("type", eventTricks.typeStr.ToUpperInvariant()), presses);
        File.WriteAllText(ComboFilePath, root + "\n");
        // Drop the cached file, so that the next fight reads it again.
        allCombos = null;
    }

    private XElement? FindCombo(XElement root)
        => GetPlayerElement(root)?.Elements("EvenTrick").FirstOrDefault(combo => (int)combo.Attribute("id")! == eventTricks.id);
}
