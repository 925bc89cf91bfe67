namespace Game.Data;

/// <summary>The tower is climbed anew every day; whoever was high up begins some floors below his best one.</summary>
public static class Tower
{
    public const int Floors = 120;
    public const int HighFrom = 15;
    public const int FloorsBack = 5;
}
