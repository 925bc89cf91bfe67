namespace Game.Data;

/// <summary>
/// The tower starts again every day. If the player's best floor is at least <see cref="MinBestForHeadStart"/>, the climb starts
/// <see cref="HeadStartGap"/> floors below it.
/// </summary>
public static class Tower
{
    public const int FloorCount = 120;
    public const int MinBestForHeadStart = 15;
    public const int HeadStartGap = 5;
}
