namespace Game.Data;

/// <summary>The only hero who can call a companion, and the skill that does it.</summary>
public static class Companion
{
    public const RolesId Summoner = RolesId.菲洛特;
    /// <summary>The index of the hero's third skill, whichever button it is on.</summary>
    public const int Skill = 2;
}
