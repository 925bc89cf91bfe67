namespace Game.Screens;

/// <summary>One of the seven days. The whole of it can be pressed.</summary>
public sealed class SevenDayItem : Component
{
    private const int LastDay = 6;

    public SceneObject? obj_highLight;
    public SceneObject? obj_piece;
    public SceneObject obj_haveGetReward;
    public SceneObject? obj_btnGetReward;
    public Text? num;
    public Text? txt_day;
    public SceneObject animIsGet;
    public RewardItem? rewardItem;

    public int index { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static FuLiPanel Hub => FuLiPanel.Instance!;

    private bool IsToday => Profile.curSevenDayIndex == index;

    public void Init(int i)
    {
        index = i;
        Check();
        var today = Profile.curSevenDayIndex;
        var isClaimed = Profile.isGetTodaySevenDayReward;
        obj_highLight?.SetActive(i == today);
        obj_haveGetReward.SetActive(i == today ? isClaimed : i < today);
        if (txt_day != null) txt_day.text = string.Format(ULanguageManager.GetString("第几天"), i + 1);
        var reward = Profile.SevenDayReward(i);
        rewardItem?.Show(reward.itemId, count: 0);
        if (num != null)
        {
            num.text = UConstants.IsCurrency(reward.itemId)
                ? Texts.Of(reward.num) : $"{UDataSupport.Instance.GetItemName(reward.itemId)}*{Texts.Of(reward.num)}";
        }
        obj_piece?.SetActive(Profile.IsPiece(reward.itemId));
        if (today != LastDay) obj_btnGetReward?.Hide();
        else if (i == LastDay) obj_btnGetReward?.SetActive(!isClaimed);
    }

    public void Check() => animIsGet.SetActive(IsToday && !Profile.isGetTodaySevenDayReward);

    public void OnClickToGetSevenDayReward()
    {
        if (!IsToday || Profile.TakeSevenDay() is not { Count: > 0 } rewards) return;
        obj_haveGetReward.Show();
        obj_btnGetReward?.Hide();
        Check();
        SoundManager.Play($"day.ray{index + 1}");
        GetNewPanel.Show(rewards, static () =>
        {
            if (Profile.guideSign != SignInTutorial.GoBack) return;
            // The hint is about the rewards of the coming days, which are all in one row, so the speaker must not cover it.
            Hub.guideBack.tf_subject = Hub.sevenDay.sevenDayItems[LastDay - 1].Transform;
            Hint.Show(Hub.guideBack, static () => Profile.guideSign = SignInTutorial.Done);
        });
        Hub.sevenDay.UpdateRays();
        Hub.CheckRedPoint();
    }
}
