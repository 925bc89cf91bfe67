namespace Game;

/// <summary>How the element trial has ended.</summary>
public sealed class ElementResultPanel : UPanelBase<ElementResultPanel>
{
    private const int LogsAs = -12;

    public ResultStage stage;
    public SceneObject obj_success;
    public SceneObject obj_fail;
    public RewardItem[] succseeReward = [];
    public StrongerItem[] items = [];
    public SoundClip? ac_success;
    public SoundClip? ac_fail;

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
        SoundManager.self.SetEffectAC(isSuccess ? ac_success : ac_fail);
        DravoLog.Log("发送过关日志");
        PlayLog.Send(isSuccess, (int)Profile.gameDiffculty, LogsAs);
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        stage.Show(isSuccess);
        obj_success.SetActive(isSuccess);
        obj_fail.SetActive(!isSuccess);
        if (isSuccess) RefreshGameReward();
        else RefreshItems();
    }

    /// <summary>What came twice is shown once.</summary>
    public void RefreshGameReward()
    {
        var drops = Profile.curLevelDataItem?.GetDropResult(false) ?? [];
        Spoils.Pay(succseeReward, [.. drops.GroupBy(static drop => drop.itemId).Select(static same => new DropItemData(same.Key, same.Sum(static drop => drop.count)))]);
    }

    public void RefreshItems()
    {
        foreach (var item in items) item.Refresh();
    }

    public void OnClickToTryAgain()
    {
        EndGuide(ElementChallengePanel.Again);
        BattleExit.ToLevels(this);
    }

    public override void OnClose()
    {
        EndGuide(ElementChallengePanel.Learnt);
        BattleExit.Leave(this, SelectRolePanel.Show);
    }

    private static void EndGuide(int step)
    {
        if (Profile.guideElement == ElementChallengePanel.Fought) Profile.guideElement = step;
    }
}
