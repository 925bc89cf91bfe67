namespace Game.Screens;

/// <summary>The result of an element trial.</summary>
public sealed class ElementResultPanel : TrialResultPanel<ElementResultPanel>
{
    private const int LevelInLog = -12;

    public SceneObject obj_fail;
    public RewardItem[] succseeReward = [];
    public SoundClip? ac_fail;

    public override void Init()
    {
        DravoLog.Log("发送过关日志");
        PlayLog.Send(isSuccess, (int)Profile.gameDiffculty, LevelInLog);
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        ShowOutcome(obj_fail, ac_fail);
        if (isSuccess) RefreshGameReward();
    }

    public void RefreshGameReward() => BattleDrops.Pay(succseeReward, Profile.curLevelDataItem?.GetDropResult(isClear: false) ?? []);

    public void OnClickToTryAgain()
    {
        EndGuide(ElementTutorial.LeaveTrial);
        BattleExit.ToLevels(this);
    }

    public override void OnClose()
    {
        EndGuide(ElementTutorial.OpenLaboratory);
        BattleExit.Leave(this, SelectRolePanel.Show);
    }

    private static void EndGuide(int nextStep)
    {
        if (Profile.guideElement == ElementTutorial.Fight) Profile.guideElement = nextStep;
    }
}
