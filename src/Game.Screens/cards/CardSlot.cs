namespace Game;

/// <summary>A place for a card, in the colour of the element that it takes.</summary>
public sealed class CardSlot : Component
{
    private const string AnyElement = "UI_equipCard_btn_a";

    public Image cardSlotBg;
    /// <summary>The element, while no card lies here.</summary>
    public Image img_des;
    public SceneObject obj_lock;
    public Text txt_unlock;
    public CardItem cardItem;

    public int slotId { get; private set; }
    public CardAndSlotAttr type { get; private set; }
    public int unLockLevel { get; private set; }

    private static int Hero => (int)DataManager.Instance.CurPlayerId;

    public void Init(int id, CardAndSlotAttr type, int unLockLevel)
    {
        (slotId, this.type, this.unLockLevel) = (id, type, unLockLevel);
        var isLocked = UDataSupport.Instance.GetItemCount(Hero) < 1 || PlayerExperience.Level < unLockLevel;
        obj_lock.SetActive(isLocked);
        txt_unlock.text = isLocked ? Language.Of("{0}级解锁", unLockLevel) : "";
        ImageUtil.SetSprite(cardSlotBg, isLocked ? AnyElement : GroundOf(type));
        ImageUtil.SetSprite(img_des, "UI_equipCard_sx_" + Texts.Of((int)type + 1));
        RefreshCardSlot();
    }

    public void RefreshCardSlot()
    {
        var card = DataManager.Instance.GetEquipedCardByCardPos(Hero, slotId);
        cardItem.Object.SetActive(card != null);
        if (card != null) cardItem.Init(card);
        img_des.Object.SetActive(card == null && !obj_lock.ActiveSelf);
    }

    private static string GroundOf(CardAndSlotAttr type) => type switch
    {
        CardAndSlotAttr.光 => "UI_equipCard_btn2",
        CardAndSlotAttr.暗 => "UI_equipCard_btn4",
        CardAndSlotAttr.风 => "UI_equipCard_btn3",
        CardAndSlotAttr.水 => "UI_equipCard_btn6",
        CardAndSlotAttr.火 => "UI_equipCard_btn1",
        CardAndSlotAttr.土 => "UI_equipCard_btn5",
        _ => AnyElement,
    };
}
