namespace Game.Data;

/// <summary>Rows for tables of rivals that no rule reads yet.</summary>
public sealed class PowerMatch
{
    public Division division;
    public PVPBrainLevel[] pvpBrain = [];
}

public sealed class PVPLMRInfo
{
    public int roleId;
    public int HP;
    public int attack;
}

public sealed class RobotInfoScore
{
    public string playerIcon = "";
    public int rank;
    public int score;
    public int power;
    public string name = "";
    public int[] roleId = [];
    public string[] quality = [];
    public int[] runeId = [];
    public int[] cardId = [];
    public Division curDivision;
    public int lowScore;
    public int highScore;
}
