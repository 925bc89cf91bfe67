namespace Game.Data;

/// <summary>The level of the element trial's bosses, the lords, which grows with the player's level.</summary>
public static class ElementLords
{
    private const float HardLevelFactor = 1.4f;
    private const float LevelFactor = 0.8f;
    private const float BeginnerLevelFactor = 0.4f;
    private const int MaxBeginnerLevel = 20;
    private const int PowerRounding = 50;

    public static int LevelFor(int playerLevel, bool isHard)
    {
        if (isHard) return (int)(playerLevel * HardLevelFactor);
        var factor = playerLevel <= MaxBeginnerLevel ? BeginnerLevelFactor : LevelFactor;
        return (int)(playerLevel * factor);
    }

    /// <summary>
    /// The recommended power for the player's current level. A lord fights alone, so it is half of what the tower recommends for a floor of the
    /// lord's level.
    /// </summary>
    public static int RecommendedPower(bool isHard)
    {
        var lordLevel = LevelFor(PlayerExperience.Level, isHard);
        var floors = ConfigData.Instance.endlessConfigData.Values;
        var similarFloor = floors.FirstOrDefault(floor => floor.level >= lordLevel) ?? floors.Last();
        return similarFloor.levelFight / 2 / PowerRounding * PowerRounding;
    }
}
