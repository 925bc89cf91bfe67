namespace Game.Screens;

/// <summary>
/// Starts the screens: it gives the layers below what they need of them, then opens the title screen. It lives for the whole run.
/// </summary>
public sealed class UIInit : USingletonMono<UIInit>
{
    private const float TallestWideScreen = 0.55f;
    private const int CoinsForVideo = 5000;
    private const int DiamondsForVideo = 10;

    /// <summary>Of the screens' canvas, which needs no camera: <see cref="UISystem"/> turns pixels into places and back.</summary>
    public CanvasScaler curCanvas;

    /// <summary>0 keeps the layout's width, 1 its height.</summary>
    public int curMatchNum { get; private set; }
    /// <summary>The result screen may still ask for a rating.</summary>
    public bool isShowFiveStarsCommond { get; set; }

    private string preTips = "";
    private int fittedTo;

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
        Preferences.Kept += TellKept;
        InitScreen();
    }

    protected override void OnEnabled() => this.Listen(GameStartEvent.EVENT_TAG, GameStart);

    private static void TellKept(bool isKept)
        => Tip.Show(isKept ? "存档已恢复正常" : "存档无法写入，请检查磁盘空间", isKept ? UPanelManager.Done : UPanelManager.Refused);

    protected override void OnStarted() => LoadingPanel.Show("UIModelScene", Begin);

    private void Begin()
    {
        if (LevelChoice.Asked is not { } level)
        {
            MainPanel.Show();
            SelectRolePanel.Prepare();
            return;
        }
        LevelChoice.Asked = null;
        LevelChoice.Take(DataManager.Instance, level);
        if (DataManager.Instance.gameMode == GameMode.剧情) DataManager.Instance.curLevelDataItem = StoryLine.Current.Drops;
        // The loading screen has to close before it can open again.
        Tool.RunDelayed(this, LoadingPanel.EnterBattle, 0.5f, true);
    }

    /// <summary>A window can change its shape at any time; otherwise the canvas is left to the screen that is open.</summary>
    protected override void Update()
    {
        if (fittedTo != Display.Version) InitScreen();
        DesktopSettings.KeepFullScreen();
    }

    public void InitScreen()
    {
        fittedTo = Display.Version;
        curMatchNum = (float)Display.Height / Display.Width > TallestWideScreen ? 0 : 1;
        curCanvas.match = curMatchNum;
    }

    public void GameStart(object? sender, UGameEvent evt)
    {
        if (evt is GameStartEvent { step: GameStartStep.ShowGamePanel }) GamePanel.Show();
    }

    /// <summary>Ends what a fight has laid over the picture. The screens' own effects stay.</summary>
    public static void RemoveAllCameraEffect()
    {
        foreach (var effect in ImageEffect.Live.Where(static effect => effect.GetType() == typeof(ImageEffect)).ToArray()) SceneObject.Destroy(effect);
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

    /// <summary>Words that are still to be read in a notice don't get another one.</summary>
    private void ShowTip(string tip)
    {
        var manager = UPanelManager.Instance!;
        if (tip == preTips && manager.TipRoot?.Transform.ChildCount > 0) return;
        preTips = tip;
        manager.ShowAlertTip(tip);
    }
}
