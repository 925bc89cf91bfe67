namespace Game.Data;

/// <summary>The lords of the element trial grow with the player.</summary>
public static class ElementLords
{
    private const float HardShare = 1.4f;
    private const float Share = 0.8f;
    private const float BeginnersShare = 0.4f;
    private const int LastBeginner = 20;
    private const int Round = 50;

    public static int LevelFor(int player, bool isHard) => (int)(player * (isHard ? HardShare : player <= LastBeginner ? BeginnersShare : Share));

    /// <summary>The power for a fair fight with today's player: a lord alone asks for half of what the tower does on a floor of his level.</summary>
    public static int FairPower(bool isHard)
    {
        var lord = LevelFor(PlayerExperience.Level, isHard);
        var floors = ConfigData.Instance.endlessConfigData.Values;
        return (floors.FirstOrDefault(floor => floor.level >= lord) ?? floors.Last()).levelFight / 2 / Round * Round;
    }
}
