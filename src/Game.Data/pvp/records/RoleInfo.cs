using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>A hero of another player, or one that is shown to others.</summary>
public sealed class RoleInfo
{
    /// <summary>Marks life and attack as unknown: the battle then calculates them.</summary>
    public const int Unknown = -1;

    public int roleId;
    /// <summary>The hero's rank.</summary>
    public int quality;
    public int HP;
    public int attack;
    public int[]? robotRune;
    public int[]? robotCard;
    public int skinIndex;
    /// <summary>The cards of each hero.</summary>
    public IDictionary<int, List<Card>>? equipCard;

    /// <summary>Describes a hero of the player for other players.</summary>
    public static RoleInfo OfPlayer(DataManager profile, int heroId)
    {
        var rank = profile.RankOf(heroId);
        var magic = 0f;
        var values = profile.GetRolePvpProperty(heroId, profile.GetRoleTotalAttr(heroId, rank, ref magic));
        return new RoleInfo
        {
            roleId = heroId, skinIndex = profile.GetSkinIndex(heroId), quality = rank, HP = (int)values.hp, attack = (int)values.attack,
            equipCard = profile.GetEquipedCard(),
        };
    }

    public JsonObject Serialize() => new()
    {
        ["roleId"] = roleId, ["quality"] = quality, ["HP"] = HP, ["attack"] = attack, ["equipCard"] = CheckCard(), ["skinIndex"] = skinIndex,
    };

    public void Deserialize(JsonNode? json)
    {
        var hero = ServiceReply.RequireObject(json, "a hero");
        roleId = hero.RequireInt("roleId");
        quality = hero.RequireInt("quality");
        hero.ReadInt("HP", ref HP);
        hero.ReadInt("attack", ref attack);
        hero.ReadInt("skinIndex", ref skinIndex);
        if (hero.ContainsKey("equipCard")) equipCard = RestoreCard(hero.RequireText("equipCard"));
    }

    /// <summary>The best cards of the hero's deck.</summary>
    public string CheckCard() => GearTexts.OfCards(roleId, DeckOf(equipCard, roleId).OrderByDescending(card => card.star));

    public IDictionary<int, List<Card>>? RestoreCard(string data) => data.Length == 0 ? null : GearTexts.Cards(data);

    internal static RoleInfo Read(JsonObject json)
    {
        var hero = new RoleInfo();
        hero.Deserialize(json);
        return hero;
    }

    internal static List<Card> DeckOf(IDictionary<int, List<Card>>? decks, int heroId)
        => decks != null && decks.TryGetValue(heroId, out var deck) ? deck : [];
}
