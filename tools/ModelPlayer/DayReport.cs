namespace ModelPlayer;

/// <summary>
/// The results of a day. Gold is in thousands; "next" is the power that the next level requires, "team" the power of the three best heroes against
/// other players, "minutes" the time spent fighting and sweeping.
/// </summary>
public sealed record DayReport(
    int Level, int Passed, int Power, int Team, int Next, double GoldIn, double GoldOut, int Rank, int Point, int Heroes, double Minutes);
