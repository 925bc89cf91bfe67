namespace Game.Data;

/// <summary>
/// The seasons of ranked battles, each named by the date on which it began. A later date than the last one ends the season before: the
/// player falls by a division, and a mail pays him for the one he had reached. Each date does so once, whatever the clock did between.
/// </summary>
internal sealed class RankedSeason(DataManager profile, Inbox inbox)
{
    private const string BegunKey = "begunSeasons";
    /// <summary>The divisions of ended seasons whose mails aren't written yet: by then the player may stand elsewhere.</summary>
    private const string ReachedKey = "reachedDivisions";

    /// <summary>Whether the player has ever seen one season follow another.</summary>
    public static bool HasTurned => UPlayerUtils.GetString(BegunKey, "").Split(',')
        .Where(date => date.Length > 0 && date != Texts.Of(default(DateTime))).Distinct().Count() > 1;

    /// <summary>Whether a new season has begun.</summary>
    public bool Begin(DateTime date)
    {
        var last = profile.lastClearTime;
        if (date == default || date == last) return false;
        profile.lastClearTime = date;
        var begun = UPlayerUtils.GetString(BegunKey, "");
        if (begun.Split(',').Contains(Texts.Of(date))) return false;
        UPlayerUtils.Save(BegunKey, $"{begun}{Texts.Of(last)},{Texts.Of(date)},");
        // The first season that a player sees ends nothing, and an earlier one has ended already.
        if (last == default || date < last) return false;
        profile.isGetDivisionReward = false;
        UPlayerUtils.Save(ReachedKey, $"{UPlayerUtils.GetString(ReachedKey, "")}{(int)profile.pvpHelper.CurDivision}_");
        return true;
    }

    /// <summary>At the start of the game. The result of a battle may have begun the season already; then only the mail is missing.</summary>
    public void Settle()
    {
        if (Begin(profile.pvpHelper.jsonRank?.rm_rank_date ?? default)) profile.ClearPvpScore();
        var reached = SaveText.List(UPlayerUtils.GetString(ReachedKey, ""), 1, numbers => (Division)numbers[0], '_');
        // Cleared without a word on the division: he has lost one since.
        if (reached.Count == 0 && profile.isPVPResultClear) reached.Add(profile.pvpHelper.CurDivision + 1);
        profile.isPVPResultClear = false;
        if (reached.Count == 0) return;
        // Beginners are paid as the division above them.
        foreach (var division in reached) inbox.AddSeasonMail((Division)Math.Max((int)division, (int)Division.新手));
        UPlayerUtils.Save(ReachedKey, "");
    }
}
