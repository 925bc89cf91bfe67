namespace Game;

/// <summary>A card, or a stack of equal ones. A tap puts it into the deck of the hero shown, or takes it out of the one that holds it.</summary>
public sealed class CardItem : Component
{
    public Image img_cardIcon;
    /// <summary>By stars.</summary>
    public Image? img_kuang;
    /// <summary>The element.</summary>
    public Image? img_DCBAS;
    public Text? txt_name;
    public Text txt_lv;
    public Text? txt_cardAttr;
    public Text? cardNumText;
    public SceneObject? obj_haveEquiped;
    /// <summary>The face of the hero who has it.</summary>
    public Image? img_wearer;

    public int cardId { get; private set; }
    /// <summary>The cards of the stack; the first one acts.</summary>
    public List<int> index { get; private set; } = [];
    public int level { get; private set; }
    public int star { get; private set; }

    /// <summary>The hero who has it; 0 for a free card.</summary>
    private int wearer;

    private static DataManager Profile => DataManager.Instance;
    private static int Hero => (int)Profile.CurPlayerId;

    public void Init(Card card)
    {
        (cardId, index, level, star) = (card.cardId, [card.index], card.level, card.star);
        wearer = card.cardPos >= 0 ? Profile.GetRoleByEquipCard(cardId, card.index) : 0;
        var row = UDataManager.GetValueById<UDataItem>(cardId);
        ImageUtil.SetSprite(img_cardIcon, row?.smallIcon ?? "");
        if (img_kuang != null) ImageUtil.SetSprite(img_kuang, "UI_equipCard_zz" + Texts.Of(star));
        if (img_DCBAS != null) ImageUtil.SetSprite(img_DCBAS, "UI_equipCard_ic_" + Texts.Of(row?.cardType ?? 0));
        if (txt_name != null) txt_name.text = row?.name ?? "";
        txt_lv.text = Texts.Of(level);
        if (txt_cardAttr != null) txt_cardAttr.text = ValuesOf(card);
        if (cardNumText != null) cardNumText.text = "";
        obj_haveEquiped?.SetActive(wearer != 0);
        if (img_wearer != null && wearer != 0) ImageUtil.SetSprite(img_wearer, HeroBadge.InSkin(UDataManager.GetValueById<UDataItem>(wearer)?.icon ?? "", wearer));
    }

    public void AddCardNum(int indexNum)
    {
        index.Add(indexNum);
        if (cardNumText != null) cardNumText.text = "x" + Texts.Of(index.Count);
    }

    /// <summary>Another hero's card isn't taken from him by accident.</summary>
    public void OnClickCard()
    {
        SoundManager.self.SetEffectAC(SoundManager.self.selectSound);
        if (wearer == 0) OnClickEquip();
        else if (wearer == Hero) OnClickUnEquip();
        else PushPanel.Ask(Language.Of("{0}正带着这张卡牌，要取下来吗？", UDataSupport.Instance.GetItemName(wearer)), OnClickUnEquip);
    }

    /// <summary>Into the first open slot that takes it.</summary>
    public void OnClickEquip()
    {
        var slots = CardSlotManager.Instance!;
        var rules = slots.GetCardSlotInfosByRoleId(Hero);
        var empty = Profile.GetEmptyCardSlotIndex(Hero, rules.Count);
        var open = slots.GetEmptyUnLockCardSlots(Hero, empty);
        var fitting = open.FindAll(slot => slots.Takes(rules[slot], cardId));
        if (fitting.Count > 0) Profile.SetCardEquiped(Hero, cardId, index[0], fitting[0], true);
        else UPanelManager.Instance!.ShowTips(open.Count > 0 ? "卡牌与卡槽属性不匹配，请另选卡牌" : empty.Count > 0 ? "卡槽未解锁" : "卡槽已满");
    }

    public void OnClickUnEquip() => Profile.SetCardUnEquiped(Profile.GetRoleByEquipCard(cardId, index[0]), cardId, index[0]);

    private static string ValuesOf(Card card)
    {
        var rows = ConfigData.Instance.cardConfigData[card.cardId];
        var values = Profile.GetCardAttrLst(rows[card.level], card.index, rows[1]);
        return string.Join("  ", values.Select(static value => $"{Language.Of(value.attrEnum.ToString())}+{Texts.Of((int)MathF.Round(value.value))}"));
    }
}
