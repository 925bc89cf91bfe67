namespace Game.Data;

/// <summary>The score of ranked battles. It is an item, and the amount that a new player has of it is the starting score.</summary>
public static class RankedScore
{
    private const int ItemId = (int)ItemIdEnum.PVP得分;

    private static UDataSupport Store => UDataSupport.Instance;

    public static int Current
    {
        get => Store.GetItemCount(ItemId);
        set
        {
            if (value > Current) Store.AddItemCount(ItemId, value - Current);
            else Store.UseItemCount(ItemId, Current - value);
        }
    }

    public static int InitialScore => UDataManager.GetValueById<UDataItem>(ItemId)?.value ?? 0;

    /// <summary>
    /// Starts a new season: one division down, and the score is cut to the lower limit of that division. The player has no place until the first
    /// fight.
    /// </summary>
    public static void BeginSeason(DataManager profile)
    {
        if (profile.pvpHelper.CurDivision > 0) profile.pvpHelper.CurDivision--;
        var maxScore = Math.Max(InitialScore, profile.pvpHelper.GetDivisionLimitScore(profile.pvpHelper.CurDivision));
        Current = Math.Min(Current, maxScore);
        profile.PVPSuccessTimes = 0;
        profile.PVPTotalTimes = 0;
        profile.pvpHelper.DivisionPlace = 0;
    }
}
