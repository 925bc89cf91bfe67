namespace Game.Data;

/// <summary>The score of ranked battles. It is an item, and the amount that a new player has of it is the starting score.</summary>
public static class RankedScore
{
    private const int Score = (int)ItemIdEnum.PVP得分;

    private static UDataSupport Store => UDataSupport.Instance;

    public static int Now
    {
        get => Store.GetItemCount(Score);
        set
        {
            if (value > Now) Store.AddItemCount(Score, value - Now);
            else Store.UseItemCount(Score, Now - value);
        }
    }

    public static int InitialScore => UDataManager.GetValueById<UDataItem>(Score)?.value ?? 0;

    /// <summary>
    /// Starts a new season: one division down, and the score is cut to the lower limit of that division. The player has no place until the first
    /// fight.
    /// </summary>
    public static void BeginSeason(DataManager profile)
    {
        if (profile.pvpHelper.CurDivision > 0) profile.pvpHelper.CurDivision--;
        var limit = Math.Max(InitialScore, profile.pvpHelper.GetDivisionLimitScore(profile.pvpHelper.CurDivision));
        Now = Math.Min(Now, limit);
        profile.PVPSuccessTimes = 0;
        profile.PVPTotalTimes = 0;
        profile.pvpHelper.DivisionPlace = 0;
    }
}
