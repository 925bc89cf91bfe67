namespace ModelPlayer;

/// <summary>
/// What a day has come to. Gold is counted in thousands; "next" is the power that the next level asks for, "team" what the three best
/// heroes count for against other players, "minutes" how long he has fought and swept.
/// </summary>
public sealed record Evening(
    int Level, int Passed, int Power, int Team, int Next, double GoldIn, double GoldOut, int Rank, int Point, int Heroes, double Minutes);
