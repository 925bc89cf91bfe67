namespace Game.Screens;

/// <summary>
/// The month of sign-in rewards, as the rank service reports it. Without the service, the game shows a month of its own, which can't be
/// signed.
/// </summary>
public sealed class SignReward : Component
{
    public const string LoadFailedMessage = "获取数据失败,请连接网络后重试!";

    public SceneObject obj_selectShow;
    public SignRewardItem signRewardItem;
    public Transform tf_signParent;
    public SceneObject? obj_redPoint;
    public SceneObject obj_redPoint_signBtn;
    public Text txt_signBtn;
    public SceneObject obj_double_sign;
    public UButton btn_sign;
    /// <summary>The number of signed days, and a remark about today.</summary>
    public Text txt_signed;
    public Text txt_today;

    public List<SignRewardItem> signRewardItemLst { get; } = [];

    private static DataManager Profile => DataManager.Instance;

    /// <summary>The current month; null until the service has answered.</summary>
    public static RewardData? Month => Profile.pvpHelper.allRewardData?.data;
    /// <summary>Whether today's reward can be claimed.</summary>
    public static bool CanSignToday => Month?.allowGet == 1;

    public void Show()
    {
        obj_selectShow.Show();
        if (Month is not { rewardData: { } days } month)
        {
            Tip.Show(LoadFailedMessage);
            FillDays([.. Profile.signRewardAttrs.Select(static day => new DailyRewardData { reward = day.ToString() })], networked: false);
            return;
        }
        if (!Profile.CleanSign && (month.count > 0 || month.allowGet != 1))
        {
            Profile.CleanSign = true;
            Profile.pvpHelper.RmSignUserData();
            month.count = 0;
            month.allowGet = 1;
            foreach (var day in days) day.isGet = 0;
            FuLiPanel.Instance!.RefreshPanel(FuLiType.每日签到奖励);
            return;
        }
        FillDays(days, networked: true);
    }

    public void CheckRedPoint()
    {
        obj_redPoint?.SetActive(CanSignToday);
        obj_redPoint_signBtn.SetActive(CanSignToday);
        obj_double_sign.SetActive(CanSignToday && FuLiPanel.Instance!.checkDouble(Month!.count) && SignRewardItem.HasVideo);
        // Without a month the button can be pressed, and tells what is missing.
        btn_sign.interactable = CanSignToday || Month == null;
        txt_signBtn.text = CanSignToday ? "签到" : "已签到";
        if (Month is not { rewardData: { } days } month) return;
        var signedDays = days.Count(static day => day.isGet == 1);
        txt_signed.text = $"{signedDays}/{days.Count}";
        if (!CanSignToday)
        {
            txt_today.text = signedDays == days.Count ? "这个月一天没落，全城鼓掌" : "签好了，明天还在这儿";
            return;
        }
        var isDoubled = SignRewardItem.IsVip && SignRewardItem.IsForVip(days.ElementAtOrDefault(month.count)?.reward);
        txt_today.text = isDoubled ? "今天双份，两手接好" : "今天的奖励等你半天了";
    }

    public void OnClickToSign()
    {
        if (Month is not { } month) Tip.Show(LoadFailedMessage);
        else GetTodayItem(month)?.OnClickToSign();
    }

    public void OnClickToDoubleSign()
    {
        if (Month is not { } month) Tip.Show(LoadFailedMessage);
        else if (FuLiPanel.Instance!.checkDouble(month.count)) GetTodayItem(month)?.OnclickToDouble();
        else GetTodayItem(month)?.OnClickToSign();
    }

    /// <summary>Returns the row of today; null once the whole month is signed.</summary>
    private SignRewardItem? GetTodayItem(RewardData month) => signRewardItemLst.ElementAtOrDefault(month.count);

    private void FillDays(List<DailyRewardData> days, bool networked)
        => signRewardItemLst.Fill(signRewardItem, tf_signParent, days.Index(), (row, day) => row.Init(day.Index, day.Item, networked));
}
