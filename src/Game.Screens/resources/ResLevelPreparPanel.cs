namespace Game.Screens;

/// <summary>The screen from which the three resource levels are started: for experience, gold and crystals.</summary>
public sealed class ResLevelPreparPanel : UPanelBase<ResLevelPreparPanel>
{
    private const int Diamond = (int)ItemIdEnum.钻石;

    public SceneObject obj_exp;
    public SceneObject obj_gold;
    public SceneObject obj_Crystal;
    public ResReward rewardItem;

    /// <summary>The part that is shown.</summary>
    public curResPanel curRes { get; private set; } = null!;

    private GameMode mode;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static void Show() => Open().CheckModel();

    public void Init() => CheckModel();
    public void RefreshPanel() => CheckModel();

    public void CheckModel()
    {
        if (!ModeRules.Current.IsWonOnTimeout) return;
        mode = Profile.gameMode;
        obj_exp.SetActive(Profile.gameMode == GameMode.经验);
        obj_gold.SetActive(Profile.gameMode == GameMode.金币);
        obj_Crystal.SetActive(Profile.gameMode == GameMode.水晶);
        var shownPart = Profile.gameMode switch
        {
            GameMode.经验 => obj_exp,
            GameMode.金币 => obj_gold,
            _ => obj_Crystal,
        };
        curRes = shownPart.Get<curResPanel>()!;
        Profile.curResChallengeType = curRes.type;
    }

    /// <summary>Buys the full reward with diamonds, without a fight.</summary>
    public void OnclickOneKeyCompelet(int index)
    {
        var kind = (ResChallengeType)index;
        if (ResourceRun.BuyReward(kind, () => OnclickOneKeyCompelet(index)) is not { } reward)
        {
            curRes.RefreshPanel();
            return;
        }
        USDKUtils.ULogSender.send307PlayLog(result: 1, (int)Profile.gameMode, Profile.ResChallengeTimes[index], ResourceRun.FirstLevelInLog + index,
            Store.GetItemCount(Diamond), Texts.Of((int)Profile.CurPlayerId), PlayerExperience.Level, gameTimeSeconds: 0);
        reward.num = ResourceRun.WithVideoBonus(kind, reward.num);
        ResourceRun.CountRun(kind);
        Store.AddItemCount(reward.itemId, reward.num);
        ResourceRun.CountMission(kind);
        if (kind == ResChallengeType.经验) RefreshExp();
        GetNewPanel.Show(new RewardAttr[] { reward }, null);
        // The next reward depends on the player's level, which may have risen.
        curRes.Init();
    }

    /// <summary>Turns experience into levels at once.</summary>
    public void RefreshExp()
    {
        while (PlayerExperience.IsLevelUpDue) PlayerExperience.LevelUp();
        if (PlayerExperience.IsAtMaxLevel) Tip.Show("人物已满级！");
    }

    /// <summary>Restores the game mode: it may have changed while the shop was open.</summary>
    public override void OnReturn()
    {
        Profile.gameMode = mode;
        CheckModel();
    }

    public override void OnClose()
    {
        if (!curRes.team.CloseList()) GoBack();
    }

    protected override void _OnEnable()
    {
        CurrencyPanel.Show();
        StartRoutine(Midnight.Watch(() => curRes.RefreshPanel()));
    }
}
