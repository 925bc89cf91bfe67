namespace Game.Data;

/// <summary>
/// The tower starts again every day. If the player's best floor is at least <see cref="HighFrom"/>, the climb starts <see cref="FloorsBack"/>
/// floors below it.
/// </summary>
public static class Tower
{
    public const int Floors = 120;
    public const int HighFrom = 15;
    public const int FloorsBack = 5;
}
