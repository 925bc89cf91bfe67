namespace Game.Screens;

/// <summary>The achievements: those with a reward to claim come first, completed ones last.</summary>
public sealed class ChengJiu : Component
{
    public SceneObject obj_selectShow;
    public Text txt_finishedTaskNum;
    public ChengJiuItem chengJiuItem;
    public Transform chengJiuItemParent;
    public ScrollView scroll;
    /// <summary>The button that claims all rewards that are ready.</summary>
    public SceneObject btn_getAll;

    /// <summary>Achievements whose last step is reached, whether its reward was taken or not.</summary>
    public int finishedTaskNum { get; private set; }
    public List<ChengJiuAttr> showChengJiuAtts { get; } = [];

    private readonly List<ChengJiuItem> rows = [];

    private static DataManager Profile => DataManager.Instance;

    /// <summary>Shows the achievements, and stores in each of them its index and its next step, which the rows need.</summary>
    public void Show()
    {
        obj_selectShow.Show();
        showChengJiuAtts.Clear();
        var doneCount = 0;
        var counts = Profile.chengJiuData;
        var claimed = Profile.isGetChengJiuReward;
        for (var i = 0; i < claimed.Count; i++)
        {
            var achievement = Profile.chengJiuAttrs[i];
            var count = counts[(int)achievement.type];
            var lastStep = achievement.chengJiuTimes.Length - 1;
            achievement.chengJiuAttrIndex = i;
            if (claimed[i][lastStep])
            {
                achievement.curChengJiuTimesIndex = lastStep;
                showChengJiuAtts.Add(achievement);
                doneCount++;
                continue;
            }
            achievement.curChengJiuTimesIndex = claimed[i].IndexOf(false);
            var isReady = count >= achievement.chengJiuTimes[achievement.curChengJiuTimesIndex].chengJiuCompleteTimes;
            showChengJiuAtts.Insert(isReady ? 0 : showChengJiuAtts.Count - doneCount, achievement);
        }
        rows.Fill(chengJiuItem, chengJiuItemParent, showChengJiuAtts, (row, achievement) => row.Init(achievement, counts, claimed));
        scroll.VerticalPosition = 1;
        RefreshSummary();
    }

    /// <summary>Several steps of one achievement may be ready together.</summary>
    public void OnClickToGetAll()
    {
        List<RewardAttr> rewards = [];
        for (var i = 0; i < Profile.chengJiuAttrs.Length; i++)
        {
            while (Profile.TakeChengJiu(i) is { Count: > 0 } step) rewards.AddRange(step);
        }
        if (rewards.Count > 0) GetNewPanel.Show(Claims.Combine(rewards), null);
        Show();
    }

    public void RefreshSummary()
    {
        var counts = Profile.chengJiuData;
        var claimed = Profile.isGetChengJiuReward;
        finishedTaskNum = 0;
        for (var i = 0; i < Profile.chengJiuAttrs.Length; i++)
        {
            var achievement = Profile.chengJiuAttrs[i];
            var isLastStepReached = claimed[i][^1] || counts[(int)achievement.type] >= achievement.chengJiuTimes[^1].chengJiuCompleteTimes;
            if (isLastStepReached) finishedTaskNum++;
        }
        txt_finishedTaskNum.text = $"{finishedTaskNum}/{Profile.chengJiuAttrs.Length}";
        btn_getAll.SetActive(Profile.HasChengJiuReward);
        FuLiPanel.Instance!.CheckRedPoint();
    }
}
