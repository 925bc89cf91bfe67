using System.Xml.Linq;

namespace Game.Battle;

/// <summary>What he has learnt: a book holds the combos of all heroes, by level and kind.</summary>
public sealed partial class PVPBrain
{
    private const string Book = "ConfigData/EvenTrick";

    private static XElement? book;

    /// <summary>The kind of combos that he plays in this fight, "A" to "E".</summary>
    private string typeStr = "B";

    /// <summary>Looks up the combos for this fight.</summary>
    public void InitFromXML()
    {
        if (book == null && Content.Text(Book) is { } text) book = XElement.Parse(text);
        var known = book == null ? null : GetPlayerElement(book)?.Elements("EvenTrick")
            .Where(combo => (string?)combo.Attribute("Level") == brainLevel.ToString() && (string?)combo.Attribute("type") == typeStr);
        listEventTricks = GetRandomList([.. (known ?? []).Select(Read).OfType<EventTricks>()]);
    }

    /// <summary>The hero's part of the book; whoever has none plays as the last one does.</summary>
    public XElement? GetPlayerElement(XElement root)
    {
        var (heroes, name) = (root.Descendants("Player").ToList(), GetPlayerName());
        return heroes.Find(hero => (string?)hero.Attribute("name") == name) ?? heroes.LastOrDefault();
    }

    /// <summary>At most as many as he can remember, drawn among those that he could know.</summary>
    public List<EventTricks> GetRandomList(List<EventTricks> list)
    {
        if (list.Count < Level.trickCount) return list;
        EventTricks[] drawn = [.. list];
        for (var at = 0; at < Level.trickCount; at++)
        {
            var i = Dice.Int(at, drawn.Length);
            (drawn[at], drawn[i]) = (drawn[i], drawn[at]);
        }
        return [.. drawn.Take(Level.trickCount)];
    }

    /// <summary>The book calls some heroes by their short names.</summary>
    public string GetPlayerName() => (int)roleSelf.roleType switch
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
        _ => roleSelf.roleType.ToString(),
    };

    private static EventTricks? Read(XElement combo)
    {
        try
        {
            var presses = combo.Attributes().Where(static a => a.Name.LocalName.StartsWith("buttonParam", StringComparison.Ordinal));
            return new EventTricks { id = (int)combo.Attribute("id")!, btnParams = [.. presses.Select(static press => new ButtonParam(press.Value))] };
        }
        catch (Exception error) when (error is FormatException or IndexOutOfRangeException or OverflowException)
        {
            Log.Error($"{Book}: combo {combo.Attribute("id")?.Value} can't be read");
            return null;
        }
    }
}
