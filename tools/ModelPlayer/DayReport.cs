namespace ModelPlayer;

/// <summary>
/// The results of a day. Gold is in thousands; "next" is the power that the next level requires, "team" the power of the three best heroes against
/// other players, "minutes" the time spent fighting and sweeping, and "income" everything earned, won, drawn or bought since the first day, by kind.
/// </summary>
public sealed record DayReport(
    int Level, int PassedLevels, int Power, int TeamPower, int NextLevelPower, double GoldEarned, double GoldSpent,
    int Rank, int Point, int HeroCount, double Minutes, IReadOnlyDictionary<string, int> Income);
