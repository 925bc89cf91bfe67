namespace Game.Data;

/// <summary>
/// How a card rises: what its levels cost, how far experience reaches, and the step itself. From four stars on it waits at ten levels for
/// each star until it is broken through.
/// </summary>
public static class CardGrowth
{
    public const int GatedStars = 4;

    private const int LevelsAStar = 10;
    private const int Pool = (int)ItemIdEnum.卡牌经验;

    private static UDataSupport Store => UDataSupport.Instance;
    private static int Waiting => Store.GetItemCount(Pool);

    /// <summary>What a card has stored, and what was won for whichever card rises next.</summary>
    public static int Experience(Card card) => card.cardExp + Waiting;

    /// <summary>The experience that leads a card of so many stars from the level before to this one.</summary>
    public static int Price(int star, int level)
        => USDKUtils.UPay.GetPayConfigItem((int)ItemIdEnum.一星卡牌升级 + star - 1, level, UDealPayReason.升级, false)
            ?.priceInFragments?.Find(static part => part.itemId == Pool)?.Count ?? 0;

    public static int TopLevel(int cardId) => UDataManager.GetValueById<UDataItem>(cardId)?.levelLimit ?? 1;

    /// <summary>The highest level before it has to be broken through.</summary>
    public static int Gate(Card card)
        => card.star < GatedStars || CardValues.IsBrokenThrough(card.cardId, card.index) ? int.MaxValue : card.star * LevelsAStar;

    /// <summary>Whether it waits to be broken through.</summary>
    public static bool IsAtGate(Card card) => card.level == Gate(card);

    /// <summary>The experience that a card or a book gives when it is fed.</summary>
    public static int Worth(Card food)
    {
        if (ItemRange.IsCardBook(food.cardId)) return UDataManager.GetValueById<UDataItem>(food.cardId)!.pileAmount;
        return (int)ConfigData.Instance.cardConfigData[food.cardId][food.level].exp + CardFood.ExperienceUpTo(food.star, food.level) + food.cardExp;
    }

    /// <summary>How many levels so much experience pays for, up to the card's last one. Those behind a gate count and cost too.</summary>
    public static CardReach Reach(Card card, int experience)
    {
        var (gate, top) = (Gate(card), TopLevel(card.cardId));
        var (level, price) = (card.level, 0);
        while (level < top)
        {
            var next = Price(card.star, level + 1);
            // What waits for any card pays only up to the gate.
            var usable = level < gate ? experience : experience - Waiting;
            if (usable < price + next) return new CardReach(level - card.level, price, next);
            price += next;
            level++;
        }
        return new CardReach(level - card.level, price, 0);
    }

    /// <summary>The books that bring the next level, the big ones first; null when all of them don't.</summary>
    public static List<Card>? BooksForNextLevel(Card card)
    {
        var missing = Price(card.star, card.level + 1) - Experience(card);
        var taken = new List<Card>();
        foreach (var book in CardFood.AllBooks())
        {
            if (missing <= 0) break;
            taken.Add(book);
            missing -= Worth(book);
        }
        return missing <= 0 ? taken : null;
    }

    /// <summary>
    /// Feeds a card in one go and returns the levels that it paid for. Only what was really eaten counts; with the experience that waits in
    /// the pool, what is left stays with the card.
    /// </summary>
    public static int Feed(Card card, IReadOnlyList<Card> food)
    {
        if (card.level >= Math.Min(TopLevel(card.cardId), Gate(card))) return 0;
        var eaten = 0;
        foreach (var piece in food)
        {
            if (!DataManager.Instance.HasCard(piece.cardId, piece.index)) continue;
            var worth = Worth(piece);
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

/// <summary>Levels that are paid for, what they cost together, and what the one after them would cost; 0 after the last.</summary>
public readonly record struct CardReach(int Levels, int Price, int Next);
