using System.Xml.Linq;
using TableMaker.Writing;

namespace TableMaker.Tables;

/// <summary>
/// The effects of each card in battle, as "card-skills" lists them: "16 buff=1 chance=5/7" is passive 16 with the values 1 and 5, or 1 and 7 for a
/// card in a slot of its own element.
/// </summary>
public static class CardSkills
{
    public static TableFile All(Texts texts)
    {
        var cards = texts.Rows("card-skills").GroupBy(static row => row["card"], static (card, variants) => new XElement("Card",
            new XAttribute("CardId", card), variants.OrderBy(static row => int.Parse(row["variant"])).Select(Variant)));
        return new TableFile("ConfigData/Card.xml", new XElement("Cards", cards) + "\n");
    }

    private static XElement Variant(Dictionary<string, string> row) => new("PassiveSkill",
        new XAttribute("Rate", row["rate"]), new XAttribute("Owner", row["owner"]), new XAttribute("SkillIndex", row["attacks"]),
        new XAttribute("SkillName", row["zh"]), new XAttribute("SkillDsc", row["desc_zh"]),
        row["does"].Split("; ").Select(AtomicSkill));

    private static XElement AtomicSkill(string effect)
    {
        var words = effect.Split(' ');
        var values = words.Skip(1).Select(static word => word[(word.IndexOf('=') + 1)..].Split('/')).ToArray();
        return new XElement("AtomicSkill", new XAttribute("SkillId", words[0]),
            new XAttribute("Normal", string.Join('_', values.Select(static value => value[0]))),
            new XAttribute("Core", string.Join('_', values.Select(static value => value[^1]))));
    }
}
