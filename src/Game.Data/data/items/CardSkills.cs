using System.Xml;
using System.Xml.Linq;

namespace Game;

/// <summary>
/// Which passive skill a new card gets. "ConfigData/Card" lists the skills of each card with their chances in percent; what they do
/// is the battle's matter.
/// </summary>
public static class CardSkills
{
    private const string Path = "ConfigData/Card";

    private static Dictionary<int, List<int>>? rates;

    static CardSkills() => World.Emptied += () => rates = null;

    /// <summary>Without the list no card is asked for its skill: it draws one later.</summary>
    public static bool AreKnown => Rates.Count > 0;

    private static Dictionary<int, List<int>> Rates => rates ??= Read();

    /// <summary>The place of the drawn skill among those of the card; -1 for none.</summary>
    public static int Draw(int cardId)
    {
        if (!Rates.TryGetValue(cardId, out var chances)) return -1;
        var left = Dice.Int(0, 100);
        return chances.FindIndex(chance => (left -= chance) <= 0);
    }

    private static Dictionary<int, List<int>> Read()
    {
        var found = new Dictionary<int, List<int>>();
        if (!Content.Has(Path)) return found;
        try
        {
            foreach (var card in XDocument.Parse(Content.Text(Path)!).Descendants("Card"))
            {
                var id = Texts.ToInt(card.Attribute("CardId")?.Value);
                if (!found.TryGetValue(id, out var chances)) found.Add(id, chances = []);
                chances.AddRange(card.Elements("PassiveSkill").Select(skill => Texts.ToInt(skill.Attribute("Rate")?.Value)));
            }
        }
        catch (XmlException error)
        {
            DravoLog.Error($"{Path}: {error.Message}");
        }
        return found;
    }
}
