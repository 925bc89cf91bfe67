namespace Game.Screens;

/// <summary>The upgrade screen of one card: levels, breakthrough and refining.</summary>
public sealed partial class CardUpgradePanel : UPanelBase<CardUpgradePanel>
{
    public CardFace face;
    public Image img_ground;
    public Image img_marks;
    public Text txt_cardName;
    /// <summary>The card's description on each page.</summary>
    public Text[] txt_cardDes = [];
    public Text txt_level;
    public SceneObject lvUpPanel;
    public SceneObject refindPanel;
    public SceneObject lvUpBtn;
    public SceneObject refindBtn;

    public int cardId { get; private set; }
    public int index { get; private set; }
    public Card_Data cardData { get; private set; } = new();
    public int level { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private static int PageId => USDKUtils.UCommon.TopChargePageId;

    public static void Show(int cardId, int index)
    {
        var screen = Open();
        screen.cardId = cardId;
        screen.index = index;
        Profile.upgradeCard = new Card(cardId, index, cardPos: -1);
        Profile.cardForUpgrade.Clear();
        UPanelManager.Instance!.HidePanel<CardTopPanel>();
        screen.Init();
    }

    public void Init()
    {
        ShowPage(isRefining: false);
        upLvEffect.Hide();
        img_tiao.fillAmount = 0;
        RefreshUpLvPanel();
        ShowFigurePanel.RefreshFightValue((int)Profile.CurPlayerId);
    }

    public void OnClickToUpLvPanel() => AfterRefining(() =>
    {
        ShowPage(isRefining: false);
        RefreshUpLvPanel();
    });

    public void OnClickToRefindPanel()
    {
        ShowPage(isRefining: true);
        RefreshRefindPanel();
    }

    public override void OnClose() => AfterRefining(CloseAnimated);

    /// <summary>New values may still wait to be saved, and another card may have been upgraded in the meantime.</summary>
    public override void OnReturn()
    {
        Profile.upgradeCard = new Card(cardId, index, cardPos: -1);
        if (lvUpPanel.ActiveSelf) RefreshUpLvPanel();
        else if (isClickRefind) RefreshOnClick();
        else RefreshRefindPanel();
    }

    protected override void _OnEnable()
    {
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        Profile.cardForUpgrade.Clear();
        this.Listen<CardEquipedForUpgradeEvent>(
            CardEquipedForUpgradeEvent.CARD_EQUIPED_FOR_UPGRADE_EVENT, change => RefreshFood(change.card.cardPos));
        this.Listen<CardRemoveForUpgradeEvent>(CardRemoveForUpgradeEvent.CARD_REMOVE_FOR_UPGRADE, change => RefreshFood(change.cardPos));
        if (Profile.savePassChapterI == FeatureUnlocks.DeckStage && Profile.guideCardGroup == DeckTutorial.ChooseMaterials)
        {
            Hint.Show(guideChose, () => Profile.guideCardGroup = DeckTutorial.LevelUp);
        }
    }

    protected override void _OnDisable()
    {
        face.StopAnimation();
        // Release the chosen food, so that those cards can be fused or equipped again.
        Profile.cardForUpgrade.Clear();
    }

    /// <summary>Refreshes what both pages show of the card.</summary>
    private void RefreshHeader()
    {
        level = Store.GetCardLevel(cardId, index);
        cardData = ConfigData.Instance.cardConfigData[cardId][level];
        face.ShowAnimated(cardId, cardData.stars);
        ImageUtil.SetSprite(img_ground, $"card_far_{cardId}");
        img_marks.fillAmount = (float)level / TopLevel;
        var row = UDataManager.GetValueById<UDataItem>(cardId);
        txt_cardName.text = row?.name ?? "";
        foreach (var label in txt_cardDes) label.text = row?.describe ?? "";
        txt_level.text = Texts.Of(level);
    }

    private void ShowPage(bool isRefining)
    {
        isClickRefind = false;
        lvUpPanel.SetActive(!isRefining);
        lvUpBtn.SetActive(isRefining);
        refindPanel.SetActive(isRefining);
        refindBtn.SetActive(!isRefining);
        img_marks.Transform.Parent!.Object.SetActive(!isRefining);
        txt_level.Object.SetActive(isRefining);
    }

    /// <summary>
    /// Goes on at once if there are no unsaved values. Otherwise asks first: a yes saves them and stays, a no discards them and goes on.
    /// </summary>
    private void AfterRefining(Action proceed)
    {
        if (!isClickRefind) proceed();
        else PushPanel.Ask("未保存洗练属性，是否保存？", OnClickToSave, () =>
        {
            RefiningRanges.DeleteDrawn(cardId, index);
            proceed();
        });
    }

    private void CloseAnimated()
    {
        isClickRefind = false;
        PanelAnim.Close(this, () => GoBack());
    }
}
