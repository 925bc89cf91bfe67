namespace Game;

/// <summary>A hero of another player, or one that is shown to others.</summary>
public sealed partial class RoleInfo
{
    public int roleId;
    /// <summary>The hero's rank.</summary>
    public int quality;
    public int HP;
    public int attack;
    public int[]? robotRune;
    public int[]? robotCard;
    public int skinIndex;
    /// <summary>By hero.</summary>
    public IDictionary<int, List<Card>>? equipCard;
}
