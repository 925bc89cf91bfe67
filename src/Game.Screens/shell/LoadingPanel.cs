namespace Game;

/// <summary>The only way from scene to scene: it covers the change and shows how far it is.</summary>
public sealed partial class LoadingPanel : UPanelBase<LoadingPanel>
{
    public SceneObject normalLoading;
    public Image progressImage;
    public ImageNunRoll numRoll;
    public Image bg;
    public Sprite[] bgTexture = [];
    /// <summary>One hint for each background.</summary>
    public SceneObject[] loadingCards = [];

    private string sceneName = "";
    private Action? panelShow;

    /// <summary>Loads a scene and then runs the action behind the loading screen, which goes afterwards.</summary>
    public static void Show(string SceneName, Action? panelShow)
    {
        UPanelManager.Instance!.OpenPanel<LoadingPanel>();
        var panel = Instance!;
        (panel.sceneName, panel.panelShow) = (SceneName, panelShow);
        panel.Init();
    }

    public void Init()
    {
        Time.Scale = 1;
        if (SoundManager.self.Exists()) SoundManager.self.SetPlayBgAC(false);
        DropScreen("PVPResultPanel");
        DropScreen("GuidePanel");
        var isTeam = sceneName == "Game" && DataManager.Instance.gameMode == GameMode.组队;
        var aider = isTeam ? DataManager.Instance.pvpHelper.AidPlayerUser : null;
        normalLoading.SetActive(aider == null);
        aidLoading.SetActive(aider != null);
        if (aider == null) ShowNormalLook();
        else ShowAiderLook(aider);
        RefreshPanel(0);
        StartRoutine(sceneName switch
        {
            "Game" => LoadGame(),
            "UIModelScene" => LoadUIModelScene(),
            _ => LoadScene(sceneName),
        });
    }

    public void RefreshPanel(float progress)
    {
        progressImage.fillAmount = Math.Clamp(progress, 0, 1);
        numRoll.Show((int)MathF.Min(100, progress * 100));
    }

    protected override void _OnDisable() => Log.Info("disable");

    private void ShowNormalLook()
    {
        var look = Dice.Int(0, loadingCards.Length);
        bg.sprite = bgTexture[look];
        for (var i = 0; i < loadingCards.Length; i++) loadingCards[i].SetActive(i == look);
    }

    private static void DropScreen(string name)
    {
        if (UPanelManager.Instance!.IsOpen(name)) UPanelManager.Instance.HidePanel(name, true);
    }
}
