namespace Game.Data;

/// <summary>The scores that make a division, both ends included.</summary>
public sealed class DivisionScore
{
    public Division division;
    public int lowerLimit;
    public int upperLimit;
}

/// <summary>What a ranked battle changes on the score: won, and lost.</summary>
public sealed class DivisionReward
{
    public Division division;
    public RangeNum normal = new();
    public RangeNum fail = new();
}

/// <summary>A number, and how far a draw may lie from it.</summary>
public sealed class RangeNum
{
    public int baseNum;
    public int rangeNum;

    public int Draw() => baseNum + Dice.Int(-rangeNum, rangeNum + 1);
}

/// <summary>The medals for who reaches a division.</summary>
public sealed class DivisionAward
{
    public Division division;
    public int addXunZhang;
}
