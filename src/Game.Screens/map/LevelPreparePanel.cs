namespace Game.Screens;

/// <summary>The last screen before a story level: its goals and rewards, and the line-up.</summary>
public sealed partial class LevelPreparePanel : UPanelBase<LevelPreparePanel>
{
    /// <summary>What the hint at the start button says before each of the first levels, from the second one on.</summary>
    private static readonly string[] StartMessages =
    [
        "瓦伦：准备好就出发。灯不等人。", "瓦伦：人齐了就走。怪兽从不迟到。", "瓦伦：鞋带系好了？你没有鞋带。走吧。", "瓦伦：走吧。晚饭前回来。",
        "瓦伦：按哪里，你早就知道了。去吧。",
    ];
    private const float GuideDelaySeconds = 0.2f;

    public HeroPanel_LevelPreparePanel heroInfo;
    public GuideInfo guideStart;
    public GuideInfo guideRoles;

    private static DataManager Profile => DataManager.Instance;

    public static void Show() => Open().Init();

    public void Init()
    {
        ClearPicker();
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        obj_ChangeRolePanel.Hide();
        RefreshTabs();
        Profile.curPlayerI = Profile.GetPlayerIndex(Profile.GetSelectRoleTeamIds()[0].roleId);
        heroInfo.RefreshHeroInfo();
        if (Profile.chapterType == ChapterLevelType.斐恩篇 && StartMessages.ElementAtOrDefault(Profile.savePassChapterI) is { } startMessage)
        {
            guideStart.guideMessage = startMessage;
            Tool.RunDelayed(this, () => Hint.Show(guideStart), GuideDelaySeconds, isIgnoreTimeScale: false);
        }
        if (Profile.CheckAllRoleCount(2) && !LineUp.IsPickTaught)
        {
            Tool.RunDelayed(this, () => Hint.Show(guideRoles), GuideDelaySeconds, isIgnoreTimeScale: false);
        }
    }

    public void OnClickToStartGame() => LackOfPower.WarnBefore((int)Profile.CurPlayerId, StartGame, OnClose);

    public override void OnClose()
    {
        if (obj_ChangeRolePanel.ActiveSelf)
        {
            obj_ChangeRolePanel.Hide();
            return;
        }
        if (obj_CardPanel.ActiveSelf && cardInfo.TryClose()) return;
        PanelAnim.Close(this, () =>
        {
            heroInfo.hero.ClearUIModel();
            // The map below may have been closed by a screen that was opened from here.
            BackNavigation.Leave(this, destroy: true);
        });
    }

    protected override void _Awake() => cardInfo.onOneKey = heroInfo.RefreshHeroInfo;

    /// <summary>Runs before the parts of the screen are enabled, which show a story level; the mode may still be another one.</summary>
    protected override void _OnEnable() => Profile.gameMode = GameMode.剧情;

    protected override void _OnDisable()
    {
        LineUp.RemoveEmptySlots();
        Profile.curPlayerIndex = 0;
        if (!Profile.IsBossChapter) Profile.curPlayerI = Profile.GetPlayerIndex(Profile.GetSelectRoleTeamIds()[0].roleId);
        ClearPicker();
    }

    private void StartGame()
    {
        var cost = LevelGoalManager.Instance!.CurStamina;
        if (!UDataSupport.Instance.UseItemCount((int)ItemIdEnum.能量, cost))
        {
            PushPanel.OfferStamina();
            return;
        }
        HidePanelSelf();
        Profile.curLevelDataItem = StoryLine.Current.Drops;
        UPanelManager.Instance!.HidePanel(Profile.chapterType == ChapterLevelType.斐恩篇 ? nameof(SelectLevelPanel) : nameof(SelectLKLevelPanel));
        LoadingPanel.EnterBattle();
    }
}
