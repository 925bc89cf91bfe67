namespace Game;

/// <summary>Lists of what could go into a slot. Equal ones share a row, and rows are kept.</summary>
public sealed partial class CardSlotManager
{
    public List<Capsule> unUsedCapsule { get; private set; } = [];

    public void RefreshCapsuleStore(List<CapsuleItem> capsuleItemLst, CapsuleItem capsuleItem, Transform capsuleItemParent, int pos, bool isSelectEquiped)
    {
        unUsedCapsule = Profile.GetUnusedCapsule();
        var rows = 0;
        Capsule? before = null;
        foreach (var capsule in unUsedCapsule)
        {
            if (before?.id == capsule.id && before.level == capsule.level)
            {
                capsuleItemLst[rows - 1].AddCapsuleNum(capsule.index);
            }
            else
            {
                if (rows == capsuleItemLst.Count) capsuleItemLst.Add(capsuleItem.Object.Copy(capsuleItemParent).Get<CapsuleItem>()!);
                capsuleItemLst[rows].Object.Show();
                capsuleItemLst[rows++].Init(capsule.id, capsule.index, pos, isSelectEquiped, false);
            }
            before = capsule;
        }
        for (var i = rows; i < capsuleItemLst.Count; i++) capsuleItemLst[i].Object.Hide();
    }
}
