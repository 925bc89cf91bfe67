namespace Game.Screens;

/// <summary>The pack that brings pieces of a hero every day for a month.</summary>
public static class HeroPieceMonthCard
{
    private const int DurationDays = 30;
    private const int PackId = (int)ItemIdEnum.卢玛隆王者月卡礼包;

    private static DataManager Profile => DataManager.Instance;
    private static DateTime Now => Profile.GetCurSeverTime();

    public static bool IsActive => Profile.isHaveBuyRolePiece;

    /// <summary>A new purchase allows another claim on the same day.</summary>
    public static bool IsClaimedToday => Profile.lastGetRolePieceTime.Date >= Now.Date && !Profile.isMissionOrderGet;

    /// <summary>Ends the pack when its days are over, counted from the day of the purchase.</summary>
    public static void Refresh()
    {
        if (!IsActive || (Now - Profile.lastBuyRolePieceTime.Date).TotalDays < DurationDays) return;
        Profile.isHaveBuyRolePiece = false;
        UDataSupport.Instance.UseItemCount(PackId, UDataSupport.Instance.GetItemCount(PackId));
    }
}
