using System.Xml.Linq;

namespace Game.Battle;

/// <summary>The combos that a rival knows, read from a file with the combos of all heroes, sorted by level and type.</summary>
public sealed partial class PVPBrain
{
    private const string ComboFile = "ConfigData/EvenTrick";

    private static XElement? allCombos;

    /// <summary>Type of the combos that the rival uses in this fight, "A" to "E".</summary>
    private string typeStr = "B";

    /// <summary>Looks up the combos for this fight.</summary>
    public void InitFromXML()
    {
        if (allCombos == null && Content.Text(ComboFile) is { } text) allCombos = XElement.Parse(text);
        var hero = allCombos == null ? null : GetPlayerElement(allCombos);
        var matchingCombos = (hero?.Elements("EvenTrick") ?? [])
            .Where(combo => (string?)combo.Attribute("Level") == brainLevel.ToString() && (string?)combo.Attribute("type") == typeStr);
        listEventTricks = GetRandomList([.. matchingCombos.Select(ReadCombo).OfType<EventTricks>()]);
    }

    /// <summary>Returns the hero's section of the combo file, or the last section if the hero has none.</summary>
    public XElement? GetPlayerElement(XElement root)
    {
        var heroes = root.Descendants("Player").ToList();
        var name = GetPlayerName();
        return heroes.Find(hero => (string?)hero.Attribute("name") == name) ?? heroes.LastOrDefault();
    }

    /// <summary>Draws random combos, at most as many as the rival's level allows.</summary>
    public List<EventTricks> GetRandomList(List<EventTricks> list)
    {
        if (list.Count < Level.trickCount) return list;
        EventTricks[] drawnCombos = [.. list];
        for (var i = 0; i < Level.trickCount; i++)
        {
            var swapIndex = Dice.Int(i, drawnCombos.Length);
            (drawnCombos[i], drawnCombos[swapIndex]) = (drawnCombos[swapIndex], drawnCombos[i]);
        }
        return [.. drawnCombos.Take(Level.trickCount)];
    }

    /// <summary>The hero's name in the combo file, which uses short names for some heroes.</summary>
    public string GetPlayerName() => roleSelf.roleType switch
    {
        RolesId.斐恩琉瑟 => "琉瑟",
        RolesId.斐恩塞尔 => "塞尔",
        RolesId.斐恩薇丝 => "薇丝",
        RolesId.斐恩渥铎 => "渥铎",
        RolesId.斐恩芮珂 => "芮珂",
        RolesId.斐恩伊卡 => "伊卡",
        RolesId.罗克娜芙 => "娜孚",
        RolesId.罗克契诺 => "契诺",
        var hero => hero.ToString(),
    };

    private static EventTricks? ReadCombo(XElement combo)
    {
        try
        {
            var presses = combo.Attributes().Where(static a => a.Name.LocalName.StartsWith("buttonParam", StringComparison.Ordinal));
            return new EventTricks
            {
                id = (int)combo.Attribute("id")!,
                btnParams = [.. presses.Select(static press => new ButtonParam(press.Value))],
            };
        }
        catch (Exception error) when (error is FormatException or IndexOutOfRangeException or OverflowException)
        {
            Log.Error($"{ComboFile}: combo {combo.Attribute("id")?.Value} can't be read");
            return null;
        }
    }
}
