namespace Game.Screens;

/// <summary>
/// The card table: a few free draws a day, of one card or of five. The player gets the cards before the first of them is turned over.
/// </summary>
public sealed partial class PickCardPanel : UPanelBase<PickCardPanel>
{
    public SceneObject freeNormalBtn;
    public SceneObject normalBtn;
    public SceneObject freeSpeciualBtn;
    public SceneObject speciualBtn;
    public Text txt_freeNormalDaoJiShi;
    public Text txt_freeSpeciualDaoJiShi;
    public Text txt_freeNormalRemainTimes;
    public Text txt_chouJiangQuanRemainTimes;
    public Text txt_diamondRemainTimes;
    /// <summary>The buttons of the menu, and those after a draw.</summary>
    public SceneObject obj_menu;
    public SceneObject obj_simpleCardAgainBtn;
    public SceneObject obj_fiveCardAgainBtn;
    public SceneObject obj_cardShowCloseBtn;
    public CardOdds odds;
    public SoundClip? ac_panelBgm;
    public SoundClip? ac_pickCard;

    /// <summary>Whether no draw is running.</summary>
    public bool isCanClick { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public static void Show()
    {
        var table = Open();
        // The back button of the currency bar would lie over that of this screen.
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        table.Init();
    }

    public void Init()
    {
        LoadAddtionRewardInfo();
        RefreshPanel();
    }

    /// <summary>Shows the table with the menu, as before a draw.</summary>
    public void RefreshPanel()
    {
        isCanClick = true;
        SoundManager.self.LowerMusic(1);
        RefreshDraws();
        ChooseBonus();
        LayFaceDown();
        obj_menu.Show();
        obj_fast.Hide();
        HideDrawAgain();
    }

    public void RefreshFreeNormal()
    {
        var isFree = Profile.IsFreeCard;
        freeNormalBtn.SetActive(isFree);
        normalBtn.SetActive(!isFree);
        txt_freeNormalRemainTimes.text = Language.Of("今日剩余{0}/{1}次免费抽卡", Profile.freeCardDraws, Profile.freeCardDrawsPerDay);
        if (Profile.freeCardDraws > 0)
        {
            RefreshCountdown(nameof(FreeNormalDaoJiShi), txt_freeNormalDaoJiShi, isFree, Profile.TimeUntilFreeCard);
            return;
        }
        // Without free draws left today there is no countdown, even if the waiting time is over.
        StopRoutine(nameof(FreeNormalDaoJiShi));
        txt_freeNormalDaoJiShi.Object.Show();
        txt_freeNormalDaoJiShi.text = "免费次数用完";
    }

    public void RefreshFreeSpeciual()
    {
        var isFree = Profile.IsFreeFiveCards;
        freeSpeciualBtn.SetActive(isFree);
        speciualBtn.SetActive(!isFree);
        RefreshCountdown(nameof(FreeSpeciualDaoJiShi), txt_freeSpeciualDaoJiShi, isFree, Profile.TimeUntilFreeFiveCards);
    }

    public void OnClickToFreeNormal()
    {
        if (!isCanClick || !Profile.IsFreeCard) return;
        Profile.freeCardDraws--;
        Profile.lastFreeCardTime = Time.Clock.Now;
        ShowSimpleCard();
    }

    public void OnClickToChouJiangQuan()
    {
        if (!isCanClick || PickBoxPanel.IsUsedUp(Profile.cardDrawsLeft)) return;
        Profile.cardDrawsLeft--;
        ShowSimpleCard();
    }

    public void OnClickToFreeSpeciual()
    {
        if (!isCanClick || !Profile.IsFreeFiveCards) return;
        Profile.lastFreeFiveCardsTime = Time.Clock.Now;
        ShowFiveCard();
    }

    public void OnClickToDiamondSpeciual()
    {
        if (!isCanClick || PickBoxPanel.IsUsedUp(Profile.fiveCardDrawsLeft)) return;
        Profile.fiveCardDrawsLeft--;
        ShowFiveCard();
    }

    public void OnClickToHideCardPanel() => RefreshPanel();

    public void OnClickOdds() => odds.Show();
    public void OnCloseOdds() => odds.Object.Hide();

    /// <summary>First closes the chances, turns all cards over or returns to the menu, and only then leaves the table.</summary>
    public override void OnClose()
    {
        if (odds.Object.ActiveSelf) OnCloseOdds();
        else if (!isCanClick) OnClickSkip();
        else if (!obj_menu.ActiveSelf) OnClickToHideCardPanel();
        else GoBack();
    }

    public override void OnReturn() => Show();

    protected override void _OnEnable()
    {
        SoundManager.self.TemporaryBgAc(isStart: true);
        SoundManager.self.SetPlayBgAC(ac_panelBgm);
        StartRoutine(Midnight.Watch(RefreshDraws));
    }

    protected override void _OnDisable()
    {
        SoundManager.self.LowerMusic(1);
        SoundManager.self.TemporaryBgAc(isStart: false);
    }

    private void HideDrawAgain()
    {
        foreach (var part in (SceneObject[])[obj_simpleCardAgainBtn, obj_fiveCardAgainBtn, obj_cardShowCloseBtn]) part.Hide();
        txt_chouJiangQuanRemainTimesAgain.Object.Hide();
        txt_diamondRemainTimesAgain.Object.Hide();
    }

    private void RefreshDraws()
    {
        RefreshFreeNormal();
        RefreshFreeSpeciual();
        txt_chouJiangQuanRemainTimes.text = txt_chouJiangQuanRemainTimesAgain.text = Language.Of("今日剩余{0}次抽卡", Profile.cardDrawsLeft);
        txt_diamondRemainTimes.text = txt_diamondRemainTimesAgain.text = Language.Of("今日剩余{0}次抽卡", Profile.fiveCardDrawsLeft);
        var hasSingleDraw = Profile.cardDrawsLeft > 0;
        var hasFiveDraw = Profile.fiveCardDrawsLeft > 0;
        var canDrawFive = Profile.IsFreeFiveCards || hasFiveDraw;
        NextButton.Highlight(speciualBtn, canDrawFive, "button_off");
        NextButton.Highlight(freeNormalBtn, !canDrawFive);
        NextButton.Highlight(normalBtn, !canDrawFive && hasSingleDraw, hasSingleDraw ? "button_blue" : "button_off");
        NextButton.GreyOut(obj_simpleCardAgainBtn, !hasSingleDraw);
        NextButton.GreyOut(obj_fiveCardAgainBtn, !hasFiveDraw);
    }

    private void RefreshCountdown(string routine, Text text, bool isFree, TimeSpan remaining)
    {
        text.Object.SetActive(!isFree);
        StopRoutine(routine);
        if (!isFree) StartRoutine(routine, (int)remaining.TotalSeconds);
    }
}
