namespace Game.Data;

/// <summary>
/// The seasons of ranked battles, each identified by the date on which it began. A later date than the last one ends the previous season: the
/// player drops by one division, and gets a mail with the rewards for the division reached before. Each date does so only once, even if the
/// clock was changed in between.
/// </summary>
internal sealed class RankedSeason(DataManager profile, Inbox inbox)
{
    private const string BegunKey = "begunSeasons";
    /// <summary>
    /// The save key for the divisions that were reached in ended seasons whose mails aren't written yet. The player's division may have changed
    /// by then.
    /// </summary>
    private const string ReachedKey = "reachedDivisions";

    /// <summary>Whether the player has seen a season end.</summary>
    public static bool HasEnded => UPlayerUtils.GetString(BegunKey, "").Split(',')
        .Where(date => date.Length > 0 && date != Texts.Of(default(DateTime))).Distinct().Count() > 1;

    /// <summary>Records the date of a season, and returns whether it ends the previous one.</summary>
    public bool Begin(DateTime date)
    {
        var previousDate = profile.lastClearTime;
        if (date == default || date == previousDate) return false;
        profile.lastClearTime = date;
        var begunSeasons = UPlayerUtils.GetString(BegunKey, "");
        if (begunSeasons.Split(',').Contains(Texts.Of(date))) return false;
        UPlayerUtils.Save(BegunKey, $"{begunSeasons}{Texts.Of(previousDate)},{Texts.Of(date)},");
        // The first date that the player sees ends no season, and an earlier date belongs to one that has ended already.
        if (previousDate == default || date < previousDate) return false;
        profile.isGetDivisionReward = false;
        UPlayerUtils.Save(ReachedKey, $"{UPlayerUtils.GetString(ReachedKey, "")}{(int)profile.pvpHelper.CurDivision}_");
        return true;
    }

    /// <summary>
    /// Called at the start of the game: begins a new season if there is one, and writes the mails for ended ones. If the result of a battle has
    /// begun the season already, only the mail is missing.
    /// </summary>
    public void ProcessEndedSeasons()
    {
        if (Begin(profile.pvpHelper.jsonRank?.rm_rank_date ?? default)) profile.ClearPvpScore();
        var reachedDivisions = SaveText.ParseList(UPlayerUtils.GetString(ReachedKey, ""), 1, numbers => (Division)numbers[0], '_');
        // The score was cleared, but the division wasn't recorded. The player has dropped by one since.
        if (reachedDivisions.Count == 0 && profile.isPVPResultClear) reachedDivisions.Add(profile.pvpHelper.CurDivision + 1);
        profile.isPVPResultClear = false;
        if (reachedDivisions.Count == 0) return;
        // The lowest division gets the rewards of the one above it.
        foreach (var division in reachedDivisions) inbox.AddSeasonMail((Division)Math.Max((int)division, (int)Division.新手));
        UPlayerUtils.Save(ReachedKey, "");
    }
}
