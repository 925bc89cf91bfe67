namespace Game.Screens;

/// <summary>The anniversary: a reward a day, rewards for spent diamonds, and a way to the level gifts.</summary>
public sealed class AnniversaryPanel : UPanelBase<AnniversaryPanel>
{
    /// <summary>The index of the last reward for spent diamonds; the bar is full there.</summary>
    private const int LastDiamondReward = 9;
    /// <summary>The part of the bar between two of the five days.</summary>
    private const float ProgressPerDay = 0.25f;
    private static readonly string[] DayTexts =
    [
        "第一天：蛋糕到了，叉子在路上", "第二天：霍瑞替蜡烛上班", "第三天：乐队只会一首歌，很会", "第四天：蛋糕还剩一层楼", "第五天：扫地的人先拿礼物",
    ];

    public SceneObject Obj_LogInGift;
    public SceneObject Obj_dimondGift;
    public SceneObject Obj_LevelGift;
    public SceneObject obj_LogInPoint;
    public SceneObject obj_diamondPoint;
    public SceneObject obj_LogInButPoint;
    public List<ActivityItem> sevenDays = [];
    public List<ActivityItem> dimondItems = [];
    public Image ImgLogIn_Fill;
    public Image ImgDiamond_Fill;
    public Text txt_day;
    public SceneObject btn_get;
    public Text txt_get;
    public Text txt_spent;
    /// <summary>One tab for each of the <see cref="Pages"/>.</summary>
    public Tab[] tabs = [];

    private static DataManager Profile => DataManager.Instance;
    private SceneObject[] Pages => [Obj_LogInGift, Obj_dimondGift, Obj_LevelGift];

    public static void Show() => Open().Init();

    public void Init()
    {
        Profile.BeginAnniversary();
        ShowPage(Obj_LogInGift);
        RefreshSevenItem();
        RefreshDiamond();
    }

    public void RefreshSevenItem()
    {
        var day = Profile.curAnniverSevenDayIndex;
        var claimedDays = Profile.getAnniverSevenDayTotalTime;
        for (var i = 0; i < sevenDays.Count; i++)
        {
            sevenDays[i].Init(Profile.AnnivserSevenDays[i]);
            sevenDays[i].itemName.text = Language.Of("第{0}天", i + 1);
        }
        var isReady = claimedDays < sevenDays.Count && claimedDays < day;
        obj_LogInPoint.SetActive(isReady);
        obj_LogInButPoint.SetActive(isReady);
        NextButton.Highlight(btn_get, isReady, "button_off");
        txt_get.text = isReady ? "领取" : "已领取";
        ImgLogIn_Fill.fillAmount = (claimedDays - 1) * ProgressPerDay;
        // Until the next day can be claimed, the text of the last one stays.
        var textIndex = isReady ? claimedDays : Math.Max(claimedDays - 1, 0);
        txt_day.text = claimedDays >= sevenDays.Count ? "明年这时候，老地方见" : DayTexts[textIndex];
    }

    public void RefreshDiamond()
    {
        for (var i = 0; i < dimondItems.Count; i++)
        {
            var step = Profile.listAnnivers[i];
            step.isHave = step.needMoney <= Profile.anniversaryMoney ? 1 : 0;
            dimondItems[i].Init(step);
            dimondItems[i].itemName.text = Texts.Of(step.needMoney);
        }
        txt_spent.text = Texts.Of(Profile.anniversaryMoney);
        obj_diamondPoint.SetActive(CheckDiamondPoint());
        ImgDiamond_Fill.fillAmount = CheckDiamondNum() / LastDiamondReward;
    }

    public bool CheckDiamondPoint() => dimondItems.Exists(static cell => cell.point.ActiveSelf);

    /// <summary>Returns the index of the last reward that was claimed without a gap from the first one on; -1 before the first.</summary>
    public float CheckDiamondNum()
    {
        var firstUnclaimed = dimondItems.FindIndex(static cell => !cell.IsRecieve.ActiveSelf);
        return firstUnclaimed >= 0 ? firstUnclaimed - 1 : LastDiamondReward;
    }

    public void OnClickGetButton()
    {
        var day = Profile.curAnniverSevenDayIndex;
        if (day >= 1 && day <= sevenDays.Count) sevenDays[day - 1].OnClickSeven();
        else Tip.Show("签到天数已满");
    }

    public void OnClickSeven()
    {
        ShowPage(Obj_LogInGift);
        RefreshSevenItem();
    }

    public void OnClickDiamond()
    {
        ShowPage(Obj_dimondGift);
        RefreshDiamond();
    }

    public void OnClickLevel() => ShowPage(Obj_LevelGift);

    public void OnClickToLevelGifts() => FuLiPanel.Show(FuLiType.等级礼包);

    public override void OnClose() => BackNavigation.Leave(this);

    protected override void _OnEnable()
    {
        StartRoutine(Midnight.WatchEvent(this, static () => ServerDataControl.instance is { isShowAnnivers: true }, RefreshSevenItem));
        // Diamonds spent in the shop above this screen count too.
        this.Listen<ItemCountChangeEvent>(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, change =>
        {
            if (change.itemId == UConstants.DIAMOND_ID) RefreshDiamond();
        });
    }

    private void ShowPage(SceneObject page)
    {
        for (var i = 0; i < Pages.Length; i++)
        {
            Pages[i].SetActive(Pages[i] == page);
            tabs[i].IsOn = Pages[i] == page;
        }
    }
}
