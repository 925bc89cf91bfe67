namespace Game.Screens;

/// <summary>A hero's card slots, and the links that only this hero has.</summary>
public sealed class Role_CardSlotInfo
{
    public int roleId;
    public CardLinkAttr[] cardLinkAttr = [];
    public List<CardSlotInfo> CardSlotInfos = [];
}

public sealed class CardSlotInfo
{
    /// <summary>The player level that opens it.</summary>
    public int unLockLevel;
    /// <summary>The element that it takes.</summary>
    public CardAndSlotAttr type;
    /// <summary>The slots that belong together with it.</summary>
    public int[] linkCardSlotI = [];
}

/// <summary>A link that asks for certain cards.</summary>
public sealed class CardLinkAttr
{
    public string linkName = "";
    public LinkCardIds[] linkCardIds = [];
    public AttrAdd[] attrAdd = [];
}

public sealed class LinkCardIds
{
    public int linkCardId;
    /// <summary>The flash card that can stand in for it.</summary>
    public FlashCard replaceCardId;
}

/// <summary>A link for all heroes.</summary>
public sealed class CardLinkInfo
{
    public string linkName = "";
    public AttrAdd[] attrAdd = [];
    public CardRequired cardRequires = new();
}

public sealed class CardRequired
{
    public bool isSpecialCondition;
    public NomalLink nomalLink = new();
    public SpecialLink specialLink = new();
}

/// <summary>The conditions of a link that asks for cards by element and stars.</summary>
public sealed class NomalLink
{
    public int num;
    public string Describe = "";
    public List<CardCondition> linkCardNomals = [];
    /// <summary>The two elements from which its cards come.</summary>
    public List<CardAndSlotAttr> ListNeedType = [];
}

public sealed class CardCondition
{
    public CardAndSlotAttr type;
    public int starts;
}

public sealed class SpecialLink
{
    public int num;
    public LinkCardIds[] linkCardIds = [];
}
