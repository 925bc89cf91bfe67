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
        var chosen = selecrElite.nowInfo;
        var isTaken = EliteItem.IsTaken(chosen);
        txt_title.text = EliteItem.TitleOf(chosen);
        txt_taskDes.text = chosen.taskContent;
        obj_gou.SetActive(chosen.isCompelet);
        txt_GetReward.text = !chosen.isCompelet ? "未完成" : isTaken ? "已领取" : "可领取";
        NextButton.Highlight(btn_get, chosen.isCompelet && !isTaken, isTaken ? "button_off" : "button_blue");
        var goal = chosen.goalType == EliteTaskGoalType.PassChapter ? chosen.passChapter : chosen.killCount;
        txt_progress.text = $"{Math.Min(chosen.actualCount, goal)}/{goal}";
        img_progress.fillAmount = (float)chosen.actualCount / goal;
        rewards.Show([.. chosen.commonReward, .. chosen.specailReward]);
    }

    public void OnCliakToGet()
    {
        var task = selecrElite!.nowInfo;
        if (!task.isCompelet || EliteItem.IsTaken(task))
        {
            Tip.Show(task.isCompelet ? "奖励已领取" : "任务未完成");
            return;
        }
        List<RewardAttr> paid = [.. task.isCommonGet ? [] : task.commonReward, .. task.specailReward];
        task.isSpecialGet = true;
        task.isCommonGet = true;
        foreach (var reward in paid) UDataSupport.Instance.AddItemCount(reward.itemId, reward.num);
        GetNewPanel.Show(paid, null);
        RefreshPanel();
    }

    public override void OnClose() => GoBack();
}
