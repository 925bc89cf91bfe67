namespace Game.Screens;

/// <summary>Fills lists of capsules. Equal ones share a row, and rows are reused.</summary>
public sealed partial class CardSlotManager
{
    public List<Capsule> unUsedCapsule { get; private set; } = [];

    public void RefreshCapsuleStore(
        List<CapsuleItem> capsuleItemLst, CapsuleItem capsuleItem, Transform capsuleItemParent, int slot, bool isSelectEquiped)
    {
        unUsedCapsule = Profile.GetUnusedCapsule();
        capsuleItemLst.Stack(capsuleItem, capsuleItemParent, unUsedCapsule,
            static (capsule, previous) => (capsule.id, capsule.level) == (previous.id, previous.level),
            (row, capsule) => row.Init(capsule.id, capsule.index, slot, isSelectEquiped),
            static (row, capsule) => row.AddCapsuleNum(capsule.index));
    }
}
