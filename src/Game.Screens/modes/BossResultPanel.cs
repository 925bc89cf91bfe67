namespace Game;

/// <summary>How a boss challenge has ended, and what the boss has left.</summary>
public sealed class BossResultPanel : UPanelBase<BossResultPanel>
{
    private const int LogsFrom = 400;

    public ResultStage stage;
    public SceneObject obj_success;
    public SceneObject obj_failed;
    public Text txt_todayLeftTime;
    public RewardItem[] successRewards = [];
    public StrongerItem[] items = [];
    public SoundClip? ac_success;
    public SoundClip? ac_failed;

    public bool isSuccess { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public static void Show(bool isSuccesss)
    {
        var panel = Open();
        panel.isSuccess = isSuccesss;
        panel.Init();
    }

    public void Init()
    {
        SoundManager.self.SetEffectAC(isSuccess ? ac_success : ac_failed);
        RefreshPanel();
        var difficulty = (int)Profile.curBossChallengeType;
        PlayLog.Send(isSuccess, Profile.bossChallengeTimes[difficulty], LogsFrom + difficulty);
    }

    public void RefreshPanel()
    {
        stage.Show(isSuccess);
        ShowGiftBox.Instance!.beShowGiftBox(isSuccess ? GiftBoxPathEnum.Path_BossSuccessPanel : GiftBoxPathEnum.Path_BossFailedPanel);
        obj_success.SetActive(isSuccess);
        obj_failed.SetActive(!isSuccess);
        if (isSuccess) RefreshGameReward();
        else RefreshItems();
        txt_todayLeftTime.text = Language.Of("今日剩余{0}次", Profile.todayFreeBossTimes);
    }

    public void RefreshGameReward() => Spoils.Pay(successRewards, Profile.curLevelDataItem?.GetDropResult(false) ?? []);

    public void RefreshItems()
    {
        foreach (var item in items) item.Refresh();
    }

    public void OnClickToTryAgain() => BattleExit.ToLevels(this);

    public override void OnClose() => BattleExit.Leave(this, SelectRolePanel.Show);

    protected override void _OnEnable() => this.Listen(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, RefreshItems);
}
