namespace TableMaker.Tables;

/// <summary>An item definition. Columns with the value 0 are omitted.</summary>
public sealed record Item(int Id, string Name, string Describe, string Icon)
{
    public string SmallIcon { get; init; } = Icon;
    public string? HeadIcon { get; init; }
    public string? NameIcon { get; init; }

    public int Stars { get; init; } = 3;
    public string? Tag { get; init; }
    public int Value { get; init; }
    public int StartLevel { get; init; }
    public int LevelLimit { get; init; }
    public int UnLockLevel { get; init; }
    public int RoleType { get; init; }
    public int CardType { get; init; }
    public int PileAmount { get; init; }
    public int PieceCompose { get; init; }
    public int DrawWeight { get; init; }
    public int SellingPrice { get; init; }
    public int SellingCurrency { get; init; } = Gold;
    public bool OpensImmediately { get; init; }

    public (string, object?)[] Cells() =>
    [
        ("id", Id), ("name", Name), ("dataType", "UDataItem"), ("describe", Describe), ("icon", Icon), ("smallIcon", SmallIcon),
        ("roleHeadIconInCardPanel", HeadIcon), ("roleIcon", HeadIcon), ("roleHeadIconInFight", HeadIcon == null ? null : Icon),
        ("nameIcon", NameIcon), ("stars", Stars), ("tag", Tag), ("value", Value), ("startLevel", StartLevel), ("levelLimit", LevelLimit),
        ("unLockLevel", UnLockLevel), ("roleType", RoleType), ("cardType", CardType), ("pileAmount", PileAmount),
        ("pieceCompose", PieceCompose), ("simpleCardQZ", DrawWeight), ("fiveCardQZ", DrawWeight),
        ("sellGetType", SellingPrice > 0 ? SellingCurrency : 0), ("sellGetNum", SellingPrice), ("canBeUsed", OpensImmediately ? 1 : 0),
    ];
}
