namespace Game;

/// <summary>A hero on a board.</summary>
public sealed partial class WorldRoleInfo
{
    public int roleId;
    public int quality;
    public IDictionary<int, List<Card>>? equipCard;
}
