namespace Game.Screens;

/// <summary>An entrance of the expeditions: its area, its conditions, and the cards to send.</summary>
public sealed partial class ExpeditionDetailPanel : UPanelBase<ExpeditionDetailPanel>, IExpeditionEntrance
{
    private const float SecondsUntilCardsLand = 0.8f;
    private const float SecondsAfterPress = 0.1f;

    public Image img_ground;
    public Text txt_areaName;
    public Image img_stars;
    public Text txt_areaDes;
    public Text txt_useTime;
    public RewardItem[] rewards = [];
    public GuideInfo guideOneKey;
    public GuideInfo guideExpedition;
    public GuideInfo guideExit;

    public int entranceIndex { get; private set; }
    public int SlotCount => cardSlots.Length;

    /// <summary>The area and the box that are displayed.</summary>
    private (int, int) shownOffer;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private ExpeditionData Data => Profile.expeditionData[entranceIndex]!;
    private List<Card> SentCards => Profile.GetCardLstForExpedition(entranceIndex);

    public static void Show(int entranceIndex)
    {
        var screen = Open();
        // Cards that are remembered from an earlier visit must not be sent again.
        screen.entranceIndex = entranceIndex;
        screen.rememberedCards = [];
        screen.Init();
    }

    public void Init()
    {
        CurrencyPanel.Show();
        RefreshPanel();
        RefreshCardStore();
        if (ExpeditionPanel.IsGuided) Hint.Show(guideOneKey, () => RunAfter(SecondsUntilCardsLand, GuideToStart));
    }

    public void RefreshPanel()
    {
        var data = Data;
        var attr = Profile.GetExpeditionAttr(entranceIndex)!;
        shownOffer = (data.expeditionAreaIndex, data.boxRewardIndex);
        var area = Profile.expeditionArea[data.expeditionAreaIndex];
        ImageUtil.SetSprite(img_ground, "expedition_ground_" + Texts.Of(data.expeditionAreaIndex));
        txt_areaName.text = area.areaName;
        img_stars.Rect!.Width = img_stars.Rect.Height * area.areaStar;
        txt_areaDes.text = area.areaDes;
        txt_useTime.text = Language.Of("{0}小时", attr.expeditionTime);
        RefreshBox(attr);
        rewards.ShowGroups(attr.rewards, withCounts: true);
        RefreshJourney(data.isExpediting);
        RefreshSlots();
        RefreshByCard();
        // The yield may still be rolling to the value of cards that were here before.
        Tween.KillAll(txt_ShouYi);
        ShowYield(cardPercent);
    }

    /// <summary>An open result closes first, and leads back too.</summary>
    public override void OnClose()
    {
        if (UPanelManager.Instance!.IsOpen(nameof(ExpeditionResultPanel))) ExpeditionResultPanel.Instance!.OnClose();
        else GoBack();
    }

    /// <summary>Cards may have been upgraded or used up meanwhile.</summary>
    public override void OnReturn()
    {
        ResendCards();
        Init();
    }

    protected override void _Awake()
    {
        cardItem.bubble = bubble;
        foreach (var slot in cardSlots) slot.cardItem.bubble = bubble;
        bubble.obj_equipBtn.GetInChildren<Text>(withHidden: true)!.text = "派出";
        bubble.obj_unEquipBtn.GetInChildren<Text>(withHidden: true)!.text = "留下";
    }

    protected override void _OnEnable()
    {
        this.Listen<CardExpeditionEvent>(CardExpeditionEvent.CARD_EXPEDITION_EVENT, CardExpeditionEventCall);
        this.Listen<CardEndDragEvent>(CardEndDragEvent.CARD_END_DRAG_EVENT, CardEndDragEventCall);
        this.Listen(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, CardUpgradeEventCall);
        SoundManager.self.SetPlayloopAC(Sounds.Clip("journey.wind"));
    }

    protected override void _OnDisable()
    {
        SoundManager.self.SetLoopAudioStop();
        LeaveEntrance();
    }

    /// <summary>
    /// At midnight an entrance gets a new area, unless an expedition is under way. Returns true after showing such a change to the player.
    /// </summary>
    private bool RefreshIfChanged()
    {
        if (shownOffer == (Data.expeditionAreaIndex, Data.boxRewardIndex)) return false;
        RefreshPanel();
        return true;
    }

    /// <summary>Shows the second hint of the tutorial. Each step waits until the button that was pressed has acted.</summary>
    private void GuideToStart() => Hint.Show(guideExpedition, () => RunAfter(SecondsAfterPress, EndGuide));

    private void RunAfter(float seconds, Action action) => Tool.RunDelayed(this, action, seconds, isIgnoreTimeScale: true);

    private static void EndGuide() => Profile.guideExpeditioniLevel = ModeTutorial.Done;
}
