namespace Game.Screens;

/// <summary>The result of a duel fight. A win pays a reward and continues the run, a defeat ends it.</summary>
public sealed class PVPJueDouResultPanel : UPanelBase<PVPJueDouResultPanel>
{
    public ResultStage stage;
    public Image img_num01;
    public Image img_num02;
    public RewardItem[] listRewardItems = [];
    public SceneObject obj_success;
    public SceneObject obj_failed;
    /// <summary>The number of wins in the run.</summary>
    public Text txt_reached;
    /// <summary>Shown when the player may choose a card next.</summary>
    public SceneObject obj_card;
    public SoundClip? ac_success;
    public SoundClip? ac_failed;

    public List<JueDouRewardInfo> listRewards { get; private set; } = [];
    public bool success { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public static void Show(bool isSuccess)
    {
        // Settle each fight only once.
        if (UPanelManager.Instance!.IsOpen(nameof(PVPJueDouResultPanel))) return;
        var screen = Open();
        screen.success = isSuccess;
        screen.Init();
    }

    public void Init()
    {
        listRewards = [.. Profile.listJueDouRewards];
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        SoundManager.self.SetEffectAC(success ? ac_success : ac_failed);
        stage.Show(success);
        obj_success.SetActive(success);
        obj_failed.SetActive(!success);
        txt_reached.text = Language.Of("{0}连胜", Profile.PVPJueDouSuccessTimes);
        if (success) RewardWin();
        else Profile.ResetJueDouData();
    }

    public void OnclickCompete() => BattleExit.Leave(this, PVPJueDouPanel.Show);

    public override void OnClose() => OnclickCompete();

    private void RewardWin()
    {
        Profile.PVPJueDouSuccessTimes++;
        var wins = Profile.PVPJueDouSuccessTimes;
        img_num02.Object.SetActive(wins > 9);
        ImageUtil.SetSprite(img_num01, "UI_duel_num_2_0" + Texts.Of(wins % 10 + 1));
        // Decimal, so that two cards of 15 % add exactly 30 % and rounding down doesn't cost a coin.
        var rewardFactor = 1 + (decimal)Profile.GetCurProptyAdd(JueDouAttrEnum.连胜宝箱奖励增幅);
        var rewards = listRewards.ElementAtOrDefault(wins - 1)?.rewards ?? [];
        listRewardItems.Show(Claims.Give(rewards.Select(reward => new RewardAttr(reward.itemId, (int)(reward.num * rewardFactor)))));
        obj_card.SetActive(DuelCards.HasCardToChoose(Profile));
        Tool.RunDelayed(this, static () => SoundManager.Play("duel.clock"), 0.6f, isIgnoreTimeScale: true);
    }
}
