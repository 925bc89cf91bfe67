namespace Game.Screens;

/// <summary>The scene in which a new hero arrives. The music of the menus is paused meanwhile.</summary>
public sealed class SuitUpPanel : UPanelBase<SuitUpPanel>
{
    public Image leftCard;
    public Image rightCard;
    public Image behindCard;
    /// <summary>
    /// The parts of the scene: the cards or the blades, then the hero. Each is shown when the animation of the one before has ended.
    /// </summary>
    public TweenComponent animCard;
    public TweenComponent animDaBaoJian;
    public TweenComponent animEnter;
    /// <summary>A ring that opens some seconds after the cards have started.</summary>
    public TweenComponent animYuanHuan;
    public float delayAnimYuanHuan = 4;
    public UIModelItem finallyRole;
    public Image img_name;

    public SuitUpInfo? info { get; private set; }
    public Action? callBack { get; private set; }

    /// <summary>Plays the hero's scene, if there is one, then continues.</summary>
    public static void Play(int heroId, Action next)
    {
        if (Array.Find(CardSlotManager.Instance!.suitUpInfos, scene => scene.playerId == heroId) is { } sceneInfo) Show(sceneInfo, next);
        else next();
    }

    public static void Show(SuitUpInfo info, Action? callBack)
    {
        var screen = Open();
        screen.info = info;
        screen.callBack = callBack;
        screen.Init();
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        foreach (var part in (TweenComponent[])[animCard, animDaBaoJian, animEnter]) part.Object.Hide();
        SoundManager.self.SetPlayBgAC(isPlay: false);
        SoundManager.self.SetEffectAC(info!.audioBg);
        if (info.derectShowFinallyRole)
        {
            ShowHero();
        }
        else if (info.useSpeciualEffect)
        {
            animDaBaoJian.Object.Show();
        }
        else
        {
            SetCardPicture(leftCard, info.leftCardId);
            SetCardPicture(rightCard, info.rightCardId);
            SetCardPicture(behindCard, info.behindCardId);
            animCard.Object.Show();
            Tool.RunDelayed(this, animYuanHuan.Restart, delayAnimYuanHuan, isIgnoreTimeScale: false);
        }
    }

    /// <summary>Skips the scene.</summary>
    public override void OnClose() => Finish();

    protected override void _Awake()
    {
        animCard.OnDone(ShowHero);
        animDaBaoJian.OnDone(ShowHero);
        animEnter.OnDone(Finish);
    }

    private void ShowHero()
    {
        animCard.Object.Hide();
        animDaBaoJian.Object.Hide();
        animEnter.Object.Show();
        ImageUtil.SetSprite(img_name, UDataManager.GetValueById<UDataItem>(info!.playerId)?.nameIcon ?? "");
        finallyRole.ShowUIModel(info.playerId, index: -1, async: false);
        finallyRole.dir_uiModel.GetValueOrDefault(finallyRole.curUIModelId)?.Get<UIRole>()?.SetModelAnim(ModelAnimType.UiCome, onlyIdle: false);
    }

    private void Finish()
    {
        SoundManager.self.SetEffectACStop();
        SoundManager.self.SetPlayBgAC(isPlay: true);
        HidePanelSelf(destroyOnHide: true);
        callBack?.Invoke();
    }

    private static void SetCardPicture(Image card, int itemId) => ImageUtil.SetSprite(card, UDataManager.GetValueById<UDataItem>(itemId)?.icon ?? "");
}
