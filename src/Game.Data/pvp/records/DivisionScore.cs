namespace Game;

/// <summary>The scores that make a division.</summary>
public sealed class DivisionScore
{
    public Division division;
    public int lowerLimit;
    public int upperLimit;
}
