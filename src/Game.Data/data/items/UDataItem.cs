namespace Game.Data;

/// <summary>The definition of an item: a row of the table "UDataItem".</summary>
public sealed class UDataItem : UDataBase
{
    public string describe { get; set; } = "";
    public string icon { get; set; } = "";
    /// <summary>Whether the item is a pack that is opened right away: the player gets its contents instead.</summary>
    public bool canBeUsed { get; set; }
    public float sellPrice { get; set; }
    /// <summary>For experience books: the card experience in one.</summary>
    public int pileAmount { get; set; }
    /// <summary>How many the player starts with.</summary>
    public int value { get; set; }
    public int shopId { get; set; }
    public int roleType { get; set; }
    public int cardType { get; set; }
    public string smallIcon { get; set; } = "";
    public string roleHeadIconInCardPanel { get; set; } = "";
    public string nameIcon { get; set; } = "";
    public string roleIcon { get; set; } = "";
    public string roleHeadIconInFight { get; set; } = "";
    /// <summary>The rank that a hero needs to unlock a skill.</summary>
    public int unLockLevel { get; set; }
    public int levelLimit { get; set; }
    public int sellGetType { get; set; }
    public int sellGetNum { get; set; }
    /// <summary>How many pieces make one.</summary>
    public int pieceCompose { get; set; }
    public float simpleCardQZ { get; set; }
    public float fiveCardQZ { get; set; }
    public int startLevel { get; set; }
    public string tag { get; set; } = "";
    public int stars { get; set; }

    public override void InitValues()
    {
        AddValue(nameof(id), Texts.Of(id));
        AddValue(nameof(name), name);
        AddValue(nameof(describe), describe);
        AddValue(nameof(icon), icon);
        AddValue(nameof(canBeUsed), canBeUsed.ToString());
        AddValue(nameof(sellPrice), Texts.Of(sellPrice));
        AddValue(nameof(pileAmount), Texts.Of(pileAmount));
        AddValue(nameof(value), Texts.Of(value));
        AddValue(nameof(shopId), Texts.Of(shopId));
        AddValue(nameof(roleType), Texts.Of(roleType));
        AddValue(nameof(cardType), Texts.Of(cardType));
        AddValue(nameof(smallIcon), smallIcon);
        AddValue(nameof(roleHeadIconInCardPanel), roleHeadIconInCardPanel);
        AddValue(nameof(nameIcon), nameIcon);
        AddValue(nameof(roleIcon), roleIcon);
        AddValue(nameof(roleHeadIconInFight), roleHeadIconInFight);
        AddValue(nameof(unLockLevel), Texts.Of(unLockLevel));
        AddValue(nameof(levelLimit), Texts.Of(levelLimit));
        AddValue(nameof(sellGetType), Texts.Of(sellGetType));
        AddValue(nameof(sellGetNum), Texts.Of(sellGetNum));
        AddValue(nameof(pieceCompose), Texts.Of(pieceCompose));
        AddValue(nameof(simpleCardQZ), Texts.Of(simpleCardQZ));
        AddValue(nameof(fiveCardQZ), Texts.Of(fiveCardQZ));
        AddValue(nameof(startLevel), Texts.Of(startLevel));
        AddValue(nameof(tag), tag);
        AddValue(nameof(stars), Texts.Of(stars));
    }
}
