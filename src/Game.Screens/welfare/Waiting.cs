namespace Game.Screens;

/// <summary>What can be taken in the welfare hub at this moment: it marks the hub's tabs, and the lobby's door to them.</summary>
public static class Waiting
{
    private static DataManager Profile => DataManager.Instance;

    /// <summary>The achievements go over all that the player has, so they come last.</summary>
    public static bool InAny => Array.Exists(Enum.GetValues<FuLiType>(), static tab => tab != FuLiType.成就 && In(tab)) || In(FuLiType.成就);

    public static bool In(FuLiType tab) => tab switch
    {
        FuLiType.每日任务 => Profile.HasRenWuReward,
        FuLiType.成就 => Profile.HasChengJiuReward,
        FuLiType.每日签到奖励 => SignReward.IsOpen,
        FuLiType.七日登陆奖励 => !Profile.isGetTodaySevenDayReward,
        FuLiType.VIP特权 => Profile.isGetVipReward.Take(UDataSupport.Instance.GetItemLevel((int)ItemIdEnum.VIP)).Contains(false),
        FuLiType.体力领取 => !Meals.Eaten.Contains(DayTiliPanel.MealNow),
        _ => false,
    };
}
