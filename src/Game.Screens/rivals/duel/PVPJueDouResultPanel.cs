namespace Game.Screens;

/// <summary>How a duel has ended. A win pays and leads on, a defeat ends the run.</summary>
public sealed class PVPJueDouResultPanel : UPanelBase<PVPJueDouResultPanel>
{
    public ResultStage stage;
    public Image img_num01;
    public Image img_num02;
    public RewardItem[] listRewardItems = [];
    public SceneObject obj_success;
    public SceneObject obj_failed;
    /// <summary>How far the run had come.</summary>
    public Text txt_reached;
    /// <summary>A card waits in the duel's room.</summary>
    public SceneObject obj_card;
    public SoundClip? ac_success;
    public SoundClip? ac_failed;

    public List<JueDouRewardInfo> listRewards { get; private set; } = [];
    public bool success { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public static void Show(bool isSuccess)
    {
        // A fight is settled once.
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
        if (success) Win();
        else Profile.ResetJueDouData();
    }

    public void OnclickCompete() => BattleExit.Leave(this, PVPJueDouPanel.Show);

    public override void OnClose() => OnclickCompete();

    private void Win()
    {
        var wins = ++Profile.PVPJueDouSuccessTimes;
        img_num02.Object.SetActive(wins > 9);
        ImageUtil.SetSprite(img_num01, "UI_duel_num_2_0" + Texts.Of(wins % 10 + 1));
        // Two cards of 15 % are 30 %, and not a coin less.
        var more = 1 + (decimal)Profile.GetCurProptyAdd(JueDouAttrEnum.连胜宝箱奖励增幅);
        var rewards = listRewards.ElementAtOrDefault(wins - 1)?.rewards ?? [];
        listRewardItems.Show(Claims.Give(rewards.Select(reward => new RewardAttr(reward.itemId, (int)(reward.num * more)))));
        obj_card.SetActive(DuelCards.IsDue(Profile));
        Tool.RunDelayed(this, static () => SoundManager.Play("duel.clock"), 0.6f, true);
    }
}
