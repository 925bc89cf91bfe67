namespace Game.Screens;

/// <summary>How a level of the climb has ended.</summary>
public sealed class FinalChallengeResultPanel : TrialResultPanel<FinalChallengeResultPanel>
{
    private const int LogsFrom = 600;

    public SceneObject obj_failed;
    public RewardItem[] successRewards = [];
    public SoundClip? ac_failed;

    public override void Init()
    {
        if (isSuccess) Profile.WinFinalLevel();
        DravoLog.Log("发送过关日志");
        PlayLog.Send(isSuccess, (int)Profile.gameDiffculty, LogsFrom + Profile.selectChapterI);
        RefreshPanel();
    }

    /// <summary>It pays for the level that was fought, also when the day's run is over meanwhile.</summary>
    public void RefreshPanel()
    {
        ShowEnd(obj_failed, ac_failed);
        var stage = ConfigData.Instance.GetStageProductConfigByLevel("终极试炼", Profile.selectFinalChallengeI + 1);
        if (isSuccess) Spoils.Pay(successRewards, stage?.GetDropResult(false) ?? []);
    }

    public void OnClickBack() => BattleExit.ToLevels(this);

    public override void OnClose() => OnClickBack();
}
