namespace Game.Data;

/// <summary>The level of the element trial's bosses, the lords, which grows with the player's level.</summary>
public static class ElementLords
{
    private const float HardShare = 1.4f;
    private const float Share = 0.8f;
    private const float BeginnersShare = 0.4f;
    private const int LastBeginner = 20;
    private const int Round = 50;

    public static int LevelFor(int player, bool isHard) => (int)(player * (isHard ? HardShare : player <= LastBeginner ? BeginnersShare : Share));

    /// <summary>
    /// The recommended power for the player's current level. A lord fights alone, so it is half of what the tower recommends for a floor of the
    /// lord's level.
    /// </summary>
    public static int FairPower(bool isHard)
    {
        var lord = LevelFor(PlayerExperience.Level, isHard);
        var floors = ConfigData.Instance.endlessConfigData.Values;
        return (floors.FirstOrDefault(floor => floor.level >= lord) ?? floors.Last()).levelFight / 2 / Round * Round;
    }
}
