using System.Numerics;

namespace Game.Screens;

/// <summary>The list of free capsules for a slot, shown beside the slot.</summary>
public sealed class SelectCapsulePanel : UPanelBase<SelectCapsulePanel>
{
    /// <summary>The frame, which is mirrored to the side where there is room, and the list in it, which is mirrored back.</summary>
    public Transform tiao;
    public Transform scroll;
    public CapsuleItem capsuleItem;
    public Transform capsuleItemParent;
    public SceneObject obj_empty;

    public Vector3 UIWorldPos { get; private set; }
    public int slotId { get; private set; }
    public List<CapsuleItem> capsuleItemLst { get; } = [];

    public static void Show(Vector3 UIWorldPos, int slotId)
    {
        var screen = Open();
        screen.UIWorldPos = UIWorldPos;
        screen.slotId = slotId;
        screen.RefreshPanel();
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        ScreenBounds.FlipToFit(tiao, scroll, UIWorldPos);
        CardSlotManager.Instance!.RefreshCapsuleStore(capsuleItemLst, capsuleItem, capsuleItemParent, slotId, isSelectEquiped: true);
        obj_empty.SetActive(!capsuleItemLst.Exists(item => item.Object.ActiveSelf));
    }

    public void OnClickClose() => HidePanelSelf();

    public override void OnClose() => OnClickClose();

    protected override void _OnEnable() => this.Listen(CapsuleEquipedEvent.CAPSULE_EQUIPED_EVENT, () => HidePanelSelf());
}
