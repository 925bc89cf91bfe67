namespace Game.Screens;

/// <summary>A hero's capsule slots.</summary>
public sealed class Role_CapsuleSlotInfo
{
    public RolesId role;
    public List<CapsuleSlotInfo> capsuleSlotInfo = [];
}

public sealed class CapsuleSlotInfo
{
    /// <summary>The level of the hero's gene that unlocks the slot.</summary>
    public int unlockLv;
}

public sealed class CapsuleLinkInfo
{
    public string linkName = "";
    public int linkId;
    public List<int> requireId = [];
}
