namespace Game.Data;

/// <summary>When the rooms for improving heroes unlock.</summary>
public static class FeatureUnlocks
{
    /// <summary>The story level, counted from 0, that unlocks each room once it is passed.</summary>
    public const int CodexStage = 2, DeckStage = 6, FusionStage = 8, DevicesStage = 9, GenesStage = 13, RelicsStage = 16;

    private const int DevicesPlayerLevel = 5, RunesPlayerLevel = 20;

    public static bool IsDeckOpen => LastPassedStage >= DeckStage;
    public static bool AreDevicesOpen => LastPassedStage >= DevicesStage && PlayerExperience.Level >= DevicesPlayerLevel;
    /// <summary>Whether the heroes' genes are open, and the laboratory, which yields the materials for them.</summary>
    public static bool AreGenesOpen => LastPassedStage >= GenesStage;
    public static bool AreRelicsOpen => LastPassedStage >= RelicsStage;
    public static bool AreRunesOpen => PlayerExperience.Level >= RunesPlayerLevel;

    private static int LastPassedStage => DataManager.Instance.savePassChapterI;
}
