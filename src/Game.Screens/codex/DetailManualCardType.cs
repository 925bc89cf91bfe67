namespace Game.Screens;

/// <summary>A tab of the detail view: the cards of one element in a row, owned ones first.</summary>
public sealed class DetailManualCardType : Component
{
    public CardAndSlotAttr cardAttrType;
    public SceneObject content;
    /// <summary>Owned and existing cards, shown on the tab.</summary>
    public Text count;
    public Text progress;
    public Toggle toggle;
    public ScrollView scroViewTrans;
    public HorizontalLayout cardParent;

    private readonly List<DetailManualCard> cards = [];

    public List<int> cardByAttrType { get; private set; } = [];

    private static DataManager Profile => DataManager.Instance;
    private DetailManualPanel Panel => GetInParents<DetailManualPanel>(withHidden: true)!;

    /// <summary>Rebuilds the row, even if it is already open.</summary>
    public void Open()
    {
        toggle.IsOn = false;
        toggle.IsOn = true;
    }

    public void OnToggleValueChanged(bool isOn)
    {
        content.SetActive(isOn);
        if (isOn) Init(Panel.card);
    }

    public void OnClickTab() => SoundManager.Play("leftRightSwitch");

    public void Init(DetailManualCard card)
    {
        Panel.txt_cardAttrType.text = Language.Of("{0}属性卡组", CardWords.Element(cardAttrType));
        var ids = Profile.dir_cardsGroupByAttr[cardAttrType];
        cardByAttrType = [.. ids.OrderBy(static id => UDataSupport.Instance.GetItemCount(id) > 0 ? 0 : 1)];
        cards.Fill(card, cardParent.Transform, cardByAttrType, static (row, id) => row.Init(id));
        scroViewTrans.HorizontalPosition = 0;
        if (cardByAttrType.Count > 0) Panel.RefreshCardDetailInfo(cardByAttrType[0]);
    }

    public void ShowProgress()
    {
        count.text = $"{Profile.GetHavedCardByCardAndSlotAttr(cardAttrType).Count}/{Profile.dir_cardsGroupByAttr[cardAttrType].Count}";
        progress.text = Language.Label(Language.Of("收集进度") + ":", count.text);
    }

    /// <summary>The card's index for scrolling; the last card counts as the one before it.</summary>
    public int GetCardIndexByID(int id)
    {
        var index = cardByAttrType.IndexOf(id);
        return index > 0 && index == cardByAttrType.Count - 1 ? index - 1 : Math.Max(index, 0);
    }

    public void ScrollTo(int cardId)
    {
        var step = Panel.card.Rect!.Width + cardParent.spacing;
        var hiddenWidth = cardParent.PreferredSize.X - scroViewTrans.Rect!.Width;
        scroViewTrans.HorizontalPosition = hiddenWidth <= 0 ? 0 : Math.Clamp(step * GetCardIndexByID(cardId) / hiddenWidth, 0, 1);
    }

    public void MarkSelected(int cardId)
    {
        foreach (var card in cards) card.obj_chosen.SetActive(card.cardId == cardId);
    }
}
