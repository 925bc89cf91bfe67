namespace Game.Screens;

/// <summary>
/// A card, or a stack of equal ones, wherever cards are shown. What a tap does depends on the list: it chooses the card for a slot, as food
/// or for fusion, or opens the bubble with its details.
/// </summary>
public sealed partial class CardItem : DragItem, ILazyRow
{
    private static readonly Color UnfitTint = new(0.32f, 0.34f, 0.45f);

    public Image img_cardIcon;
    /// <summary>Shows the full picture instead of the small icon.</summary>
    public bool showsFace;
    /// <summary>The frame, which depends on the stars.</summary>
    public Image? img_kuang;
    /// <summary>A row of stars; its width is set to the number of the card's stars.</summary>
    public Image? img_stars;
    /// <summary>The element.</summary>
    public Image? img_DCBAS;
    public Text? txt_name;
    public Text? txt_lv;
    public Text? txt_cardAttr;
    public Text? cardNumText;
    public SceneObject? obj_selected;
    public SceneObject? obj_haveEquiped;
    /// <summary>The face of the hero who has the card equipped.</summary>
    public Image? img_wearer;
    /// <summary>Covers that face if it is the current hero's.</summary>
    public SceneObject? obj_own;
    /// <summary>Shown while the card is on an expedition.</summary>
    public SceneObject? obj_away;
    /// <summary>Marks a card that would improve the deck.</summary>
    public SceneObject? obj_better;
    /// <summary>Opens beside a tapped card. All cards of a screen share one.</summary>
    public CardBubble? bubble;

    public int cardId { get; private set; }
    /// <summary>The copies in the stack; actions apply to the first one. Empty if only a kind of card is shown.</summary>
    public List<int> index { get; private set; } = [];
    public int level { get; private set; }
    public int star { get; private set; }
    public UDataItem? cardItem => UDataManager.GetValueById<UDataItem>(cardId);
    public bool isSelectCardEquiped { get; private set; }
    public bool isForUpgrade { get; private set; }
    public bool isForPolymerization { get; private set; }
    public bool isForExpedition { get; private set; }
    /// <summary>The slot for which the card is offered; -1 if for none.</summary>
    public int equipedPos { get; private set; } = -1;
    /// <summary>The hero who has the card equipped; 0 for a free card.</summary>
    public int equippedBy { get; private set; }
    /// <summary>Whether the card would improve the deck.</summary>
    public bool IsBetter { get; set { field = value; obj_better?.SetActive(value); } }
    /// <summary>Whether the card doesn't match those already placed for fusion.</summary>
    public bool IsUnfit { get; set { field = value; ShowFit(); } }

    public int CopyIndex => index.Count > 0 ? index[0] : 0;
    public Card Card => new(cardId, CopyIndex, cardPos: -1);

    protected override Image Picture => img_cardIcon;
    protected override bool CanDrag => index.Count > 0 && !isSelectCardEquiped && !isForUpgrade && !ItemRange.IsCardBook(cardId);

    private static DataManager Profile => DataManager.Instance;
    private static int HeroId => (int)Profile.CurPlayerId;
    /// <summary>Whether the item counts its copies. The rows of long lists do, even before they are drawn.</summary>
    private bool CountsCopies => cardNumText != null || Object.IsOutline;

    /// <summary>Shows a card at once. The flags say what its list is for, which decides what a tap does.</summary>
    public void Init(int cardId, int index, int slot = -1,
        bool isSelectCardEquiped = false, bool isForUpgrade = false, bool isForPolymerization = false, bool isForExpedition = false)
    {
        SetCard(cardId, index, slot, isSelectCardEquiped, isForUpgrade, isForPolymerization, isForExpedition);
        Object.Complete();
        Draw();
    }

    /// <summary>Sets which card the row stands for. <see cref="Draw"/> then shows it.</summary>
    public void SetCard(int cardId, int index, int slot = -1,
        bool isSelectCardEquiped = false, bool isForUpgrade = false, bool isForPolymerization = false, bool isForExpedition = false)
    {
        this.cardId = cardId;
        this.index = [index];
        equipedPos = slot;
        this.isSelectCardEquiped = isSelectCardEquiped;
        this.isForUpgrade = isForUpgrade;
        this.isForPolymerization = isForPolymerization;
        this.isForExpedition = isForExpedition;
        var card = Card;
        level = card.level;
        star = card.star;
        equippedBy = 0;
        IsBetter = false;
        CheckGuide();
    }

