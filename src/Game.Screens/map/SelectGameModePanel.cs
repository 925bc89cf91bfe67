using System.Collections;

namespace Game.Screens;

/// <summary>The hub of all game modes. A mode that isn't available has a cover, which tells when it will be.</summary>
public sealed partial class SelectGameModePanel : UPanelBase<SelectGameModePanel>
{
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

    public static void Show() => Open().Init();

    /// <summary>Opens the screen to return to: this hub, or the lobby if no mode is selected or the story has only just begun.</summary>
    public static void ShowHome()
    {
        var isStoryBeginning = Profile.gameMode == GameMode.剧情 && Profile.savePassChapterI <= 1;
        if (Profile.gameMode == GameMode.None || isStoryBeginning) SelectRolePanel.Show();
        else Show();
    }

    public void Init()
    {
        CurrencyPanel.Show();
        Profile.ShowThirdVideo((int)ThirdPage.关卡模式选择);
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        scroll.HorizontalPosition = 0;
        StoryLine.ShowNextLevel(txt_nextLevel, obj_next);
        if (Profile.isUnLockAllGameMode)
        {
            foreach (var mode in Enum.GetValues<GameMode>())
            {
                if (mode != GameMode.元素试炼) LockOf(mode)?.Hide();
            }
            RefreshOneKey();
            return;
        }
        foreach (var mode in Enum.GetValues<GameMode>())
        {
            if (LockOf(mode) is not { } cover) continue;
            var gate = ModeRules.Of(mode).Gate!;
            cover.SetActive(!gate.IsOpen());
            cover.GetInChildren<Text>(withHidden: true)!.text = gate.CoverText;
        }
        RefreshOneKey();
        ShowGuide();
    }

    public void OnClickToSelectMode(int mode)
    {
        Profile.gameMode = (GameMode)mode;
        StartGame();
    }

    /// <summary>Opens the map at the next level of the story, or the tower when all levels are won.</summary>
    public void OnClickToNextLevel()
    {
        if (StoryLine.FindNextLevel() is not { } next)
        {
            OnClickToSelectMode((int)GameMode.无尽);
            return;
        }
        Profile.gameMode = GameMode.剧情;
        HidePanelSelf();
        next.Story.ShowMap(next.Difficulty);
    }

    /// <summary>Opens the selected mode, or tells why it isn't available.</summary>
    public void StartGame()
    {
        var mode = Profile.gameMode;
        if (mode == GameMode.剧情)
        {
            HidePanelSelf();
            OpenStory();
            return;
        }
        if (LockOf(mode) is not { } cover) return;
        var rules = ModeRules.Of(mode);
        if (cover.ActiveSelf)
        {
            Tip.Show(rules.Gate!.Tip);
        }
        else if (!USDKUtils.UCommon.IsHaveInternet)
        {
            Tip.Show(mode == GameMode.BOSS ? "请链接网络" : "请连接网络");
        }
        else
        {
            HidePanelSelf();
            rules.OpenLevels();
        }
    }

    public override void OnClose()
    {
        Profile.gameMode = GameMode.None;
        GoBack();
    }

    public override void OnReturn() => Init();

    protected override void _OnEnable()
    {
        StartRoutine(WatchElementTrialHours());
        StartRoutine(Midnight.Watch(RefreshOneKey));
    }

    /// <summary>Updates the element trial, whose hours may begin or end while this screen is open.</summary>
    private IEnumerator WatchElementTrialHours()
    {
        while (true)
        {
            var wasOpen = Profile.isUnLockElement();
            yield return Wait.Until(() => Profile.isUnLockElement() != wasOpen);
            obj_lockElement.SetActive(wasOpen);
        }
    }

    /// <summary>Returns the cover of a mode; null for the story, and for modes that aren't entered from here.</summary>
    private SceneObject? LockOf(GameMode mode) => mode switch
    {
        GameMode.PVP => obj_lockPvP,
        GameMode.BOSS => obj_lockBoss,
        GameMode.经验 => obj_lockExp,
        GameMode.金币 => obj_lockGold,
        GameMode.水晶 => obj_lockMatrial,
        GameMode.远征 => obj_lockExpdition,
        GameMode.组队 => obj_lockEquip,
        GameMode.无尽 => obj_lockEndless,
        GameMode.元素试炼 => obj_lockElement,
        GameMode.终极试炼 => obj_lockFinal,
        _ => null,
    };

    private static void OpenStory()
    {
        if (StoryLine.IsSecondUnlocked) SelectStoryPanel.Show(callBack: null);
        else SelectLevelPanel.Show();
    }
}
