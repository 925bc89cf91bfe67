namespace Game.Data;

/// <summary>The one companion that a hero can call.</summary>
public static class Companion
{
    public const RolesId Keeper = RolesId.菲洛特;
    /// <summary>His third, on whatever button it lies.</summary>
    public const int Skill = 2;
}