    public void Draw()
    {
        ShowAppearance(showsFace);
        var isBook = ItemRange.IsCardBook(cardId);
        if (txt_lv != null) txt_lv.text = isBook ? "" : Texts.Of(level);
        if (txt_cardAttr != null) txt_cardAttr.text = isBook ? "" : CardWords.AttrLines(Card);
        ShowCount();
        ShowEquippedBy(equippedBy);
        obj_better?.SetActive(IsBetter);
        if (isForPolymerization) ShowFit();
        obj_away?.SetActive(!isBook && Profile.IsCardOnExpedition(cardId, CopyIndex));
    }

    /// <summary>Shows a kind of card, which the player may not own.</summary>
    public void Init(int cardId)
    {
        this.cardId = cardId;
        index = [];
        level = 1;
        star = ConfigData.Instance.cardConfigData[cardId][1].stars;
        ShowAppearance(showsFace);
    }

    /// <summary>Shows the full picture, for a card that is placed for fusion.</summary>
    public void InitForPolymerization(int cardId, int index, int slot)
    {
        this.cardId = cardId;
        this.index = [index];
        equipedPos = slot;
        isSelectCardEquiped = isForUpgrade = isForPolymerization = false;
        var card = Card;
        level = card.level;
        star = card.star;
        ShowAppearance(usesFullPicture: true);
        if (txt_lv != null) txt_lv.text = Texts.Of(level);
        txt_cardAttr?.Object.Hide();
    }

    /// <summary>Adds an equal card to the stack.</summary>
    public void AddCardNum(int copyIndex)
    {
        Object.Show();
        if (!CountsCopies) return;
        index.Add(copyIndex);
        ShowCount();
    }

    /// <summary>Removes a card from the stack. An empty stack stays visible until the list is refilled, except in lists for expeditions.</summary>
    public void SubCardNum(int copyIndex)
    {
        if (!CountsCopies)
        {
            Object.Hide();
        }
        else if (index.Remove(copyIndex))
        {
            ShowCount();
            if (index.Count == 0 && isForExpedition) Object.Hide();
        }
    }

    public void ShowEquippedBy(int hero)
    {
        equippedBy = hero;
        obj_haveEquiped?.SetActive(hero != 0);
        obj_own?.SetActive(hero == HeroId);
        if (img_wearer == null || hero == 0) return;
        ImageUtil.SetSprite(img_wearer, HeroBadge.InSkin(UDataManager.GetValueById<UDataItem>(hero)?.icon ?? "", hero));
    }

    private void ShowCount()
    {
        if (cardNumText != null) cardNumText.text = index.Count > 1 ? "x" + Texts.Of(index.Count) : "";
    }

    private void ShowFit()
    {
        if (!Object.IsOutline) img_cardIcon.color = IsUnfit ? UnfitTint : Color.White;
    }

    private void ShowAppearance(bool usesFullPicture)
    {
        var row = cardItem;
        ImageUtil.SetSprite(img_cardIcon, (usesFullPicture ? row?.icon : row?.smallIcon) ?? "");
        if (img_kuang != null) ImageUtil.SetSprite(img_kuang, "UI_equipCard_zz" + Texts.Of(star));
        if (img_stars is { Rect: { } starsRect }) starsRect.Size = starsRect.Size with { X = starsRect.Height * star };
        if (txt_name != null) txt_name.text = row?.name ?? "";
        if (img_DCBAS != null)
        {
            var element = row?.cardType ?? 0;
            var isKnown = Enum.IsDefined((CardAndSlotAttr)element);
            img_DCBAS.Object.SetActive(isKnown);
            if (isKnown) ImageUtil.SetSprite(img_DCBAS, PictureNames.Element(element));
        }
        obj_selected?.Hide();
    }
}
