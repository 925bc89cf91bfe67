namespace ModelPlayer;

/// <summary>What a day has come to.</summary>
public sealed record Evening(int Level, int Passed, int Power, int Next, int GoldIn, int GoldOut, int Rank, int Point);
