namespace Game.Screens;

/// <summary>An elite task in the list.</summary>
public sealed class EliteItem : Component
{
    public RewardItem[] rewardCommon = [];
    public RewardItem[] rewardSpecial = [];
    public SceneObject obj_select;
    public Text txt_title;
    /// <summary>The marks for claimed rewards: the common ones, then the special ones.</summary>
    public SceneObject[] obj_Gets = [];
    public Text txt_Status;
    public Text txt_des;

    public EliteTaskInfo nowInfo { get; private set; } = new();

    private static ElitePanel Panel => ElitePanel.Instance!;

    public static string TitleOf(EliteTaskInfo task) => Language.Of("任务{0}", task.index + 1);
    public static bool IsClaimed(EliteTaskInfo task) => task is { isCommonGet: true, isSpecialGet: true };

    public void Init(EliteTaskInfo taskInfo)
    {
        nowInfo = taskInfo;
        txt_title.text = TitleOf(taskInfo);
        txt_des.text = taskInfo.taskContent;
        rewardCommon.Show(taskInfo.commonReward);
        rewardSpecial.Show(taskInfo.specailReward);
        var isDone = taskInfo.isCompelet;
        var isClaimed = IsClaimed(taskInfo);
        for (var i = 0; i < obj_Gets.Length; i++)
        {
            // The common rewards, with the first mark, may have been claimed without the special ones.
            var isRewardClaimed = isClaimed || (i == 0 && taskInfo.isCommonGet);
            obj_Gets[i].SetActive(isDone && isRewardClaimed);
        }
        txt_Status.Object.SetActive(isDone);
        txt_Status.text = isClaimed ? "已领取" : "可领取";
    }

    public void OnClick()
    {
        if (Panel.selecrElite == this) return;
        Panel.selecrElite = this;
        Panel.RefreshPanel();
    }
}
