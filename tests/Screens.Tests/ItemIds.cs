namespace Game.Tests;

/// <summary>Items that many tests use, besides those of TableMaker. Heroes are items too; these are their English names.</summary>
public static class ItemIds
{
    public const int StrengthFactor = 81, RuneChest = 90, EnergyCrystal = 201, Jade = 202, LucePieces = 551, OneStarHelmet = 700;

    public const int Kaivo = 499, Valen = 500, Luce = 501, Sael = 502, Vess = 503, Wardo = 504, Reka = 505, Rok = 506, TavelosHero = 508, Hurri = 509,
        Ika = 511, Monto = 1003;
}
