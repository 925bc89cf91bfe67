namespace Game.Data;

/// <summary>The range of scores of a division, both ends included.</summary>
public sealed class DivisionScore
{
    public Division division;
    public int lowerLimit;
    public int upperLimit;
}

/// <summary>The change of the score by a won and by a lost ranked battle.</summary>
public sealed class DivisionReward
{
    public Division division;
    public RangeNum normal = new();
    public RangeNum fail = new();
}

/// <summary>A number, and how far a random draw may differ from it.</summary>
public sealed class RangeNum
{
    public int baseNum;
    public int rangeNum;

    public int Draw() => baseNum + Dice.Int(-rangeNum, rangeNum + 1);
}

/// <summary>The medals for reaching a division.</summary>
public sealed class DivisionAward
{
    public Division division;
    public int addXunZhang;
}
