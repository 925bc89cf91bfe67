namespace Game.Screens;

/// <summary>The only way to change the scene: covers the change, and shows the progress.</summary>
public sealed partial class LoadingPanel : UPanelBase<LoadingPanel>
{
    /// <summary>The duration of the cross-fade when the loading screen opens and closes.</summary>
    private const float FadeSeconds = 0.25f;

    public SceneObject normalLoading;
    public Image progressImage;
    public ImageNunRoll numRoll;
    public Image bg;
    public Sprite[] bgTexture = [];
    /// <summary>One for each background.</summary>
    public SceneObject[] loadingCards = [];
    public Text txt_tip;
    public string[] tips = [];

    public string SceneName { get; private set; } = "";
    public Action? panelShow { get; private set; }

    /// <summary>Loads a scene, and then runs the action behind the loading screen, which closes afterwards.</summary>
    public static void Show(string SceneName, Action? panelShow)
    {
        LoadingPanel.Open();
        var panel = Instance!;
        panel.SceneName = SceneName;
        panel.panelShow = panelShow;
        panel.Init();
    }

    /// <summary>Loads the battle for which the profile is set.</summary>
    public static void EnterBattle()
    {
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        Show("Game", static () => UGameEventDispatcher.dispatcherEvent(sender: null, new GameStartEvent(GameStartStep.ShowPlayer)));
    }

    public void Init()
    {
        GameSpeed.ReleaseAll();
        if (SoundManager.self.Exists()) SoundManager.self.SetPlayBgAC(isPlay: false);
        UIInit.RemoveAllCameraEffect();
        CloseScreen(nameof(PVPResultPanel));
        CloseScreen(nameof(GuidePanel));
        ShowLayout();
        RefreshPanel(0);
        StartRoutine(SceneName switch
        {
            "Game" => LoadGame(),
            "UIModelScene" => LoadUIModelScene(),
            _ => LoadScene(SceneName),
        });
    }

    public void RefreshPanel(float progress)
    {
        progressImage.fillAmount = aidProcessImage.fillAmount = Math.Clamp(progress, 0, 1);
        numRoll.Show((int)MathF.Min(100, progress * 100));
    }

    protected override void _OnEnable()
    {
        Display.DissolveSeconds = FadeSeconds;
        this.Listen(EventTags.LevelMissing, () =>
        {
            StopAllRoutines();
            StartRoutine(LeaveBattle());
        });
    }

    protected override void _OnDisable()
    {
        Log.Info("disable");
        Display.DissolveSeconds = FadeSeconds;
    }

    private void ShowLayout()
    {
        var profile = DataManager.Instance;
        var battleMode = SceneName == "Game" ? profile.gameMode : GameMode.剧情;
        var aider = battleMode == GameMode.组队 ? profile.pvpHelper.AidPlayerUser : null;
        pvpLoading.SetActive(battleMode == GameMode.PVP);
        aidLoading.SetActive(aider != null);
        normalLoading.SetActive(battleMode != GameMode.PVP && aider == null);
        if (battleMode == GameMode.PVP) ShowPvpLayout(profile);
        else if (aider != null) ShowAiderLayout(aider);
        else ShowNormalLayout();
    }

    private void ShowNormalLayout()
    {
        var backgroundIndex = Dice.Int(0, loadingCards.Length);
        bg.sprite = bgTexture[backgroundIndex];
        for (var i = 0; i < loadingCards.Length; i++) loadingCards[i].SetActive(i == backgroundIndex);
        txt_tip.text = Language.Of(tips[Dice.Int(0, tips.Length)]);
    }

    private static void CloseScreen(string name)
    {
        if (UPanelManager.Instance!.IsOpen(name)) UPanelManager.Instance.HidePanel(name, isDestoryOnHide: true);
    }
}
