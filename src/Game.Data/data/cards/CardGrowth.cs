namespace Game.Data;

/// <summary>
/// Levels up cards: the price of each level, how many levels the experience pays for, and the level-up itself. A card of four or more stars
/// stops at its gate, ten levels for each star, until the player breaks it through.
/// </summary>
public static class CardGrowth
{
    public const int MinGatedStars = 4;

    private const int LevelsPerStar = 10;
    private const int Pool = (int)ItemIdEnum.卡牌经验;

    private static UDataSupport Store => UDataSupport.Instance;
    private static int Waiting => Store.GetItemCount(Pool);

    /// <summary>The experience stored in the card and in the shared pool, which goes to whichever card is levelled up next.</summary>
    public static int Experience(Card card) => card.cardExp + Waiting;

    /// <summary>The experience that a card with this number of stars needs for the step from the previous level to this one.</summary>
    public static int Price(int star, int level)
        => USDKUtils.UPay.GetPayConfigItem((int)ItemIdEnum.一星卡牌升级 + star - 1, level, UDealPayReason.升级, false)
            ?.priceInFragments?.Find(static part => part.itemId == Pool)?.Count ?? 0;

    public static int TopLevel(int cardId) => UDataManager.GetValueById<UDataItem>(cardId)?.levelLimit ?? 1;

    /// <summary>The highest level that the card can reach before its breakthrough.</summary>
    public static int Gate(Card card)
        => card.star < MinGatedStars || CardValues.IsBrokenThrough(card.cardId, card.index) ? int.MaxValue : card.star * LevelsPerStar;

    /// <summary>Whether the card needs its breakthrough before it can level up again.</summary>
    public static bool IsAtGate(Card card) => card.level == Gate(card);

    /// <summary>The experience that a card or a book gives as material.</summary>
    public static int MaterialExperience(Card food)
    {
        if (ItemRange.IsCardBook(food.cardId)) return UDataManager.GetValueById<UDataItem>(food.cardId)!.pileAmount;
        return (int)ConfigData.Instance.cardConfigData[food.cardId][food.level].exp + CardMaterials.ExperienceUpTo(food.star, food.level) + food.cardExp;
    }

    /// <summary>How many levels the experience pays for, up to the card's top level. Levels above the gate are included.</summary>
    public static AffordableLevels Reach(Card card, int experience)
    {
        var (gate, top) = (Gate(card), TopLevel(card.cardId));
        var (level, price) = (card.level, 0);
        while (level < top)
        {
            var next = Price(card.star, level + 1);
            // The shared pool only pays for levels up to the gate.
            var usable = level < gate ? experience : experience - Waiting;
            if (usable < price + next) return new AffordableLevels(level - card.level, price, next);
            price += next;
            level++;
        }
        return new AffordableLevels(level - card.level, price, 0);
    }

    /// <summary>The books that are needed for the next level, the largest first; null if all of them together aren't enough.</summary>
    public static List<Card>? BooksForNextLevel(Card card)
    {
        var missing = Price(card.star, card.level + 1) - Experience(card);
        var taken = new List<Card>();
        foreach (var book in CardMaterials.AllBooks())
        {
            if (missing <= 0) break;
            taken.Add(book);
            missing -= MaterialExperience(book);
        }
        return missing <= 0 ? taken : null;
    }

    /// <summary>
    /// Levels up a card with materials and returns the number of levels gained. Only materials that were really used up count. The card also
    /// takes all experience from the shared pool, and keeps what is left over.
    /// </summary>
    public static int LevelUp(Card card, IReadOnlyList<Card> food)
    {
        if (card.level >= Math.Min(TopLevel(card.cardId), Gate(card))) return 0;
        var eaten = 0;
        foreach (var piece in food)
        {
            if (!DataManager.Instance.HasCard(piece.cardId, piece.index)) continue;
            var worth = MaterialExperience(piece);
            if (!Store.UseCard(piece.cardId, piece.index, piece.cardPos)) continue;
            eaten += worth;
            USDKUtils.ULogSender.send307ConsumeLog(
                UPayReason.购买物品, Pool, 1, piece.cardId, Store.GetItemCount(piece.cardId), 1, USDKUtils.UCommon.TopChargePageId);
        }
        var experience = Experience(card) + eaten;
        var reach = Reach(card, experience);
        Store.UseItemCount(Pool, Waiting);
        Store.SetCardExp(card.cardId, card.index, experience - reach.Price);
        if (reach.Levels > 0) Store.UpgradeCardLevel(card.cardId, card.index, Math.Min(card.level + reach.Levels, Gate(card)));
        if (eaten > 0 || reach.Levels > 0) DataManager.Instance.CountMission(MissionEveryDay.卡牌升级);
        return reach.Levels;
    }
}

/// <summary>
/// The number of levels that are paid for, their total price, and the price of the level after them, which is 0 at the top level.
/// </summary>
public readonly record struct AffordableLevels(int Levels, int Price, int Next);
