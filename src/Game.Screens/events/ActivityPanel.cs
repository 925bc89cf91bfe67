namespace Game.Screens;

/// <summary>Rewards for days on which enough was paid: one step a day, with a bonus if it is claimed on the same day.</summary>
public sealed class ActivityPanel : UPanelBase<ActivityPanel>
{
    public const float ProgressPerStep = 0.25f;

    private static readonly RewardAttr[] DailyBonus = [new((int)ItemIdEnum.金币, 5000), new((int)ItemIdEnum.钻石, 50), new((int)ItemIdEnum.等离子精魄, 3)];

    public SceneObject IsRecieve;
    public ActivityItem[] lq = [];
    public Slider jindu;
    /// <summary>The caption of the button, which claims a reward or opens the shop.</summary>
    public Text txt_next;

    private static List<ActivityInfo> Steps => DataManager.Instance.listActivity;

    private ActivityItem? ReadyItem => Array.Find(lq, static step => step.IsReady);

    public static void Show() => Open().Init();

    public void Init()
    {
        // The lobby counts the paid days, but the last purchase may have been made elsewhere.
        SelectRolePanel.CheckActivity();
        for (var i = 0; i < lq.Length; i++)
        {
            lq[i].Init(isActivity: true, Steps[i]);
            lq[i].itemName.text = Language.Of("第{0}天", i + 1);
        }
        jindu.Value = Steps.LastClaimedStep() * ProgressPerStep;
        CheckRewards();
    }

    /// <summary>Updates the mark of today's bonus and the caption of the button.</summary>
    public void CheckRewards()
    {
        IsRecieve.SetActive(Steps.Exists(static step => step is { isHave: >= 1, isGet: 1 } && HasBonus(step)));
        txt_next.text = ReadyItem == null ? "去商店" : "领取";
    }

    public void CheckValue(float progress) => jindu.SlideTo(progress);

    public void CheckEveryDayReward(RewardAttr rewards, ActivityInfo curinfo)
    {
        RewardPopUp.Give(HasBonus(curinfo) ? [.. Claims.Combine([rewards, .. DailyBonus])] : [rewards]);
        CheckRewards();
    }

    /// <summary>Claims a reward if one is ready; otherwise opens the shop, which leads back here.</summary>
    public void OnclickShop()
    {
        if (ReadyItem is { } readyItem)
        {
            readyItem.ClaimReward();
            return;
        }
        HidePanelSelf();
        ShopPanel.ShowNew(Show);
    }

    /// <summary>After the last reward, the lobby opens without the button for events.</summary>
    public override void OnClose() => GoBack(static () =>
    {
        SelectRolePanel.Show();
        if (Steps[^1] is { isHave: >= 1, isGet: 1 }) SelectRolePanel.Instance!.obj_activityGift.Hide();
    });

    /// <summary>The bonus is for steps that were reached today.</summary>
    private static bool HasBonus(ActivityInfo step) => Saved.Flag($"TodayPayReward{step.ActivityID}{step.ActivityID + 1}");
}
