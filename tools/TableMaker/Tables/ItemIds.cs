namespace TableMaker.Tables;

/// <summary>The items that the tables refer to by name.</summary>
public static class ItemIds
{
    public const int Diamond = 1, Gold = 2, Medal = 3, DestinyStone = 4, Stamina = 5, PvpScore = 6, Vip = 15, RenameCard = 77, ReviveStone = 78;
    public const int SmallBook = 7, MediumBook = 8, LargeBook = 9;
    public const int SweepTicket = 16, PremiumTicket = 18, PlainTicket = 19, EasyPass = 620, HardPass = 621, HellPass = 622;
    public const int AnyPiece = 17, Wild3 = 220, Wild4 = 221, Wild5 = 222, AllyPiece = 551;
    public const int FinalPoint = 79, SkillPoint = 80, FirstFactor = 81, Shard = 84, TrialEnergy = 85, PlainRunes = 90, GoodRunes = 91;
    public const int CardExperience = 200, Crystal = 201, FirstGem = 202, LastGem = 206, Essence = 210, Iron = 223, Steel = 224, Adamant = 225;
    public const int PlayerLevel = 515, Experience = 516, TriedRank = 580, TriedPoint = 1110;
}
