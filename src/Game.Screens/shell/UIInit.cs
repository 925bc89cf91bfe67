namespace Game.Screens;

/// <summary>Starts the screens: connects them with the layers below, then opens the title screen. Lives for the whole run of the game.</summary>
public sealed class UIInit : USingletonMono<UIInit>
{
    private const float MaxWideScreenRatio = 0.55f;
    private const int CoinsForVideo = 5000;
    private const int DiamondsForVideo = 10;

    /// <summary>The scaler of the screens' canvas. That canvas has no camera; <see cref="UISystem"/> converts between pixels and positions.</summary>
    public CanvasScaler curCanvas;

    /// <summary>0 keeps the layout's width, 1 its height.</summary>
    public int curMatchNum { get; private set; }
    /// <summary>Whether the result screen may still ask for a rating.</summary>
    public bool isShowFiveStarsCommond { get; set; }

    private string preTips = "";
    private int fittedDisplayVersion;

    protected override void OnCreated()
    {
        Object.SurviveSceneLoads();
        UPanelManager.Instance!.ShowTipEvent += ShowTip;
        UPanelManager.Instance.home = SelectGameModePanel.ShowHome;
        UPanelManager.Instance.battle = nameof(GamePanel);
        UDataSupport.Instance = new UDataSupportImpl();
        CommonMgr.mInstance.SetUIInterface(new UIInterfaceImpl());
        ScreenKeys.Bind();
        FightKeys.Bind();
        isShowFiveStarsCommond = true;
        Preferences.CanSaveChanged += ShowSaveState;
        InitScreen();
    }

    protected override void OnEnabled() => this.Listen(GameStartEvent.EVENT_TAG, GameStart);

    private static void ShowSaveState(bool isSaved)
        => Tip.Show(isSaved ? "存档已恢复正常" : "存档无法写入，请检查磁盘空间", isSaved ? UPanelManager.SuccessSound : UPanelManager.RefusalSound);

    protected override void OnStarted() => LoadingPanel.Show("UIModelScene", OpenFirstScreen);

    private void OpenFirstScreen()
    {
        if (LevelShortcuts.RequestedLevel is not { } level)
        {
            MainPanel.Show();
            StartRoutine(ImageUtil.PreloadPictures(SelectRolePanel.Prepare()));
            return;
        }
        LevelShortcuts.RequestedLevel = null;
        LevelShortcuts.SelectLevel(DataManager.Instance, level);
        if (DataManager.Instance.gameMode == GameMode.剧情) DataManager.Instance.curLevelDataItem = StoryLine.Current.Drops;
        // The loading screen has to close before it can open again.
        Tool.RunDelayed(this, LoadingPanel.EnterBattle, 0.5f, isIgnoreTimeScale: true);
    }

    /// <summary>Fits the canvas when the size of the window has changed. Otherwise the canvas is left to the open screen.</summary>
    protected override void Update()
    {
        if (fittedDisplayVersion != Display.Version) InitScreen();
        DesktopSettings.SaveFullScreen();
    }

    public void InitScreen()
    {
        fittedDisplayVersion = Display.Version;
        curMatchNum = (float)Display.Height / Display.Width > MaxWideScreenRatio ? 0 : 1;
        curCanvas.match = curMatchNum;
    }

    public void GameStart(object? sender, UGameEvent evt)
    {
        if (evt is GameStartEvent { step: GameStartStep.ShowGamePanel }) GamePanel.Show();
    }

    /// <summary>Removes the camera effects of a fight. The effects of the screens stay.</summary>
    public static void RemoveAllCameraEffect()
    {
        var battleEffects = ImageEffect.Live.Where(static effect => effect.GetType() == typeof(ImageEffect)).ToArray();
        foreach (var effect in battleEffects) SceneObject.Destroy(effect);
    }

    public void GetCoinByWatchVideo()
    {
        DataManager.Instance.curWatchVideo_getCoin++;
        RewardVideo((int)ItemIdEnum.金币, CoinsForVideo);
    }

    public void GetDiamondByWatchVideo()
    {
        DataManager.Instance.curWatchVideo_getDiamond++;
        RewardVideo((int)ItemIdEnum.钻石, DiamondsForVideo);
    }

    private static void RewardVideo(int itemId, int count)
    {
        Claims.Give(itemId, count);
        GetNewPanel.Show(new List<RewardAttr> { new(itemId, count) }, null);
    }

    /// <summary>Shows a notice, unless the same text is still visible.</summary>
    private void ShowTip(string tip)
    {
        var manager = UPanelManager.Instance!;
        if (tip == preTips && manager.TipRoot?.Transform.ChildCount > 0) return;
        preTips = tip;
        manager.ShowAlertTip(tip);
    }
}
