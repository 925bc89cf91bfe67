namespace Game.Data;

/// <summary>When the rooms open in which heroes grow.</summary>
public static class GrowthRooms
{
    /// <summary>After these levels of the story, counted from 0.</summary>
    public const int CodexFrom = 2, DeckFrom = 6, FusionFrom = 8, DevicesFrom = 9, GenesFrom = 13, RelicsFrom = 16;

    private const int DevicesAtLevel = 5, RunesAtLevel = 20;

    public static bool IsDeckOpen => Passed >= DeckFrom;
    public static bool AreDevicesOpen => Passed >= DevicesFrom && PlayerExperience.Level >= DevicesAtLevel;
    /// <summary>Of the heroes, and the laboratory that brings what they need.</summary>
    public static bool AreGenesOpen => Passed >= GenesFrom;
    public static bool AreRelicsOpen => Passed >= RelicsFrom;
    public static bool AreRunesOpen => PlayerExperience.Level >= RunesAtLevel;

    private static int Passed => DataManager.Instance.savePassChapterI;
}
