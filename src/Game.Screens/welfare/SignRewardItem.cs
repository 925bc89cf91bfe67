namespace Game.Screens;

/// <summary>One day of the month.</summary>
public sealed class SignRewardItem : Component
{
    private const int IconSize = 65;

    public Text txt_day;
    public SceneObject obj_haveSigned;
    public SceneObject obj_vipDouble;
    public SceneObject obj_todayHighLight;
    public RewardItem rewardItem;

    public int index { get; private set; }
    public bool networked { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public static bool HasVideo => FreeVideo.IsOffered(VideoWatchPos.SignPanel);
    public static bool IsVip => UDataSupport.Instance.GetItemLevel((int)ItemIdEnum.VIP) > 0;

    private bool IsToday => SignReward.CanSignToday && SignReward.Month!.count == index;

    /// <summary>
    /// Whether a reward, written as "double_item_count", is doubled for VIPs. False where no money can be charged, as nobody can become a
    /// VIP there.
    /// </summary>
    public static bool IsForVip(string? reward) => reward?.Split('_')[0] == "1" && USDKUtils.UPay.CanCharge;

    public void Init(int index, DailyRewardData reward, bool networked)
    {
        this.index = index;
        this.networked = networked;
        txt_day.text = string.Format(ULanguageManager.GetString("第几天"), index + 1);
        obj_todayHighLight.SetActive(IsToday);
        obj_haveSigned.SetActive(reward.isGet == 1);
        obj_vipDouble.SetActive(IsForVip(reward.reward));
        var (_, item, count) = ParseReward(reward.reward);
        rewardItem.Init(item, count, "", IconSize, scaleToSize: true);
    }

    public void OnClickToSign()
    {
        if (!networked) Tip.Show(SignReward.LoadFailedMessage);
        else if (IsToday) Profile.pvpHelper.LoginReward(reward => GiveReward(reward, 1));
    }

    public void OnclickToDouble()
    {
        if (!networked) Tip.Show(SignReward.LoadFailedMessage);
        else if (HasVideo) AndriodCheckSign();
        else OnClickToSign();
    }

    public void AndriodCheckSign()
    {
        if (!IsToday) return;
        if (FuLiPanel.Instance!.checkDouble(index))
        {
            Profile.ShowAdAndVideo((int)VideoWatchPos.SignPanel, () => Profile.pvpHelper.LoginReward(reward => GiveReward(reward, 2)));
        }
        else
        {
            OnClickToSign();
        }
    }

    /// <summary>Called when the service has signed the day; gives the reward that it reports.</summary>
    private void GiveReward(string reward, int factor)
    {
        var (isForVip, item, count) = ParseReward(reward);
        var rewards = Claims.Give([new RewardAttr(item, count * factor * (isForVip && IsVip ? 2 : 1))]);
        Profile.CleanSign = true;
        if (SignReward.Month is { } month)
        {
            month.allowGet = 0;
            if (month.rewardData?.ElementAtOrDefault(index) is { } day) day.isGet = 1;
        }
        obj_haveSigned.Show();
        obj_todayHighLight.Hide();
        SoundManager.Play("mail.stamp");
        GetNewPanel.Show(rewards, null);
        FuLiPanel.Instance!.CheckRedPoint();
    }

    private static (bool IsForVip, int Item, int Count) ParseReward(string reward)
        => reward.Split('_') is [var flag, var item, var count] ? (flag == "1", Texts.ToInt(item), Texts.ToInt(count)) : default;
}
