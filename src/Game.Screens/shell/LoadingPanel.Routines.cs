using System.Collections;

namespace Game.Screens;

/// <summary>
/// The three routines: for a battle, for the stage of the menus, and for all other scenes. Memory is freed before the new scene needs it.
/// </summary>
public sealed partial class LoadingPanel
{
    private const float SceneProgressStep = 0.01f;
    private const float ClosingProgressStep = 0.02f;
    /// <summary>Pop-ups are counted from here, so that they lie above all other screens.</summary>
    private const int FirstPopUpLayer = 10000;

    private readonly FrameBudget budget = new();

    /// <summary>The scene that is being loaded.</summary>
    public SceneLoading? asyncOperation { get; private set; }

    private float BarProgress => progressImage.fillAmount;

    private IEnumerator LoadGame()
    {
        var profile = DataManager.Instance;
        LevelGoalManager.Instance!.gameResultData = new GameResultData();
        asyncOperation = Scenes.Load("Game");
        UIModelSceneManager.Instance?.ClearPlayers();
        yield return Wait.FrameEnd;
        profile.uiPool.ClearResPool();
        profile.fightPool.AdjustResPool();
        SoundManager.self.uiBg = null;
        ImageUtil.LoadInGame();
        yield return StartRoutine(FollowScene((SceneLoading)asyncOperation, maxProgress: 0.3f));

        UPanelManager.Instance!.DoRealDestroyAllPanel();
        var fight = CommonMgr.mInstance.FIGHT;
        if (fight == null) DravoLog.Error("the scene Game has no battle");
        float GetLoadProgress() => fight?.GetLoadPercent() ?? 1;
        fight?.LoadBuilds();
        yield return StartRoutine(FollowProgress(GetLoadProgress, start: 0.3f, end: 0.6f));
        UPanelManager.Instance.OpenPanel<GamePanel>(open: false);
        StoryPanel.Prepare();
        fight?.LoadPlayers();
        yield return StartRoutine(FollowProgress(GetLoadProgress, start: 0.6f, end: 0.8f));
        Content.FreeMemory();
        fight?.LoadEnemys();
        yield return StartRoutine(FollowProgress(GetLoadProgress, start: 0.8f, end: 1));

        UGameEventDispatcher.dispatcherEvent(this, new GameStartEvent(GameStartStep.InitPlayer));
        FinishLoading();
        profile.isGaming = true;
        profile.curWatchVideo_revivePanel_perLevel = 0;
        USDKUtils.ULogSender.SendStartGameLog();
        Content.FreeMemory();
        yield return null;
        HidePanelSelf(destroyOnHide: true);
    }

    /// <summary>Leaves a battle whose level is missing, which would never begin. The scene that has reported it must finish its step first.</summary>
    private IEnumerator LeaveBattle()
    {
        yield return null;
        Show("Clear", () =>
        {
            BattleExit.Home();
            Tip.Show("这一关的文件缺失或损坏，无法开始");
        });
    }

    private IEnumerator LoadUIModelScene()
    {
        asyncOperation = Scenes.Load("UIModelScene");
        yield return Wait.FrameEnd;
        if (DataManager.Instance is { } profile)
        {
            profile.uiPool.ClearResPool();
            profile.fightPool.AdjustResPool();
        }
        // Loaded here, so that no screen has to wait for these pictures, even if the player goes straight into a battle.
        ImageUtil.LoadInUI();
        yield return StartRoutine(FollowScene((SceneLoading)asyncOperation, maxProgress: 0.4f));
        if (UIModelSceneManager.Instance is { } stage)
        {
            stage.LoadPlayers();
            yield return StartRoutine(FollowProgress(() => stage.loadedAssetPercent, start: 0.4f, end: 0.7f));
            stage.LoadConfig();
            yield return StartRoutine(FollowProgress(() => stage.loadedAssetPercent, start: 0.7f, end: 1));
        }
        FinishLoading();
        if (panelShow != null) USDKUtils.UCommon.GetAdPage();
        PlayMenuMusic();
        Content.FreeMemory();
        yield return null;
        HidePanelSelf(destroyOnHide: true);
    }

    private IEnumerator LoadScene(string SceneName)
    {
        if (DataManager.Instance is { } currentProfile) currentProfile.tryInfo.isTry = false;
        asyncOperation = Scenes.Load(SceneName);
        UIModelSceneManager.Instance?.LoadPlayers();
        yield return Wait.FrameEnd;
        yield return StartRoutine(FollowScene((SceneLoading)asyncOperation, maxProgress: 1));
        UPanelManager.Instance!.DoRealDestroyAllPanel();
        while (BarProgress < 1)
        {
            while (budget.IsSpent) yield return null;
            RefreshPanel(BarProgress + ClosingProgressStep);
        }
        if (DataManager.Instance is { } profile)
        {
            profile.fightPool.ClearResPool();
            Content.FreeMemory();
            profile.isGaming = false;
        }
        FinishLoading();
        if (UPanelManager.Instance.TopPanelName != nameof(PVPPreparePanel)) PlayMenuMusic();
        Content.FreeMemory();
        yield return null;
        HidePanelSelf(destroyOnHide: true);
    }

    /// <summary>Fills the bar up to a share of it while the scene is loading.</summary>
    private IEnumerator FollowScene(SceneLoading loading, float maxProgress)
    {
        var shownProgress = 0f;
        while (!loading.IsDone)
        {
            while (shownProgress < loading.Progress)
            {
                while (budget.IsSpent) yield return null;
                shownProgress += SceneProgressStep;
                RefreshPanel(shownProgress * maxProgress);
            }
            yield return null;
        }
    }

    /// <summary>Shows the reported progress until the bar has reached <paramref name="end"/>.</summary>
    private IEnumerator FollowProgress(Func<float> getProgress, float start, float end)
    {
        while (true)
        {
            RefreshPanel(getProgress() + start);
            if (BarProgress >= end) yield break;
            yield return null;
        }
    }

    /// <summary>
    /// Resets the order of new screens, and runs the action that opens the next one. Even if that fails, for example over a broken template,
    /// the loading must end.
    /// </summary>
    private void FinishLoading()
    {
        // Otherwise the tune of a victory would overlap with the next music.
        if (SoundManager.self.Exists()) SoundManager.self.SetEffectACStop();
        UIHelp.Instance!.nomal.rootsLayer = 0;
        UIHelp.Instance.pouple.rootsLayer = FirstPopUpLayer;
        if (panelShow != null) Safely.Run(SceneName, panelShow);
    }

    private static void PlayMenuMusic()
    {
        if (SoundManager.self.Exists()) SoundManager.self.SetPlayBgAC(SoundManager.self.uiBg);
    }
}
