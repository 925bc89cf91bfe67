namespace Game.Data;

/// <summary>A hero and its position in a team.</summary>
public sealed class PVPRoleId(int pos, int roleId, int skinIndex)
{
    public int pos = pos;
    public int roleId = roleId;
    public int skinIndex = skinIndex;
}
