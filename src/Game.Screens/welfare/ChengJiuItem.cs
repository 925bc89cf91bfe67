namespace Game.Screens;

/// <summary>An achievement, with its next step.</summary>
public sealed class ChengJiuItem : Component
{
    public SceneObject obj_finishedShow;
    public Text txt_chengJiuDes;
    public Text txt_taskDes;
    public Image img_chengJiuProgress;
    public Text txt_chengJiuProgress;
    public RewardItem[] rewardItems = [];
    public SceneObject obj_haveGetReward;
    public SceneObject obj_getRewardBtn;
    public SceneObject obj_goBtn;
    public Image img_icon;

    public ChengJiuAttr attr { get; private set; } = new();

    private static DataManager Profile => DataManager.Instance;

    public void Init(ChengJiuAttr attr) => Init(attr, Profile.chengJiuData, Profile.isGetChengJiuReward);

    public void Init(ChengJiuAttr attr, int[] counts, List<List<bool>> allClaimed)
    {
        this.attr = attr;
        var claimed = allClaimed[attr.chengJiuAttrIndex];
        var step = attr.curChengJiuTimesIndex;
        var isCompleted = step >= claimed.Count || claimed[step];
        var tier = attr.chengJiuTimes[isCompleted ? ^1 : step];
        var count = counts[(int)attr.type];
        var goal = tier.chengJiuCompleteTimes;
        var isReached = isCompleted || count >= goal;
        obj_finishedShow.SetActive(isReached);
        obj_haveGetReward.SetActive(isCompleted);
        obj_getRewardBtn.SetActive(isReached && !isCompleted);
        var mission = DataManager.RoomOfAchievement(attr.type);
        // The hall of summons is open from the start, its mission only later.
        obj_goBtn.SetActive(!isReached && (mission == MissionEveryDay.高级召唤 || Profile.IsMissionOpen(mission)));
        MissionNavigation.ShowIcon(img_icon, mission);
        txt_chengJiuDes.text = ULanguageManager.GetString(tier.lv.ToString());
        txt_taskDes.text = string.Format(ULanguageManager.GetString(attr.type.ToString()), goal);
        txt_chengJiuProgress.text = $"{count}/{goal}";
        img_chengJiuProgress.fillAmount = (float)count / goal;
        rewardItems.Show(tier.rewards);
    }

    public void OnClickToGetReward()
    {
        if (Profile.TakeChengJiu(attr.chengJiuAttrIndex).Count == 0) return;
        SoundManager.Play("ac_get");
        attr.curChengJiuTimesIndex++;
        Init(attr);
        FuLiPanel.Instance!.chengJiu.RefreshSummary();
    }

    public void OnClickToGoTo() => MissionNavigation.EnterFor(attr.type);
}
