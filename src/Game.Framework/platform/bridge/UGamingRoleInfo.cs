namespace Game.Framework;

/// <summary>Who is played now.</summary>
public sealed class UGamingRoleInfo
{
    public int roleId;
    public int petId;
    public int riderId;
}
