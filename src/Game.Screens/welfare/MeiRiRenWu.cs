namespace Game.Screens;

/// <summary>The tasks of the day. A task leaves the list when its reward is claimed.</summary>
public sealed class MeiRiRenWu : Component
{
    /// <summary>The animations of a row that appears or disappears.</summary>
    public sealed class MeiRiRenWuItemAnim
    {
        /// <summary>Whether the next step begins when this animation ends.</summary>
        public bool useCallBack;
        public MyAnim[] itemAnims = [];
    }

    public SceneObject obj_selectShow;
    public Text txt_finishedTaskNum;
    public int refreshCostDiamond;
    public Text txt_refreshCostDiamond;
    public SceneObject btn_refresh;
    public MeiRiRenWuItem[] meiRiRenWuItem = [];
    public MeiRiRenWuItemAnim[] hideItemAnims = [];
    public MeiRiRenWuItemAnim[] showItemAnims = [];
    /// <summary>The button that claims all rewards that are ready.</summary>
    public SceneObject btn_getAll;
    /// <summary>Shown instead of the list once all rewards are claimed.</summary>
    public SceneObject obj_allDone;
    /// <summary>Tells that further tasks will come; a new player doesn't have all of them yet.</summary>
    public SceneObject obj_more;

    public List<RenWuAttr> showRenWuAttrs { get; } = [];
    public int finishedTaskNum { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public void Show()
    {
        obj_selectShow.Show();
        PriceColor.Show(txt_refreshCostDiamond, refreshCostDiamond);
        showRenWuAttrs.Clear();
        finishedTaskNum = 0;
        var taskCount = Profile.RenWuNumber;
        var tasks = Profile.todayRenWu;
        var claimedTasks = Profile.isGetMeiRiRenWuReward;
        var counts = Profile.meiRiRenWuData;
        for (var i = 0; i < taskCount; i++)
        {
            if (claimedTasks[i])
            {
                finishedTaskNum++;
                continue;
            }
            var task = Profile.renwuAttrs[tasks[i]];
            task.todayRenWuIndex = i;
            var isReady = counts[(int)task.type] >= task.completeTimes;
            if (isReady) finishedTaskNum++;
            showRenWuAttrs.Insert(isReady ? 0 : showRenWuAttrs.Count, task);
        }
        for (var rowIndex = 0; rowIndex < meiRiRenWuItem.Length; rowIndex++)
        {
            var isUsed = rowIndex < showRenWuAttrs.Count;
            meiRiRenWuItem[rowIndex].Object.SetActive(isUsed);
            if (isUsed) meiRiRenWuItem[rowIndex].Init(showRenWuAttrs[rowIndex], reSet: true);
        }
        obj_more.SetActive(taskCount < Profile.totalTaskNumPerDay);
        txt_finishedTaskNum.text = $"{finishedTaskNum}/{taskCount}";
        RefreshSummary();
    }

    public void OnClickToRefresh()
    {
        if (!Profile.CanRedrawRenWu)
        {
            Tip.Show("没有可以换的任务");
            return;
        }
        if (UDataSupport.Instance.UseItemCount(UConstants.DIAMOND_ID, refreshCostDiamond))
        {
            USDKUtils.ULogSender.send307ConsumeLog(UPayReason.购买物品, costForItem: 0, refreshCostDiamond, UConstants.DIAMOND_ID,
                UDataSupport.Instance.DiamondCount, levelAfterCost: 1, USDKUtils.UCommon.TopChargePageId);
            Profile.RedrawRenWu();
            Show();
            return;
        }
        TopUp.For(UConstants.DIAMOND_ID, refreshCostDiamond, OnClickToRefresh);
    }

    public void OnClickToGetAll()
    {
        List<RewardAttr> rewards = [.. showRenWuAttrs.ToArray().SelectMany(Profile.TakeRenWu)];
        if (rewards.Count > 0) GetNewPanel.Show(Claims.Combine(rewards), null);
        Show();
    }

    /// <summary>Updates everything beside the rows.</summary>
    public void RefreshSummary()
    {
        btn_getAll.SetActive(Profile.HasRenWuReward);
        NextButton.GreyOut(btn_refresh, !Profile.CanRedrawRenWu, "button_ghost");
        obj_allDone.SetActive(showRenWuAttrs.Count == 0);
        FuLiPanel.Instance!.CheckRedPoint();
    }
}
