namespace Game.Screens;

/// <summary>The result of a level of the final challenge.</summary>
public sealed class FinalChallengeResultPanel : TrialResultPanel<FinalChallengeResultPanel>
{
    private const int FirstLevelInLog = 600;

    public SceneObject obj_failed;
    public RewardItem[] successRewards = [];
    public SoundClip? ac_failed;

    public override void Init()
    {
        if (isSuccess) Profile.WinFinalLevel();
        DravoLog.Log("发送过关日志");
        PlayLog.Send(isSuccess, (int)Profile.gameDiffculty, FirstLevelInLog + Profile.selectChapterI);
        RefreshPanel();
    }

    /// <summary>Pays for the level that was fought, even if a new day has reset the challenge meanwhile.</summary>
    public void RefreshPanel()
    {
        ShowOutcome(obj_failed, ac_failed);
        var stage = ConfigData.Instance.GetStageProductConfigByLevel("终极试炼", Profile.selectFinalChallengeI + 1);
        if (isSuccess) BattleDrops.Pay(successRewards, stage?.GetDropResult(isClear: false) ?? []);
    }

    public void OnClickBack() => BattleExit.ToLevels(this);

    public override void OnClose() => OnClickBack();
}
