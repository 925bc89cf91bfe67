namespace Game.Data;

/// <summary>
/// Levels up cards: the price of each level, how many levels the experience pays for, and the level-up itself. A card of four or more stars
/// stops at its gate, ten levels for each star, until the player breaks it through.
/// </summary>
public static class CardGrowth
{
    public const int MinGatedStars = 4;

    private const int LevelsPerStar = 10;
    private const int ExperiencePool = (int)ItemIdEnum.卡牌经验;

    private static UDataSupport Store => UDataSupport.Instance;
    private static int PooledExperience => Store.GetItemCount(ExperiencePool);

    /// <summary>The experience stored in the card and in the shared pool, which goes to whichever card is levelled up next.</summary>
    public static int Experience(Card card) => card.cardExp + PooledExperience;

    /// <summary>The experience that a card with this number of stars needs for the step from the previous level to this one.</summary>
    public static int Price(int star, int level)
        => USDKUtils.UPay.GetPayConfigItem((int)ItemIdEnum.一星卡牌升级 + star - 1, level, UDealPayReason.升级, forceMath: false)
            ?.priceInFragments?.Find(static material => material.itemId == ExperiencePool)?.Count ?? 0;

    public static int MaxLevel(int cardId) => UDataManager.GetValueById<UDataItem>(cardId)?.levelLimit ?? 1;

    /// <summary>The highest level that the card can reach before its breakthrough.</summary>
    public static int Gate(Card card)
    {
        if (card.star < MinGatedStars || CardValues.IsBrokenThrough(card.cardId, card.index)) return int.MaxValue;
        return card.star * LevelsPerStar;
    }

    /// <summary>Whether the card needs its breakthrough before it can level up again.</summary>
    public static bool NeedsBreakThrough(Card card) => card.level == Gate(card);

    /// <summary>The experience that a card or a book gives as material.</summary>
    public static int MaterialExperience(Card material)
    {
        if (ItemRange.IsCardBook(material.cardId)) return UDataManager.GetValueById<UDataItem>(material.cardId)!.pileAmount;
        var baseExperience = (int)ConfigData.Instance.cardConfigData[material.cardId][material.level].exp;
        return baseExperience + CardMaterials.ExperienceUpTo(material.star, material.level) + material.cardExp;
    }

    /// <summary>How many levels the experience pays for, up to the card's top level. Levels above the gate are included.</summary>
    public static AffordableLevels CountAffordableLevels(Card card, int experience)
    {
        var gate = Gate(card);
        var maxLevel = MaxLevel(card.cardId);
        var level = card.level;
        var totalPrice = 0;
        while (level < maxLevel)
        {
            var nextPrice = Price(card.star, level + 1);
            // The shared pool only pays for levels up to the gate.
            var usableExperience = level < gate ? experience : experience - PooledExperience;
            if (usableExperience < totalPrice + nextPrice) return new AffordableLevels(level - card.level, totalPrice, nextPrice);
            totalPrice += nextPrice;
            level++;
        }
        return new AffordableLevels(level - card.level, totalPrice, NextPrice: 0);
    }

    /// <summary>The books that are needed for the next level, the largest first; null if all of them together aren't enough.</summary>
    public static List<Card>? BooksForNextLevel(Card card)
    {
        var missingExperience = Price(card.star, card.level + 1) - Experience(card);
        var books = new List<Card>();
        foreach (var book in CardMaterials.AllBooks())
        {
            if (missingExperience <= 0) break;
            books.Add(book);
            missingExperience -= MaterialExperience(book);
        }
        return missingExperience <= 0 ? books : null;
    }

    /// <summary>
    /// Levels up a card with materials, at most to its gate. Returns the number of levels paid for, including those above the gate. Only materials
    /// that were really used up count. The card also takes all experience from the shared pool, and keeps what is left over.
    /// </summary>
    public static int LevelUp(Card card, IReadOnlyList<Card> materials)
    {
        if (card.level >= Math.Min(MaxLevel(card.cardId), Gate(card))) return 0;
        var gainedExperience = 0;
        foreach (var material in materials)
        {
            if (!DataManager.Instance.HasCard(material.cardId, material.index)) continue;
            var materialExperience = MaterialExperience(material);
            if (!Store.UseCard(material.cardId, material.index, material.cardPos)) continue;
            gainedExperience += materialExperience;
            USDKUtils.ULogSender.send307ConsumeLog(
                UPayReason.购买物品, ExperiencePool, 1, material.cardId, Store.GetItemCount(material.cardId), 1, USDKUtils.UCommon.TopChargePageId);
        }
        var experience = Experience(card) + gainedExperience;
        var affordable = CountAffordableLevels(card, experience);
        Store.UseItemCount(ExperiencePool, PooledExperience);
        Store.SetCardExp(card.cardId, card.index, experience - affordable.Price);
        if (affordable.Levels > 0) Store.UpgradeCardLevel(card.cardId, card.index, Math.Min(card.level + affordable.Levels, Gate(card)));
        if (gainedExperience > 0 || affordable.Levels > 0) DataManager.Instance.CountMission(MissionEveryDay.卡牌升级);
        return affordable.Levels;
    }
}

/// <summary>
/// The number of levels that are paid for, their total price, and the price of the level after them, which is 0 at the top level.
/// </summary>
public readonly record struct AffordableLevels(int Levels, int Price, int NextPrice);
