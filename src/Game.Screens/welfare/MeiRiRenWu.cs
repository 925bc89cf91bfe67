namespace Game.Screens;

/// <summary>The tasks of the day. What is paid leaves the list.</summary>
public sealed class MeiRiRenWu : Component
{
    /// <summary>Motions of a row that comes or goes.</summary>
    public sealed class MeiRiRenWuItemAnim
    {
        /// <summary>What follows begins when this one ends.</summary>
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
    /// <summary>Takes all that is ready.</summary>
    public SceneObject btn_getAll;
    /// <summary>In the place of the list once everything is paid.</summary>
    public SceneObject obj_allDone;
    /// <summary>A new player has fewer tasks: others come with their rooms.</summary>
    public SceneObject obj_more;

    public List<RenWuAttr> showRenWuAttrs { get; } = [];
    public int finishedTaskNum { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public void Show()
    {
        obj_selectShow.Show();
        PriceColour.Show(txt_refreshCostDiamond, refreshCostDiamond);
        showRenWuAttrs.Clear();
        finishedTaskNum = 0;
        var (number, tasks, paid, counts) = (Profile.RenWuNumber, Profile.todayRenWu, Profile.isGetMeiRiRenWuReward, Profile.meiRiRenWuData);
        for (var i = 0; i < number; i++)
        {
            if (paid[i])
            {
                finishedTaskNum++;
                continue;
            }
            var task = Profile.renwuAttrs[tasks[i]];
            task.todayRenWuIndex = i;
            if (counts[(int)task.type] < task.completeTimes) showRenWuAttrs.Add(task);
            else
            {
                showRenWuAttrs.Insert(0, task);
                finishedTaskNum++;
            }
        }
        for (var row = 0; row < meiRiRenWuItem.Length; row++)
        {
            var isUsed = row < showRenWuAttrs.Count;
            meiRiRenWuItem[row].Object.SetActive(isUsed);
            if (isUsed) meiRiRenWuItem[row].Init(showRenWuAttrs[row], true);
        }
        obj_more.SetActive(number < Profile.totalTaskNumPerDay);
        txt_finishedTaskNum.text = $"{finishedTaskNum}/{number}";
        CheckRest();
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
            USDKUtils.ULogSender.send307ConsumeLog(UPayReason.购买物品, 0, refreshCostDiamond, UConstants.DIAMOND_ID,
                UDataSupport.Instance.DiamondCount, 1, USDKUtils.UCommon.TopChargePageId);
            Profile.RedrawRenWu();
            Show();
            return;
        }
        TopUp.For(UConstants.DIAMOND_ID, refreshCostDiamond, OnClickToRefresh);
    }

    public void OnClickToGetAll()
    {
        List<RewardAttr> rewards = [.. showRenWuAttrs.ToArray().SelectMany(Profile.TakeRenWu)];
        if (rewards.Count > 0) GetNewPanel.Show(Claims.Sum(rewards), null);
        Show();
    }

    /// <summary>What stands beside the rows, also when one of them has just gone.</summary>
    public void CheckRest()
    {
        btn_getAll.SetActive(Profile.HasRenWuReward);
        NextButton.Dull(btn_refresh, !Profile.CanRedrawRenWu, "button_ghost");
        obj_allDone.SetActive(showRenWuAttrs.Count == 0);
        FuLiPanel.Instance!.CheckRedPoint();
    }
}
