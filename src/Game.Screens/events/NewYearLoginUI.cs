namespace Game.Screens;

/// <summary>Fifteen lanterns: one is lit on each day on which the player logs in.</summary>
public sealed class NewYearLoginUI : NewYearActivityUI
{
    /// <summary>The dedication of each lantern.</summary>
    private static readonly string[] LanternTexts =
    [
        "第1盏灯，给晚回家的人", "第2盏灯，给值夜班的", "第3盏灯，给怕黑的孩子", "第4盏灯，给找不到港的船", "第5盏灯，给还在修桥的人", "第6盏灯，给送面的那双腿",
        "第7盏灯，给刚吵完架的邻居", "第8盏灯，给没回信的朋友", "第9盏灯，给楼顶那只鸟", "第10盏灯，给今天输了的人", "第11盏灯，给头一回进城的怪兽",
        "第12盏灯，给忘带钥匙的人", "第13盏灯，给没有星星的那块天", "第14盏灯，给去年的你", "第15盏灯，给下一个点灯的人",
    ];
    private const float LanternDelaySeconds = 0.3f;

    public RewardAttr[] rewardArry = [];
    public NewyearRewardItem[] rewardItems = [];
    public SceneObject loginBtn;
    public Text remainText;
    public Text txt_lantern;

    private bool isEncode;

    private static bool IsLastDay => DataManager.Instance.GetCurSeverTime() >= ServerDataControl.instance!.NewyearActivityEndTime;

    public static List<DateTime> LoginTimeList => NewYearLogins.ClaimedDays;

    public static bool CanTodayLogin() => NewYearLogins.CanClaim;

    public override void Show()
    {
        base.Show();
        Encode();
        RefreshReward();
    }

    public override bool IsRedPoint() => CanTodayLogin();

    public void Encode()
    {
        if (isEncode) return;
        isEncode = true;
        foreach (var reward in rewardArry) reward.num = MethodExtension.Encode(reward.num);
    }

    public void RefreshReward()
    {
        var canLogin = CanTodayLogin();
        var claimedDays = LoginTimeList.Count;
        for (var i = 0; i < rewardItems.Length; i++)
        {
            rewardItems[i].Object.SetActive(i < rewardArry.Length);
            if (i < rewardArry.Length) rewardItems[i].Init(rewardArry[i], i < claimedDays, canLogin && i == claimedDays);
        }
        loginBtn.SetActive(canLogin);
        remainText.text = RemainingDays switch
        {
            _ when IsLastDay => "最后一晚了，灯笼明天收起来",
            0 => "登录一天，点亮一盏 · 明天是最后一晚",
            var days => Language.Of("登录一天，点亮一盏 · 还剩{0}天和最后一晚", days),
        };
        if (canLogin) txt_lantern.text = LanternTexts[claimedDays];
        else if (claimedDays >= NewYearLogins.MaxDays) txt_lantern.text = "十五盏全亮了，整条街都有人回家";
        else txt_lantern.text = IsLastDay ? "今晚的灯亮了" : "今晚的灯亮了，明天还有一盏";
    }

    /// <summary>For testing: saves two logins of an earlier event.</summary>
    public void TestSAVE() => UPlayerUtils.Save(NewYearLogins.ListKey, "20191219;20191220;");

    public void OnClickLogin()
    {
        if (!CanTodayLogin()) return;
        var reward = rewardArry[LoginTimeList.Count];
        NewYearLogins.Claim();
        SoundManager.Play("fair.match");
        Tool.RunDelayed(this, static () => SoundManager.Play("fair.lantern"), LanternDelaySeconds, isIgnoreTimeScale: true);
        RewardPopUp.Give(new RewardAttr(reward.itemId, MethodExtension.Decode(reward.num)));
        Show();
    }
}
