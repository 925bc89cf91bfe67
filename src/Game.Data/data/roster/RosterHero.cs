using System.Xml;

namespace Game.Data;

/// <summary>
/// What belongs to a playable hero: the items for his rank, points, gene and pieces, his gift pack (-1 for none), his heads, and his
/// skills: five from the first one on, and the laser. The table "Roster_Data" has a row for each, in the order of the roster slots.
/// </summary>
public sealed class RosterHero
{
    /// <summary>Besides the laser.</summary>
    public const int Skills = 5;
    /// <summary>Its place behind them.</summary>
    public const int Laser = Skills;

    private const string Table = "ConfigData/Roster_Data";

    private static RosterHero[]? all;
    private static Dictionary<int, int>? slotById;

    public int Id;
    public int Quality;
    public int Point;
    public int Gene;
    public int Piece;
    public int Gift;
    public string PvpHead = "";
    public string Head = "";
    public int FirstSkill;
    public int LaserSkill;

    static RosterHero() => World.Emptied += () => (all, slotById) = (null, null);

    /// <summary>The heroes by roster slot; none when the table is damaged. Then the game doesn't begin: without them it would misread the save.</summary>
    public static RosterHero[] All => all ??= Read();

    /// <summary>The hero with that item id, or null.</summary>
    public static RosterHero? Find(int id) => SlotOf(id) is >= 0 and var slot ? All[slot] : null;

    /// <summary>The hero's slot, -1 when he is no roster hero.</summary>
    public static int SlotOf(int id)
        => (slotById ??= All.Select((hero, slot) => (hero.Id, slot)).ToDictionary()).GetValueOrDefault(id, -1);

    /// <summary>
    /// Whom the story meets as bosses: no battle leaves them in the lobby, no expedition brings them as rivals, and no defeat sends the player
    /// to train them.
    /// </summary>
    public static bool IsStoryBoss(int id) => id is (int)RolesId.索维达 or (int)RolesId.塔维洛斯;

    private static RosterHero[] Read()
    {
        try
        {
            return [.. ReadXML<RosterHero>.ReadElements(Table)];
        }
        catch (Exception error) when (error is InvalidDataException or XmlException)
        {
            DravoLog.Error($"{Table}: {error.Message}");
            return [];
        }
    }
}
