namespace Game.Screens;

/// <summary>A hero's capsule slots.</summary>
public sealed class Role_CapsuleSlotInfo
{
    public RolesId role;
    public List<CapsuleSlotInfo> capsuleSlotInfo = [];
}

public sealed class CapsuleSlotInfo
{
    /// <summary>The step of his gene that opens it.</summary>
    public int unlockLv;
}

public sealed class CapsuleLinkInfo
{
    public string linkName = "";
    public int linkId;
    public List<int> requireId = [];
}
