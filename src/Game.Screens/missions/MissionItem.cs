namespace Game.Screens;

/// <summary>A mission of the day.</summary>
public sealed class MissionItem : Component
{
    private const string CommonDevicesIcon = "baoxiang_08";
    private const string GoodDevicesIcon = "baoxiang_03";

    public Text txt_title;
    public Text txt_content;
    public Text txt_goal;
    public Image img_icon;
    public Image img_progress;
    /// <summary>Each icon has a cell of its own, its parent.</summary>
    public Image[] img_rewardIcon = [];
    public Text[] txt_rewardNum = [];
    public SceneObject btnGo;
    /// <summary>Marks a mission whose reward was claimed.</summary>
    public SceneObject obj_compelet;
    /// <summary>The button that claims the reward.</summary>
    public SceneObject obj_haveGot;
    public Text activityNumTxt;
    /// <summary>The glow of a mission whose reward can be claimed.</summary>
    public SceneObject obj_ready;

    public MissionInfo curInfo { get; private set; } = new();

    private static DataManager Profile => DataManager.Instance;
    private static MissionPanel Panel => MissionPanel.Instance!;

    public void Init(MissionInfo info)
    {
        curInfo = info;
        var progress = Profile.GetCurMissionProcess((int)info.Id);
        var isReached = progress >= info.goal;
        var isClaimed = Profile.GetCurMissionRewardIsHave((int)info.Id) == 1;
        txt_title.text = info.title;
        txt_content.text = info.content;
        txt_goal.text = $"{Math.Min(progress, info.goal)}/{info.goal}";
        img_progress.fillAmount = (float)progress / info.goal;
        activityNumTxt.text = "X" + Texts.Of(info.activeNum);
        ImageUtil.SetSprite(img_icon, info.icon);
        btnGo.SetActive(!isReached);
        obj_haveGot.SetActive(isReached && !isClaimed);
        obj_ready.SetActive(isReached && !isClaimed);
        obj_compelet.SetActive(isReached && isClaimed);
        for (var i = 0; i < img_rewardIcon.Length; i++)
        {
            img_rewardIcon[i].Transform.Parent!.Object.SetActive(i < info.rewardAttrs.Length);
            if (i < info.rewardAttrs.Length) ShowReward(i, info.rewardAttrs[i]);
        }
        if (info.Id != MissionEveryDay.装备洗练) return;
        ImageUtil.SetSprite(img_rewardIcon[0], DataManager.HasGoodDevices ? GoodDevicesIcon : CommonDevicesIcon);
        txt_rewardNum[0].text = "x1";
    }

    public void OnclickGetReward()
    {
        var rewards = Profile.TakeMission(curInfo);
        if (rewards.Count > 0) GetNewPanel.Show(rewards, Panel.GuideToBoxes);
        Panel.Init();
    }

    public void OnclickGo() => MissionNavigation.Enter(curInfo.Id);

    private void ShowReward(int index, RewardAttr reward)
    {
        var row = UDataManager.GetValueById<UDataItem>(reward.itemId);
        var icon = img_rewardIcon[index];
        ImageUtil.SetSprite(icon, row?.icon ?? "");
        ImageUtil.SetSprite(icon.Transform.Parent!.Object.Get<Image>()!, PictureNames.Frame(row?.stars ?? 1));
        txt_rewardNum[index].text = "x" + Texts.Of(DataManager.CountOfMissionReward(reward));
    }
}
