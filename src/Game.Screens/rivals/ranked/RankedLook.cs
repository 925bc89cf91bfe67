namespace Game.Screens;

/// <summary>The pictures of divisions that fill a room; lists have small ones.</summary>
public static class RankedLook
{
    /// <summary>They count from the highest.</summary>
    public static string LargeBadge(Division division) => $"division_badge_{(int)Division.王者 + 1 - (int)division}";
}
