using System.Xml;
using System.Xml.Linq;

namespace Game.Data;

/// <summary>
/// The passive skills, one of which each new card gets. "ConfigData/Card" lists them with their chances in percent, their names and their
/// descriptions; their effects are part of the battle.
/// </summary>
public static class CardSkills
{
    public const string Path = "ConfigData/Card";

    private static Dictionary<int, List<CardSkill>>? skills;

    static CardSkills() => World.AfterReset += () => skills = null;

    /// <summary>False if the list is missing: cards then draw their skill later.</summary>
    public static bool AreLoaded => All.Count > 0;

    private static Dictionary<int, List<CardSkill>> All => skills ??= Read();

    /// <summary>Draws a skill and returns its index among those of the card, or -1.</summary>
    public static int Draw(int cardId)
    {
        if (!All.TryGetValue(cardId, out var cardSkills)) return -1;
        var remainingRate = Dice.Int(0, 100);
        for (var i = 0; i < cardSkills.Count; i++)
        {
            remainingRate -= cardSkills[i].Rate;
            if (remainingRate <= 0) return i;
        }
        return -1;
    }

    /// <summary>The skill of an owned card, or null.</summary>
    public static CardSkill? Of(int cardId, int index)
        => All.GetValueOrDefault(cardId)?.ElementAtOrDefault(UDataSupport.Instance.GetCardSkillIndex(cardId, index));

    private static Dictionary<int, List<CardSkill>> Read()
    {
        var skillsByCard = new Dictionary<int, List<CardSkill>>();
        if (!Content.Has(Path)) return skillsByCard;
        try
        {
            foreach (var card in XDocument.Parse(Content.Text(Path)!).Descendants("Card"))
            {
                var id = Texts.ToInt(card.Attribute("CardId")?.Value);
                skillsByCard.TryAdd(id, []);
                skillsByCard[id].AddRange(card.Elements("PassiveSkill").Select(static skill => new CardSkill(
                    Texts.ToInt(skill.Attribute("Rate")?.Value),
                    skill.Attribute("SkillName")?.Value ?? "",
                    skill.Attribute("SkillDsc")?.Value ?? "")));
            }
        }
        catch (XmlException error)
        {
            DravoLog.Error($"{Path}: {error.Message}");
        }
        return skillsByCard;
    }
}

/// <summary>A passive skill of a card. The text in brackets applies if the card is in a slot of its own color.</summary>
public sealed record CardSkill(int Rate, string Name, string Text);
