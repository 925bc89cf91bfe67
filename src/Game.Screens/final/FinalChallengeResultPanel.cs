namespace Game;

/// <summary>How a level of the climb has ended.</summary>
public sealed class FinalChallengeResultPanel : UPanelBase<FinalChallengeResultPanel>
{
    private const int LogsFrom = 600;

    public ResultStage stage;
    public SceneObject obj_success;
    public SceneObject obj_failed;
    public RewardItem[] successRewards = [];
    public StrongerItem[] items = [];
    public SoundClip? ac_success;
    public SoundClip? ac_failed;

    public bool isSuccess { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public static void Show(bool isSuccess)
    {
        var panel = Open();
        panel.isSuccess = isSuccess;
        panel.Init();
    }

    public void Init()
    {
        if (isSuccess) Profile.WinFinalLevel();
        SoundManager.self.SetEffectAC(isSuccess ? ac_success : ac_failed);
        DravoLog.Log("发送过关日志");
        PlayLog.Send(isSuccess, (int)Profile.gameDiffculty, LogsFrom + Profile.selectChapterI);
        RefreshPanel();
    }

    /// <summary>It pays for the level that was fought, also when the day's run is over meanwhile.</summary>
    public void RefreshPanel()
    {
        stage.Show(isSuccess);
        obj_success.SetActive(isSuccess);
        obj_failed.SetActive(!isSuccess);
        if (isSuccess) Spoils.Pay(successRewards, ConfigData.Instance.GetStageProductConfigByLevel("终极试炼", Profile.selectFinalChallengeI + 1)?.GetDropResult(false) ?? []);
        else RefreshItems();
    }

    public void RefreshItems()
    {
        foreach (var item in items) item.Refresh();
    }

    public void OnClickBack() => BattleExit.ToLevels(this);

    public override void OnClose() => OnClickBack();

    protected override void _OnEnable() => this.Listen(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, RefreshItems);
}
