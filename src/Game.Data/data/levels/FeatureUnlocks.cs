namespace Game.Data;

/// <summary>When the rooms for improving heroes unlock.</summary>
public static class FeatureUnlocks
{
    /// <summary>The story level, counted from 0, that unlocks each room once it is passed.</summary>
    public const int CodexFrom = 2, DeckFrom = 6, FusionFrom = 8, DevicesFrom = 9, GenesFrom = 13, RelicsFrom = 16;

    private const int DevicesAtLevel = 5, RunesAtLevel = 20;

    public static bool IsDeckOpen => Passed >= DeckFrom;
    public static bool AreDevicesOpen => Passed >= DevicesFrom && PlayerExperience.Level >= DevicesAtLevel;
    /// <summary>Whether the heroes' genes are open, and the laboratory, which yields the materials for them.</summary>
    public static bool AreGenesOpen => Passed >= GenesFrom;
    public static bool AreRelicsOpen => Passed >= RelicsFrom;
    public static bool AreRunesOpen => PlayerExperience.Level >= RunesAtLevel;

    private static int Passed => DataManager.Instance.savePassChapterI;
}
