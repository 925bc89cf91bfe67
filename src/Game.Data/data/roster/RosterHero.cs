using System.Xml;

namespace Game.Data;

/// <summary>
/// The data of a playable hero: the items for rank, points, gene and pieces, the gift pack (-1 for none), the portraits, and the skills, which
/// are five with consecutive ids and the laser. The table "Roster_Data" has a row for each hero, in the order of the roster slots.
/// </summary>
public sealed class RosterHero
{
    /// <summary>The number of skills besides the laser.</summary>
    public const int Skills = 5;
    /// <summary>The index of the laser, after the other skills.</summary>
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

    static RosterHero() => World.AfterReset += static () =>
    {
        all = null;
        slotById = null;
    };

    /// <summary>
    /// The heroes by roster slot. Empty if the table is damaged: the game then doesn't start, because it would misread the save.
    /// </summary>
    public static RosterHero[] All => all ??= Read();

    public static RosterHero? Find(int id)
    {
        var slot = SlotOf(id);
        return slot >= 0 ? All[slot] : null;
    }

    /// <summary>The hero's slot, or -1 for an id that isn't in the roster.</summary>
    public static int SlotOf(int id)
    {
        slotById ??= All.Select((hero, slot) => (hero.Id, slot)).ToDictionary();
        return slotById.GetValueOrDefault(id, -1);
    }

    /// <summary>
    /// Whether the hero is also a boss of the story. Such heroes aren't kept as the selected hero after a battle, don't appear as rivals in
    /// expeditions, and aren't offered for training after a defeat.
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
