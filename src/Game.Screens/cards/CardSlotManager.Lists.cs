namespace Game.Screens;

/// <summary>Fills lists of capsules. Equal ones share a row, and rows are reused.</summary>
public sealed partial class CardSlotManager
{
    public List<Capsule> unUsedCapsule { get; private set; } = [];

    public void RefreshCapsuleStore(List<CapsuleItem> capsuleItemLst, CapsuleItem capsuleItem, Transform capsuleItemParent, int pos, bool isSelectEquiped)
    {
        unUsedCapsule = Profile.GetUnusedCapsule();
        capsuleItemLst.Stack(capsuleItem, capsuleItemParent, unUsedCapsule,
            static (capsule, before) => (capsule.id, capsule.level) == (before.id, before.level),
            (row, capsule) => row.Init(capsule.id, capsule.index, pos, isSelectEquiped, false),
            static (row, capsule) => row.AddCapsuleNum(capsule.index));
    }
}
