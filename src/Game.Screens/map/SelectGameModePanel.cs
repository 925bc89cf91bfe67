namespace Game;

/// <summary>The hub of all game modes. What lies over a mode is the only record that it is locked.</summary>
public sealed partial class SelectGameModePanel : UPanelBase<SelectGameModePanel>
{
    /// <summary>From here on there is a choice of stories; the pack opens it at once.</summary>
    private const int SecondStoryFrom = 14;

    public SceneObject obj_lockPvP;
    public SceneObject obj_lockBoss;
    public SceneObject obj_lockExp;
    public SceneObject obj_lockGold;
    public SceneObject obj_lockMatrial;
    public SceneObject obj_lockEquip;
    public SceneObject obj_lockExpdition;
    public SceneObject obj_lockEndless;
    public SceneObject obj_lockElement;
    public SceneObject obj_lockFinal;
    /// <summary>The row of modes.</summary>
    public ScrollView scroll;
    public Text txt_nextLevel;
    public SceneObject obj_next;

    private static DataManager Profile => DataManager.Instance;

    public static bool HasSecondStory
        => Profile.savePassChapterI >= SecondStoryFrom || UDataSupport.Instance.GetItemCount((int)ItemIdEnum.卢玛隆罗克篇礼包) > 0;

    public static void Show() => Open().Init();

    /// <summary>Home of all menus is the lobby, of the modes this hub, once there is more than the story.</summary>
    public static void ShowHome()
    {
        if (Profile.gameMode == GameMode.None || Profile.gameMode == GameMode.剧情 && Profile.savePassChapterI <= 1) SelectRolePanel.Show();
        else Show();
    }

    public void Init()
    {
        Profile.ShowThirdVideo((int)ThirdPage.关卡模式选择);
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        scroll.HorizontalPosition = 0;
        StoryLine.ShowNext(txt_nextLevel, obj_next);
        if (Profile.isUnLockAllGameMode)
        {
            foreach (var mode in Enum.GetValues<GameMode>())
            {
                if (mode != GameMode.元素试炼) ModeRules.Of(mode).Gate?.Cover(this).Hide();
            }
            RefreshOneKey();
            return;
        }
        foreach (var mode in Enum.GetValues<GameMode>())
        {
            if (ModeRules.Of(mode).Gate is not { } gate) continue;
            gate.Cover(this).SetActive(!gate.IsOpen());
            gate.Cover(this).GetInChildren<Text>(true)!.text = gate.Notice;
        }
        RefreshOneKey();
        ShowGuide();
    }

    public void OnClickToSelectMode(int mode)
    {
        Profile.gameMode = (GameMode)mode;
        StartGame();
    }

    /// <summary>To the level that the card of the story names, and when all are won to the tower that it speaks of.</summary>
    public void OnClickToNextLevel()
    {
        if (StoryLine.Next() is not { } next)
        {
            OnClickToSelectMode((int)GameMode.无尽);
            return;
        }
        Profile.gameMode = GameMode.剧情;
        HidePanelSelf();
        next.Story.ShowMap(next.Difficulty);
    }

    /// <summary>Opens the mode that was chosen, or says why it can't.</summary>
    public void StartGame()
    {
        var mode = Profile.gameMode;
        if (mode == GameMode.剧情)
        {
            HidePanelSelf();
            OpenStory();
            return;
        }
        var rules = ModeRules.Of(mode);
        if (rules.Gate is not { } gate) return;
        if (gate.Cover(this).ActiveSelf) UPanelManager.Instance!.ShowTips(gate.Tip);
        else if (!USDKUtils.UCommon.IsHaveInternet) UPanelManager.Instance!.ShowTips(mode == GameMode.BOSS ? "请链接网络" : "请连接网络");
        else
        {
            HidePanelSelf();
            rules.Levels();
        }
    }

    /// <summary>Nothing is chosen any more.</summary>
    public override void OnClose()
    {
        Profile.gameMode = GameMode.None;
        GoBack();
    }

    public override void OnReturn() => Init();

    private static void OpenStory()
    {
        if (HasSecondStory) SelectStoryPanel.Show(null);
        else SelectLevelPanel.Show();
    }
}
