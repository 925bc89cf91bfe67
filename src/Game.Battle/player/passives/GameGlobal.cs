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
        var read = new Dictionary<int, List<PassiveSkill>>();
        if (!Content.Has(CardSkills.Path) || Content.Text(CardSkills.Path) is not { } text) return read;
        try
        {
            foreach (var card in XElement.Parse(text).DescendantsAndSelf("Card"))
            {
                var id = Number(card, "CardId");
                if (!read.TryGetValue(id, out var variants)) read[id] = variants = [];
                variants.AddRange(card.Elements("PassiveSkill").Select(Read));
            }
        }
        catch (Exception error) when (error is FormatException or System.Xml.XmlException or ArgumentException)
        {
            Log.Error($"{CardSkills.Path}: {error.Message}");
        }
        return read;
    }

    private static PassiveSkill Read(XElement variant) => new()
    {
        Rate = Number(variant, "Rate"),
        Owner = (int)Named<RolesId>(variant, "Owner"),
        SkillIndex = (int)Named<IndexEnum>(variant, "SkillIndex"),
        skillName = (string?)variant.Attribute("SkillName") ?? "",
        skillDsc = (string?)variant.Attribute("SkillDsc") ?? "",
        atomicSkills = [.. variant.Elements("AtomicSkill").Select(static part => new AtomicSkill
        {
            SkillEnum = (AtomicSkillEnum)Number(part, "SkillId"),
            Normal = AtomicSkill.Str2Arr((string?)part.Attribute("Normal") ?? ""),
            Core = AtomicSkill.Str2Arr((string?)part.Attribute("Core") ?? ""),
        })],
    };

    private static T Named<T>(XElement element, string name) where T : struct, Enum => Enum.Parse<T>((string?)element.Attribute(name) ?? "");
    private static int Number(XElement element, string name) => int.Parse((string?)element.Attribute(name) ?? "", CultureInfo.InvariantCulture);
}
