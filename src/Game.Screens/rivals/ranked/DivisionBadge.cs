namespace Game.Screens;

/// <summary>The large pictures of the divisions; lists use small ones.</summary>
public static class DivisionBadge
{
    /// <summary>The pictures are numbered from the highest division down.</summary>
    public static string Large(Division division) => $"division_badge_{(int)Division.王者 + 1 - (int)division}";
}
