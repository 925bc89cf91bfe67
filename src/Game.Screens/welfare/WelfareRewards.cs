namespace Game.Screens;

/// <summary>Tells on which tabs of the welfare hub something can be claimed, for the red points in the hub and in the lobby.</summary>
public static class WelfareRewards
{
    private static DataManager Profile => DataManager.Instance;

    /// <summary>The achievements are the slowest to check, so they come last.</summary>
    public static bool IsAnyReady
        => Array.Exists(Enum.GetValues<FuLiType>(), static tab => tab != FuLiType.成就 && IsReady(tab)) || IsReady(FuLiType.成就);

    public static bool IsReady(FuLiType tab) => tab switch
    {
        FuLiType.每日任务 => Profile.HasRenWuReward,
        FuLiType.成就 => Profile.HasChengJiuReward,
        FuLiType.每日签到奖励 => SignReward.CanSignToday,
        FuLiType.七日登陆奖励 => !Profile.isGetTodaySevenDayReward,
        FuLiType.VIP特权 => Profile.isGetVipReward.Take(UDataSupport.Instance.GetItemLevel((int)ItemIdEnum.VIP)).Contains(false),
        FuLiType.体力领取 => !Meals.Eaten.Contains(DayTiliPanel.CurrentMeal),
        _ => false,
    };
}
