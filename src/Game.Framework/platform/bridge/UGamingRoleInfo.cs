namespace Game.Framework;

/// <summary>The hero and companion being played.</summary>
public sealed class UGamingRoleInfo
{
    public int roleId;
    public int petId;
    public int riderId;
}
