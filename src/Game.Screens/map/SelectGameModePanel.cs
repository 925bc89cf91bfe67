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

    private static DataManager Profile => DataManager.Instance;
    private static int PlayerLevel => UDataSupport.Instance.GetItemLevel((int)ItemIdEnum.角色等级);

    public static bool HasSecondStory
        => Profile.savePassChapterI >= SecondStoryFrom || UDataSupport.Instance.GetItemCount((int)ItemIdEnum.卢玛隆罗克篇礼包) > 0;

    public static void Show() => Open().Init();

    public void Init()
    {
        Profile.ShowThirdVideo((int)ThirdPage.关卡模式选择);
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        scroll.HorizontalPosition = 0;
        if (Profile.isUnLockAllGameMode)
        {
            foreach (var mode in Enum.GetValues<GameMode>())
            {
                if (mode != GameMode.元素试炼 && LockOf(mode) is { } gate) gate.Cover.Hide();
            }
            RefreshOneKey();
            return;
        }
        foreach (var mode in Enum.GetValues<GameMode>())
        {
            if (LockOf(mode) is not { } gate) continue;
            gate.Cover.SetActive(gate.IsLocked);
            gate.Cover.GetInChildren<Text>(true)!.text = gate.Tip;
        }
        RefreshOneKey();
        ShowGuide();
    }

    public void OnClickToSelectMode(int mode)
    {
        Profile.gameMode = (GameMode)mode;
        StartGame();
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
        if (LockOf(mode) is not { } gate) return;
        if (gate.Cover.ActiveSelf) UPanelManager.Instance!.ShowTips(gate.Tip);
        else if (!USDKUtils.UCommon.IsHaveInternet) UPanelManager.Instance!.ShowTips(mode == GameMode.BOSS ? "请链接网络" : "请连接网络");
        else
        {
            HidePanelSelf();
            gate.Open();
        }
    }

    public override void OnClose()
    {
        HidePanelSelf();
        SelectRolePanel.Show();
    }

    private static void OpenStory()
    {
        if (HasSecondStory) SelectStoryPanel.Show(null);
        else SelectLevelPanel.Show();
    }

    /// <summary>Null for what isn't entered from here.</summary>
    private ModeLock? LockOf(GameMode mode)
    {
        var passed = Profile.savePassChapterI;
        return mode switch
        {
            GameMode.PVP => new(obj_lockPvP, passed < 5, "通关2-1关后解锁", PVPSelectPanel.Show),
            GameMode.BOSS => new(obj_lockBoss, Profile.savePassDiffChapterI < 2, "困难模式通关1-3关后解锁", ChallengesPanel.Show),
            GameMode.经验 => new(obj_lockExp, passed < 11, "通关3-2关后解锁", ResLevelPreparPanel.Show),
            GameMode.金币 => new(obj_lockGold, passed < 10, "通关3-1关后解锁", ResLevelPreparPanel.Show),
            GameMode.水晶 => new(obj_lockMatrial, passed < 17, "通关4-3关后解锁", ResLevelPreparPanel.Show),
            GameMode.组队 => new(obj_lockEquip, PlayerLevel < 30 || passed < 17, "等级达到30级且打完第4-3关", EquipLevelShowPanel.Show),
            GameMode.远征 => new(obj_lockExpdition, passed < 9, "通关2-5关后解锁", () => ExpeditionPanel.Show(null)),
            GameMode.无尽 => new(obj_lockEndless, PlayerLevel < 20 || passed < 15, "等级达到20级且打完第4-1关", EndlessPanel.Show),
            GameMode.元素试炼 => new(obj_lockElement, !Profile.isUnLockElement(), "未到开启时间，请等候", ElementChallengePanel.Show),
            GameMode.终极试炼 => new(obj_lockFinal, PlayerLevel < 18, "角色等级达到18级解锁", FinalChallengeSelectPanel.Show),
            _ => null,
        };
    }

    private readonly record struct ModeLock(SceneObject Cover, bool IsLocked, string Tip, Action Open);
}
