namespace Game.Screens;

/// <summary>The result of a boss challenge, with its rewards.</summary>
public sealed class BossResultPanel : TrialResultPanel<BossResultPanel>
{
    private const int FirstLevelInLog = 400;

    public SceneObject obj_failed;
    public Text txt_todayLeftTime;
    public RewardItem[] successRewards = [];
    public SoundClip? ac_failed;

    public override void Init()
    {
        RefreshPanel();
        var difficulty = (int)Profile.curBossChallengeType;
        PlayLog.Send(isSuccess, Profile.bossChallengeTimes[difficulty], FirstLevelInLog + difficulty);
    }

    public void RefreshPanel()
    {
        ShowOutcome(obj_failed, ac_failed);
        ShowGiftBox.Instance!.beShowGiftBox(isSuccess ? GiftBoxPathEnum.Path_BossSuccessPanel : GiftBoxPathEnum.Path_BossFailedPanel);
        if (isSuccess) RefreshGameReward();
        ShowRemainingFights();
    }

    public void RefreshGameReward() => BattleDrops.Pay(successRewards, Profile.curLevelDataItem?.GetDropResult(isClear: false) ?? []);

    public void OnClickToTryAgain() => BattleExit.ToLevels(this);

    public override void OnClose() => BattleExit.Leave(this, SelectRolePanel.Show);

    protected override void _OnEnable()
    {
        base._OnEnable();
        StartRoutine(Midnight.Watch(ShowRemainingFights));
    }

    private void ShowRemainingFights() => txt_todayLeftTime.text = Language.Of("今日剩余{0}次", Profile.todayFreeBossTimes);
}
