namespace ModelPlayer;

/// <summary>What a day has come to. Gold is counted in thousands; "next" is the power that the next level asks for.</summary>
public sealed record Evening(int Level, int Passed, int Power, int Next, double GoldIn, double GoldOut, int Rank, int Point);
