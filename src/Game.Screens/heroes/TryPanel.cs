namespace Game.Screens;

/// <summary>Offers a hero on trial for the rest of a level, and for sale once the level is over.</summary>
public sealed class TryPanel : UPanelBase<TryPanel>
{
    public Text txt_title;
    public Text txt_name;
    public Image img_grade;
    /// <summary>The caption "when joining" beside the rank: on trial the hero fights at full strength, but joins at this lower rank.</summary>
    public SceneObject obj_joins;
    public UIModelItem uiModelItem;
    public SceneObject obj_BackBtn;
    public SceneObject obj_tryBtn;
    public SceneObject ob_videoBtn;
    public SceneObject obj_buyBtn;
    public BtnCostShow buyCost;
    /// <summary>The voices of the heroes.</summary>
    public SoundIdItem[] roleSounds = [];

    public int tryItemId { get; private set; }
    /// <summary>Whether the result screen below shows a hint at its back button afterwards.</summary>
    public bool isShow { get; private set; }
    public bool isVideo { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    /// <summary>Offers the trial during a level, which is paused meanwhile.</summary>
    public static void Show(int tryItemId)
    {
        var screen = Open();
        screen.tryItemId = tryItemId;
        Profile.tryInfo.isTry = true;
        Profile.tryInfo.tryItemId = tryItemId;
        screen.InitTry();
        GameSpeed.Hold(screen, SpeedReason.Pause, scale: 0);
    }

    /// <summary>Offers the hero for sale after the level.</summary>
    public static void Show(bool showsHint)
    {
        var screen = Open();
        screen.tryItemId = Profile.tryInfo.tryItemId;
        Profile.tryInfo.isTry = false;
        screen.isShow = showsHint;
        screen.InitBuy();
    }

    public void InitTry()
    {
        isVideo = Profile.AdIndex.Contains((int)VideoWatchPos.TryRolePanel);
        obj_tryBtn.SetActive(!isVideo);
        ob_videoBtn.SetActive(isVideo);
        obj_BackBtn.SetActive(isVideo);
        obj_buyBtn.Hide();
        obj_joins.Hide();
        RefreshPanel();
    }

    public void InitBuy()
    {
        obj_BackBtn.Show();
        obj_tryBtn.Hide();
        ob_videoBtn.Hide();
        obj_joins.Show();
        var price = HeroPrice.InCurrency(tryItemId);
        // Without a price in currency the hero would be free.
        obj_buyBtn.SetActive(price != null);
        if (price != null) buyCost.RefreshCost(price, needShowCurFragmentNum: false);
        txt_title.text = "合作愉快！";
        var canPay = UDataSupport.Instance.DiamondCount >= price?.priceInDiamond;
        NextButton.Highlight(obj_buyBtn, canPay);
        NextButton.Highlight(obj_BackBtn, !canPay, "button_ghost");
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        txt_name.text = UDataManager.GetValueById<UDataItem>(tryItemId)?.name ?? "";
        HeroBadge.ShowLarge(img_grade, tryItemId);
        uiModelItem.ShowUIModel(tryItemId, index: -1, async: false);
        if (uiModelItem.dir_uiModel.GetValueOrDefault(uiModelItem.curUIModelId)?.Get<UIRole>() is { } hero)
        {
            hero.SetModelAnim(ModelAnimType.UiIdle, onlyIdle: false);
            hero.myAnimator.unscaled = true;
        }
        foreach (var sound in roleSounds)
        {
            if (sound.soundId == tryItemId) sound.PlayAudio();
        }
    }

    public void OnClickToTry()
    {
        UGameEventDispatcher.dispatcherEvent(this, new TryEvent((RolesId)tryItemId, TryStep.NoticeGame));
        HidePanelSelf(destroyOnHide: true);
    }

    public void OnClickToVideoTry() => Profile.ShowAdAndVideo((int)VideoWatchPos.TryRolePanel, () =>
    {
        if (UPanelManager.Instance!.IsOpen(nameof(StopPanel))) StopPanel.Instance!.OnClose();
        OnClickToTry();
    });

    public void OnClickToBuyTryRole()
    {
        if (HeroPrice.InCurrency(tryItemId) is not { } price) return;
        var hero = tryItemId;
        PayHelper.Buy(price, hero, 1, () =>
        {
            Profile.SendLog(UDealPayReason.购买, price, hero, num: 1, PlayerExperience.Level);
            HidePanelSelf(destroyOnHide: true);
            SuitUpPanel.Play(hero, () => GetNewPanel.Show(GetNewPanel.Rewards, hero, ShowBackHint));
        });
    }

    /// <summary>During a fight the offer can only be declined if the trial costs a video.</summary>
    public override void OnClose()
    {
        var isFighting = UPanelManager.Instance!.IsOpen(nameof(GamePanel));
        if (isFighting && !isVideo) return;
        HidePanelSelf(destroyOnHide: true);
        if (!isFighting) ShowBackHint();
    }

    private void ShowBackHint()
    {
        if (isShow && UPanelManager.Instance!.IsOpen(nameof(GameResultPanel))) Hint.Show(GameResultPanel.Instance!.guideBack3);
    }
}
