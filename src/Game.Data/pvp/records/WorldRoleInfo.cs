using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>A hero on a world board.</summary>
public sealed class WorldRoleInfo
{
    private const int ListedHeroes = 3;

    public int roleId;
    public int quality;
    public IDictionary<int, List<Card>>? equipCard;

    /// <summary>The player's strongest heroes.</summary>
    public static List<WorldRoleInfo> Strongest(DataManager profile)
        => profile.GetHaveRoleId().Take(ListedHeroes).Select(hero => new WorldRoleInfo
        {
            roleId = hero, quality = profile.RankOf(hero), equipCard = profile.GetEquipedCard(),
        }).ToList();

    public JsonObject Serialize() => new() { ["roleId"] = roleId, ["quality"] = quality, ["equipCard"] = CheckCard() };

    public void Deserialize(JsonNode? json)
    {
        var hero = ServiceReply.RequireObject(json, "a hero");
        roleId = hero.RequireInt("roleId");
        quality = hero.RequireInt("quality");
        if (hero.ContainsKey("equipCard")) equipCard = RestoreCard(hero.RequireText("equipCard"));
    }

    public string CheckCard() => GearTexts.OfCards(roleId, RoleInfo.DeckOf(equipCard, roleId));

    public IDictionary<int, List<Card>> RestoreCard(string data) => GearTexts.Cards(data);

    internal static WorldRoleInfo Read(JsonObject json)
    {
        var hero = new WorldRoleInfo();
        hero.Deserialize(json);
        return hero;
    }
}
