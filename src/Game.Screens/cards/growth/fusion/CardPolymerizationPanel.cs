namespace Game.Screens;

/// <summary>Fusion: four cards become one, which is a random better card or, for a recipe, a certain one.</summary>
public sealed partial class CardPolymerizationPanel : UPanelBase<CardPolymerizationPanel>
{
    private const int DiamondId = UConstants.DIAMOND_ID;
    private const int TutorialCardId = 112;
    private const int SlotCount = 4;
    private const int MaxStars = (int)CardStar.五星;

    private static readonly string[] StarNames = ["一星", "二星", "三星", "四星", "五星"];

    public CardSlotForPolymerization[] cardSlot = [];
    /// <summary>The price in diamonds, by the stars of the card that was placed first.</summary>
    public int[] costDiamondByStar = [];
    public NextButton btn_fuse;
    public NextButton btn_oneKey;
    public Text txt_showCost;
    public Text txt_hint;
    /// <summary>The buttons, which are hidden while a new card is shown.</summary>
    public SceneObject obj_actions;
    public SceneObject obj_enoughCardEffect;
    /// <summary>Stands for the new card, of which only the stars are known.</summary>
    public SceneObject obj_unknown;
    public SceneObject[] obj_unknownStars = [];
    public GuideInfo guideOneKeyBtn;
    public GuideInfo guidePoly;
    public GuideInfo guideShowCard;

    /// <summary>The placed cards, in the order in which they were placed.</summary>
    public List<Card> cardLstForPolymerization { get; } = [];
    /// <summary>The card from the last fusion; 0 before the first.</summary>
    public int getCardId { get; private set; }
    public Action? callBack { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>The stars of the card that was placed first.</summary>
    private int Stars => cardLstForPolymerization[0].star;
    private bool IsFull => cardLstForPolymerization.Count == SlotCount;
    public string NextCardHint => cardLstForPolymerization.Count == 0 ? "放张卡" : Language.Of("放一张{0}", Language.Of(StarNames[Stars - 1]));
    private int Price => costDiamondByStar[Stars - 1];

    public static void Show(Action? callBack)
    {
        var screen = Open();
        screen.callBack = callBack ?? screen.callBack;
        screen.Init();
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        ResetStore();
        obj_actions.Show();
        cardLstForPolymerization.Clear();
        RefreshSlots();
        // A player who left during the tutorial doesn't see it again.
        if (Profile.guideCardPoly == FusionTutorial.SelectCards) Profile.guideCardPoly = FusionTutorial.Done;
        if (Profile.guideCardPoly != FusionTutorial.Open) return;
        Profile.guideCardPoly = FusionTutorial.SelectCards;
        Store.AddItemCount(TutorialCardId, SlotCount);
        RefreshSlots();
        GetNewPanel.Show(new RewardAttr[] { new(TutorialCardId, SlotCount) }, () => Hint.Show(guideOneKeyBtn));
    }

    public override void OnClose()
    {
        if (IsShowingCard)
        {
            OnClickToMoveCardToCardPos();
            return;
        }
        if (cardStorePos != CardStorePos.界面外)
        {
            OnClickHideCardStore();
            return;
        }
        var returnCallback = callBack;
        callBack = null;
        GoBack(returnCallback);
    }

    /// <summary>The player returns from a card's upgrade screen, where placed cards may have been used.</summary>
    public override void OnReturn()
    {
        RemoveUnavailableCards();
        RefreshSlots();
        RefreshParked();
    }

    protected override void _OnEnable()
    {
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        obj_ShowCard.Hide();
        obj_actions.Show();
        RefreshParked();
        this.Listen<CardEndDragEvent>(CardEndDragEvent.CARD_END_DRAG_EVENT, dragEvent => CardEndDragEventCall(dragEvent.cardItem));
    }

    protected override void _OnDisable() => result.StopAnimation();

    private void RefreshSlots()
    {
        foreach (var slotItem in cardSlot) slotItem.RefreshCardItem();
        obj_enoughCardEffect.SetActive(IsFull);
        // The key that has just filled the slots doesn't spend diamonds.
        btn_fuse.gold.Get<DelayedHotkey>()!.Enabled = IsFull && Price == 0;
        btn_fuse.Show(IsFull && Store.DiamondCount >= Price);
        btn_oneKey.Show(!IsFull && StarsToFill() > 0);
        txt_showCost.text = IsFull && Price != 0 ? Language.Of("消耗{0}钻石", Price) : "";
        txt_showCost.Object.SetActive(IsFull && Price != 0);
        RefreshHint();
    }

    /// <summary>Shows the hint of a recipe that contains the placed cards, otherwise the general rule.</summary>
    private void RefreshHint()
    {
        obj_unknown.SetActive(IsFull);
        if (cardLstForPolymerization.Count == 0)
        {
            txt_hint.text = "四张同星的卡，换一张更好的";
            return;
        }
        var resultStars = Math.Min(Stars + 1, MaxStars);
        var matches = GetRules_CardsFit();
        if (matches.Count > 0)
        {
            var rule = speciualRules[matches[0].ruleIndex];
            var missing = rule.needCardIds.Length - cardLstForPolymerization.Count;
            resultStars = ConfigData.Instance.cardConfigData[rule.getCardId][1].stars;
            var hint = Language.Of(rule.hint);
            txt_hint.text = missing > 0 ? $"{hint}\n<color=#FFD36A>{Language.Of("特殊融合，还差{0}张", missing)}</color>" : hint;
        }
        else
        {
            txt_hint.text = Language.Of("四张{0}，换一张{1}", Language.Of(StarNames[Stars - 1]), Language.Of(StarNames[resultStars - 1]));
        }
        for (var i = 0; i < obj_unknownStars.Length; i++) obj_unknownStars[i].SetActive(i < resultStars);
    }
}
