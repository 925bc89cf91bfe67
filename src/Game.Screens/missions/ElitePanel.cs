namespace Game.Screens;

/// <summary>The long tasks of the second story: kills and levels, each with two kinds of reward.</summary>
public sealed class ElitePanel : UPanelBase<ElitePanel>
{
    public Text txt_taskDes;
    public SceneObject obj_gou;
    public Text txt_GetReward;
    public EliteItem transElite;
    public Transform trans_Par;
    public Text txt_title;
    public Text txt_progress;
    public Image img_progress;
    /// <summary>All that the chosen task brings.</summary>
    public RewardItem[] rewards = [];
    public SceneObject btn_get;

    public EliteItem? selecrElite { get; set; }
    public List<EliteItem> eliteItems { get; } = [];

    private static DataManager Profile => DataManager.Instance;

    public static void Show() => Open().RefreshPanel();

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        eliteItems.Fill(transElite, trans_Par, Profile.eliteTask, static (row, task) => row.Init(task.eliteTaskInfo));
        selecrElite ??= eliteItems[0];
        foreach (var row in eliteItems) row.obj_select.SetActive(row == selecrElite);
        var selectedTask = selecrElite.nowInfo;
        var isClaimed = EliteItem.IsClaimed(selectedTask);
        txt_title.text = EliteItem.TitleOf(selectedTask);
        txt_taskDes.text = selectedTask.taskContent;
        obj_gou.SetActive(selectedTask.isCompelet);
        txt_GetReward.text = (selectedTask.isCompelet, isClaimed) switch
        {
            (false, _) => "未完成",
            (true, true) => "已领取",
            (true, false) => "可领取",
        };
        NextButton.Highlight(btn_get, selectedTask.isCompelet && !isClaimed, isClaimed ? "button_off" : "button_blue");
        var goal = selectedTask.goalType == EliteTaskGoalType.PassChapter ? selectedTask.passChapter : selectedTask.killCount;
        txt_progress.text = $"{Math.Min(selectedTask.actualCount, goal)}/{goal}";
        img_progress.fillAmount = (float)selectedTask.actualCount / goal;
        rewards.Show([.. selectedTask.commonReward, .. selectedTask.specailReward]);
    }

    public void OnCliakToGet()
    {
        var task = selecrElite!.nowInfo;
        if (!task.isCompelet || EliteItem.IsClaimed(task))
        {
            Tip.Show(task.isCompelet ? "奖励已领取" : "任务未完成");
            return;
        }
        List<RewardAttr> paidRewards = [.. task.isCommonGet ? [] : task.commonReward, .. task.specailReward];
        task.isSpecialGet = true;
        task.isCommonGet = true;
        foreach (var reward in paidRewards) UDataSupport.Instance.AddItemCount(reward.itemId, reward.num);
        GetNewPanel.Show(paidRewards, null);
        RefreshPanel();
    }

    public override void OnClose() => GoBack();
}
