using System.Numerics;

namespace Game.Screens;

/// <summary>The list of cards that fit a slot, shown beside the slot.</summary>
public sealed class SelectCardPanel : UPanelBase<SelectCardPanel>
{
    private const int MaxFoodStars = 3;

    /// <summary>The frame, which is mirrored to the side where there is room, and the list in it, which is mirrored back.</summary>
    public Transform tiao;
    public Transform scroll;
    public CardItem cardItem;
    public Transform cardItemParent;
    public SceneObject obj_empty;

    public Vector3 UIWorldPos { get; private set; }
    public int slotId { get; private set; }
    public CardAndSlotAttr cardSlotAttr { get; private set; }
    public bool isForUpgrade { get; private set; }
    public List<CardItem> cardItemLst { get; } = [];

    public static void Show(Vector3 UIWorldPos, int slotId, CardAndSlotAttr cardSlotAttr, bool isForUpgrade)
    {
        var screen = Open();
        screen.UIWorldPos = UIWorldPos;
        screen.slotId = slotId;
        screen.cardSlotAttr = cardSlotAttr;
        screen.isForUpgrade = isForUpgrade;
        screen.RefreshPanel();
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        ScreenBounds.FlipToFit(tiao, scroll, UIWorldPos);
        RefreshCard();
    }

    public void RefreshCard()
    {
        CardSlotManager.Instance!.RefreshCardStore(cardItemLst, cardItem, cardItemParent, cardSlotAttr, slotId,
            isSelectEquiped: !isForUpgrade, isForUpgrade, isForExpedition: true, maxStars: MaxFoodStars);
        obj_empty.SetActive(!cardItemLst.Exists(static item => item.Object.ActiveSelf));
    }

    public void OnClickToClose() => HidePanelSelf();

    public override void OnClose() => OnClickToClose();

    protected override void _OnEnable()
    {
        this.Listen(CardEquipedEvent.CARD_EQUIPED_EVENT, () => HidePanelSelf());
        this.Listen(CardEquipedForUpgradeEvent.CARD_EQUIPED_FOR_UPGRADE_EVENT, () => HidePanelSelf());
    }
}
