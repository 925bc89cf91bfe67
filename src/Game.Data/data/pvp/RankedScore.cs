namespace Game.Data;

/// <summary>The score of ranked battles. It is an item: what a new player has of it is where everybody starts.</summary>
internal static class RankedScore
{
    private const int Score = (int)ItemIdEnum.PVP得分;

    public static int Now => UDataSupport.Instance.GetItemCount(Score);

    public static int AtStart => UDataManager.GetValueById<UDataItem>(Score)?.value ?? 0;

    /// <summary>A new season: one division down, and the score back to where that division begins.</summary>
    public static void BeginSeason(DataManager profile)
    {
        var before = Now;
        if (profile.pvpHelper.CurDivision > 0) profile.pvpHelper.CurDivision--;
        var limit = Math.Max(AtStart, profile.pvpHelper.GetDivisionLimitScore(profile.pvpHelper.CurDivision));
        if (before > limit) UDataSupport.Instance.UseItemCount(Score, before - limit);
        profile.PVPSuccessTimes = 0;
        profile.PVPTotalTimes = 0;
    }
}
