using System.Xml;
using System.Xml.Linq;

namespace Game.Data;

/// <summary>
/// The passive skills of which a new card gets one. "ConfigData/Card" lists them with their chances in percent, their names and what they
/// do in words; the deed itself is the battle's matter.
/// </summary>
public static class CardSkills
{
    public const string Path = "ConfigData/Card";

    private static Dictionary<int, List<CardSkill>>? skills;

    static CardSkills() => World.Emptied += () => skills = null;

    /// <summary>Without the list no card is asked for its skill: it draws one later.</summary>
    public static bool AreKnown => All.Count > 0;

    private static Dictionary<int, List<CardSkill>> All => skills ??= Read();

    /// <summary>The place of the drawn skill among those of the card; -1 for none.</summary>
    public static int Draw(int cardId)
    {
        if (!All.TryGetValue(cardId, out var own)) return -1;
        var left = Dice.Int(0, 100);
        return own.FindIndex(skill => (left -= skill.Rate) <= 0);
    }

    /// <summary>The skill of a card of the player; null for one without.</summary>
    public static CardSkill? Of(int cardId, int index)
        => All.GetValueOrDefault(cardId)?.ElementAtOrDefault(UDataSupport.Instance.GetCardSkillIndex(cardId, index));

    private static Dictionary<int, List<CardSkill>> Read()
    {
        var found = new Dictionary<int, List<CardSkill>>();
        if (!Content.Has(Path)) return found;
        try
        {
            foreach (var card in XDocument.Parse(Content.Text(Path)!).Descendants("Card"))
            {
                var id = Texts.ToInt(card.Attribute("CardId")?.Value);
                if (!found.TryGetValue(id, out var own)) found.Add(id, own = []);
                own.AddRange(card.Elements("PassiveSkill").Select(skill => new CardSkill(Texts.ToInt(skill.Attribute("Rate")?.Value),
                    skill.Attribute("SkillName")?.Value ?? "", skill.Attribute("SkillDsc")?.Value ?? "")));
            }
        }
        catch (XmlException error)
        {
            DravoLog.Error($"{Path}: {error.Message}");
        }
        return found;
    }
}

/// <summary>What is in brackets holds for a card in a slot of its own colour.</summary>
public sealed record CardSkill(int Rate, string Name, string Text);
