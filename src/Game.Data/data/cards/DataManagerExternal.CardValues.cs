namespace Game.Data;

public static partial class DataManagerExternal
{
    /// <summary>The equipped cards of all heroes at the last call of <see cref="GetAllCardByAllRole"/>; null before the first one.</summary>
    public static List<Card>? usedCard => CardLists.LastEquippedCards;

    public static float GetCardAttrPecent(this DataManager instance, int cardId, int index, AttrEnum attrType)
        => CardValues.Percent(cardId, index, attrType);
    public static void SetCardAttrPercent(this DataManager instance, int cardId, int index, AttrEnum attrType, float percent)
        => CardValues.SetPercent(cardId, index, attrType, percent);
    public static void DeleteCardAttrPercentData(this DataManager instance, int cardId, int index)
        => CardValues.DeletePercents(cardId, index);
    public static List<CardAttr> GetCardAttrLst(this DataManager instance, Card_Data data, int index, Card_Data startData)
        => CardValues.Of(data, index, startData);
    public static string[] GetCardAttrString(
        this DataManager instance, List<CardAttr> cardAttrLst, string attrNameColor, string numColor, bool isAdd)
        => CardValues.Lines(cardAttrLst, attrNameColor, numColor, isAdd);
    public static string GetCardAttrSprite(this DataManager instance, AttrEnum attr) => CardValues.Icon(attr);
    public static bool IsCardBreakThrough(this DataManager instance, int cardId, int index) => CardValues.IsBrokenThrough(cardId, index);
    public static void SetCardBreakThrough(this DataManager instance, int cardId, int index) => CardValues.BreakThrough(cardId, index);
    public static void DeleteCardBreakThroughData(this DataManager instance, int cardId, int index)
        => CardValues.DeleteBreakThrough(cardId, index);

    public static List<Card> GetCardLst(this DataManager instance, CardAndSlotAttr type, bool fromBigToSmall)
        => CardLists.All(type, fromBigToSmall);
    public static OrderedDictionary<int, List<int>> GetCardIndexDic(this DataManager instance, bool isEquip)
        => CardLists.Indexes(instance, isEquip);
    public static List<Card> GetAllCardByAllRole(
        this DataManager instance, CardAndSlotAttr type, bool fromBigToSmall, int LimitStar, bool isUnEnquip, bool includeExped, bool forExpetion)
        => CardLists.Full(type, fromBigToSmall, LimitStar, isUnEnquip, includeExped, forExpetion);
    public static List<Card> GetUnUsedCardByAllRole(this DataManager instance, CardAndSlotAttr type, bool fromBigToSmall)
        => CardLists.Unused(type, fromBigToSmall);
    public static List<Card>? GetAllUsedCardByAllRole(this DataManager instance) => CardLists.LastEquippedCards;
    public static List<Card> GetAllCardExceptdExped(this DataManager instance) => CardLists.NotOnExpedition();
    public static int GetCardNum(this DataManager instance, int cardId) => CardLists.Count(cardId);
    public static Dictionary<CardAndSlotAttr, List<int>> GetCardGroupByCardAndSlotAttr(this DataManager instance) => CardLists.ByElement();
    public static List<int> GetHavedCardByCardAndSlotAttr(this DataManager instance, CardAndSlotAttr cardAttrType)
        => CardLists.OwnedOfElement(instance, cardAttrType);
    public static List<int> GetCardIdsByStarNum(this DataManager instance, int starNum) => CardLists.OfStars(starNum);
    public static List<int> GetCardFitCondition(
        this DataManager instance, CardStar star, CardAndSlotAttr attr, bool isFragment, bool isFlashCard)
        => CardLists.Matching(instance, star, attr, isFragment, isFlashCard);
    public static bool IsFlashCard(this DataManager instance, int cardId) => CardLists.IsFlash(cardId);

    public static void AddCardForUpgrade(this DataManager instance, int cardId, int index, int cardPos)
        => CardMaterials.Add(instance, cardId, index, cardPos);
    public static void RemoveCardForUpgrade(this DataManager instance, int cardPos) => CardMaterials.Remove(instance, cardPos);
    public static Card? GetCardForUpgradeByCardPos(this DataManager instance, int cardPos) => CardMaterials.FindInSlot(instance, cardPos);
    public static List<int> GetEmptyCardSlotIndexForUpgrade(this DataManager instance) => CardMaterials.FreeSlots(instance);
    public static List<Card> GetCardLstForUpgrade(this DataManager instance, CardAndSlotAttr type, int LimitStart)
        => CardMaterials.Choices(instance, type, LimitStart);
    public static bool HasExpCard(this DataManager instance) => CardMaterials.HasBooks;
    public static List<Card> GetAllExpCard(this DataManager instance) => CardMaterials.AllBooks();
    public static int GetCardUsedExpForUpLv(this DataManager instance, int star, int level) => CardMaterials.ExperienceUpTo(star, level);
}
