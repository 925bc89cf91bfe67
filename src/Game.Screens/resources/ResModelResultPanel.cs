namespace Game.Screens;

/// <summary>The result of a resource level, with its reward.</summary>
public sealed class ResModelResultPanel : UPanelBase<ResModelResultPanel>
{
    private const int ThirdVideoPage = 3;

    public ResultStage stage;
    public ResReward Item;
    public Transform transParent;
    public Text txt_kills;
    public SceneObject obj_win;
    public SceneObject obj_faill;
    public StrongerItem[] items = [];
    public SoundClip? ac_success;
    public SoundClip? ac_failed;

    public bool isSuccess { get; private set; }
    public List<RewardAttr> listReward { get; private set; } = [];
    public List<ResReward> listItem { get; } = [];

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private static GameResultData BattleResult => LevelGoalManager.Instance!.gameResultData;

    public static void Show(bool isSuccess)
    {
        var panel = Open();
        panel.isSuccess = isSuccess;
        panel.Init();
    }

    public void Init()
    {
        Profile.ShowThirdVideo(ThirdVideoPage);
        SoundManager.self.SetEffectAC(isSuccess ? ac_success : ac_failed);
        var kind = (int)Profile.curResChallengeType;
        DravoLog.Log("id " + Texts.Of(ResourceRun.FirstLevelInLog + kind));
        RefreshPanel();
        PlayLog.Send(isSuccess, Profile.ResChallengeTimes[kind], ResourceRun.FirstLevelInLog + kind);
    }

    public void RefreshPanel()
    {
        stage.Show(isSuccess);
        obj_win.SetActive(isSuccess);
        obj_faill.SetActive(!isSuccess);
        if (isSuccess) PayReward();
        else RefreshItems();
    }

    public void RefreshItems()
    {
        foreach (var item in items) item.Refresh();
    }

    /// <summary>Lists the rewards for runs of every length; <see cref="Item"/> shows the reward of this run.</summary>
    public void InitItem() => Item.ShowAll(listReward, listItem, transParent);

    public override void OnClose()
    {
        Profile.isNeedShowUiCome = true;
        BattleExit.Leave(this, SelectRolePanel.Show);
    }

    protected override void _OnEnable() => GameSpeed.Hold(this, SpeedReason.Pause, scale: 0);

    /// <summary>Pays the reward. It grows with the monsters that were beaten, and the coins and crystals that were caught.</summary>
    private void PayReward()
    {
        ShowGiftBox.Instance!.beShowGiftBox(GiftBoxPathEnum.Path_ModelResPanel);
        var kind = ResourceRun.KindOf(Profile.gameMode);
        var level = PlayerExperience.Level;
        var kills = BattleResult.dir_enemyType_killCount.Values.Sum();
        txt_kills.text = Texts.Of(BattleResult.MonstersKilled);
        listReward = Profile.GetRecReward((int)kind, level);
        if (listReward is not [.., var fullReward]) return;
        var reward = new RewardAttr(fullReward.itemId, ResourceRun.WithVideoBonus(kind, Profile.GetRecRewardNum((int)kind, level, kills)));
        if (USDKUtils.UCommon.IsHaveInternet) Store.AddItemCount(reward.itemId, reward.num);
        else Tip.Show("网络已断开，本次奖励未能成功发放");
        Item.curReward = reward;
        Item.Init();
        Item.Object.Show();
    }
}
