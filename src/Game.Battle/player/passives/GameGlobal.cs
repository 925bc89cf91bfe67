using System.Globalization;
using System.Xml.Linq;

namespace Game.Battle;

/// <summary>The passives of all cards. Each card gets one of those listed for it.</summary>
public static class GameGlobal
{
    private static Dictionary<int, List<PassiveSkill>>? cards;

    static GameGlobal() => World.AfterReset += () => cards = null;

    public static IReadOnlyDictionary<int, List<PassiveSkill>> cardDic => cards ??= InitCardBaseDic();

    public static void LoadConfig() => cards = InitCardBaseDic();

    /// <summary>Draws the passive of a new card; -1 for none.</summary>
    public static int GetCardSkillIndex(int cardId) => CardSkills.Draw(cardId);

    public static string GetCardSkillInfo(int cardId, int index)
        => CardSkills.Of(cardId, index) is { } skill ? $"{skill.Name}_{skill.Text}" : "";

    private static Dictionary<int, List<PassiveSkill>> InitCardBaseDic()
    {
        var passives = new Dictionary<int, List<PassiveSkill>>();
        if (!Content.Has(CardSkills.Path) || Content.Text(CardSkills.Path) is not { } text) return passives;
        try
        {
            foreach (var card in XElement.Parse(text).DescendantsAndSelf("Card"))
            {
                var id = ParseNumber(card, "CardId");
                if (!passives.TryGetValue(id, out var variants))
                {
                    variants = [];
                    passives[id] = variants;
                }
                variants.AddRange(card.Elements("PassiveSkill").Select(ReadPassive));
            }
        }
        catch (Exception error) when (error is FormatException or System.Xml.XmlException or ArgumentException)
        {
            Log.Error($"{CardSkills.Path}: {error.Message}");
        }
        return passives;
    }

    private static PassiveSkill ReadPassive(XElement variant) => new()
    {
        Rate = ParseNumber(variant, "Rate"),
        Owner = (int)ParseEnum<RolesId>(variant, "Owner"),
        SkillIndex = (int)ParseEnum<IndexEnum>(variant, "SkillIndex"),
        skillName = (string?)variant.Attribute("SkillName") ?? "",
        skillDsc = (string?)variant.Attribute("SkillDsc") ?? "",
        atomicSkills = [.. variant.Elements("AtomicSkill").Select(static part => new AtomicSkill
        {
            SkillEnum = (AtomicSkillEnum)ParseNumber(part, "SkillId"),
            Normal = AtomicSkill.Str2Arr((string?)part.Attribute("Normal") ?? ""),
            Core = AtomicSkill.Str2Arr((string?)part.Attribute("Core") ?? ""),
        })],
    };

    private static T ParseEnum<T>(XElement element, string name) where T : struct, Enum => Enum.Parse<T>((string?)element.Attribute(name) ?? "");
    private static int ParseNumber(XElement element, string name) => int.Parse((string?)element.Attribute(name) ?? "", CultureInfo.InvariantCulture);
}
