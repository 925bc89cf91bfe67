using System.Xml.Linq;

namespace Game;

/// <summary>How well a rival of one level plays.</summary>
public sealed class LevelConfig
{
    public PVPBrainLevel level;
    /// <summary>Combos that he knows in one fight.</summary>
    public int trickCount;
    /// <summary>The hardest kind of them, "A" to "E".</summary>
    public string maxType = "A";
    /// <summary>Chance in percent that he breaks off after a press.</summary>
    public int stopRate;
    public bool canDodge;
    public bool canExplosiveGas;

    /// <summary>From the beginner to the one who fights dirty.</summary>
    public static readonly LevelConfig[] Usual =
    [
        new() { level = PVPBrainLevel.新手, trickCount = 2, stopRate = 58 },
        new() { level = PVPBrainLevel.普通, trickCount = 2, stopRate = 52 },
        new() { level = PVPBrainLevel.专业, trickCount = 2, maxType = "B", stopRate = 26, canDodge = true },
        new() { level = PVPBrainLevel.大师, trickCount = 2, maxType = "B", stopRate = 24, canDodge = true, canExplosiveGas = true },
        new() { level = PVPBrainLevel.宗师, trickCount = 3, maxType = "C", stopRate = 20, canDodge = true, canExplosiveGas = true },
        new() { level = PVPBrainLevel.猥琐, trickCount = 3, maxType = "C", stopRate = 16, canDodge = true, canExplosiveGas = true },
    ];

    public static int Letter2Number(string letter) => letter is ['B' or 'C' or 'D' or 'E'] ? letter[0] - 'A' : 0;
    public static string Number2Letter(int number) => number is >= 1 and <= 4 ? ((char)('A' + number)).ToString() : "A";
}

/// <summary>The combos of all heroes, by level and kind.</summary>
internal static class ComboBook
{
    private const string Path = "ConfigData/EvenTrick";

    private static XElement? book;

    /// <summary>At most as many as he can remember, drawn among those that he could know.</summary>
    public static List<EventTricks> Draw(RolesId hero, PVPBrainLevel level, string kind, int count)
    {
        var known = Find(NameOf(hero)).Where(combo => (string?)combo.Attribute("Level") == level.ToString() && (string?)combo.Attribute("type") == kind)
            .Select(Read).OfType<EventTricks>().ToList();
        if (known.Count < count) return known;
        var drawn = new List<EventTricks>();
        for (; drawn.Count < count; known.RemoveAt(0))
        {
            var i = Dice.Int(0, known.Count);
            (known[0], known[i]) = (known[i], known[0]);
            drawn.Add(known[0]);
        }
        return drawn;
    }

    private static IEnumerable<XElement> Find(string name)
    {
        if (book == null && Content.Text(Path) is { } text) book = XElement.Parse(text);
        var heroes = book?.Descendants("Player").ToList() ?? [];
        return (heroes.Find(hero => (string?)hero.Attribute("name") == name) ?? heroes.LastOrDefault())?.Elements("EvenTrick") ?? [];
    }

    private static EventTricks? Read(XElement combo)
    {
        try
        {
            var presses = combo.Attributes().Where(static a => a.Name.LocalName.StartsWith("buttonParam", StringComparison.Ordinal));
            return new EventTricks { id = (int)combo.Attribute("id")!, btnParams = [.. presses.Select(static press => new ButtonParam(press.Value))] };
        }
        catch (Exception error) when (error is FormatException or IndexOutOfRangeException or OverflowException)
        {
            Log.Error($"{Path}: combo {combo.Attribute("id")?.Value} can't be read");
            return null;
        }
    }

    /// <summary>The book calls some heroes by their short names.</summary>
    private static string NameOf(RolesId hero) => (int)hero switch
    {
        498 => "莫萨",
        500 => "瓦伦",
        501 => "琉瑟",
        502 => "塞尔",
        503 => "薇丝",
        504 => "渥铎",
        505 => "芮珂",
        506 => "罗克",
        507 => "索维达",
        508 => "塔维洛斯",
        509 => "霍瑞",
        510 => "瓦伦贡达",
        511 => "伊卡",
        512 => "娜孚",
        513 => "契诺",
        1004 => "菲洛特",
        1005 => "帕洛米亚",
        1006 => "希沃",
        1007 => "博兰卓",
        1008 => "库兹",
        _ => hero.ToString(),
    };
}
