namespace Game;

/// <summary>
/// The seasons of ranked battles, each named by the date on which it began. A later date than the last one ends the season before: the
/// player falls by a division, and a mail pays him for the one he had reached. Each date does so once, whatever the clock did between.
/// </summary>
internal sealed class RankedSeason(DataManager profile, Inbox inbox)
{
    private const string BegunKey = "begunSeasons";

    /// <summary>Whether a new season has begun.</summary>
    public bool Begin(DateTime date)
    {
        var last = profile.lastClearTime;
        if (date == default || date == last) return false;
        profile.lastClearTime = date;
        var begun = UPlayerUtils.GetString(BegunKey, "");
        if (begun.Split(',').Contains(Texts.Of(date))) return false;
        // The first season that a player sees ends nothing, and an earlier one has ended already.
        if (last == default || date < last) return false;
        UPlayerUtils.Save(BegunKey, $"{begun}{Texts.Of(date)},");
        profile.isGetDivisionReward = false;
        return true;
    }

    /// <summary>At the start of the game. The result of a battle may have begun the season already; then only the mail is missing.</summary>
    public void Settle()
    {
        var hasBegun = Begin(profile.pvpHelper.jsonRank?.rm_rank_date ?? default);
        if (!hasBegun && !profile.isPVPResultClear) return;
        if (!profile.isPVPResultClear) profile.ClearPvpScore();
        profile.isPVPResultClear = false;
        // He has lost a division by now.
        inbox.AddSeasonMail(profile.pvpHelper.CurDivision + 1);
    }
}
