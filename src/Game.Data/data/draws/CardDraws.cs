namespace Game.Data;

/// <summary>
/// Draws cards. Five cards hold at least one of three stars, and every tenth time one of four, unless one came in the draws since the last
/// tenth.
/// </summary>
public static class CardDraws
{
    public const int DrawsToGreatCard = 10;
    private const int GoodCardStars = 3;
    private const int GreatCardStars = 4;

    /// <summary>
    /// Five-card draws since the last guarantee was due. <see cref="HadGreatCard"/> tells whether a four-star card has come in them.
    /// </summary>
    public static int Count { get => UPlayerUtils.GetInt("FivePickTimes", 0); set => UPlayerUtils.Save("FivePickTimes", value); }
    public static bool HadGreatCard { get => Saved.Flag("isGet4XingKa"); set => Saved.SetFlag("isGet4XingKa", value); }

    /// <summary>
    /// Five-card draws until the next guaranteed four-star card. If these ten draws already had one, it is due at the end of the next ten.
    /// </summary>
    public static int DrawsUntilGreatCard => (HadGreatCard ? 2 : 1) * DrawsToGreatCard - Count;

    public static int DrawWithStars(int stars, bool isSingleDraw)
        => Draws.ByWeight(CardLists.OfStars(stars), row => isSingleDraw ? row.simpleCardQZ : row.fiveCardQZ, (int)ItemIdEnum.CardStart);

    public static int DrawSingle()
    {
        ActionCounter.CountPlainDraw(DataManager.Instance);
        return DrawWithStars(Chances.SingleCard.Draw(), isSingleDraw: true);
    }

    public static int DrawFromBox() => DrawWithStars(Chances.BoxCard.Draw(), isSingleDraw: false);

    public static int[] DrawFive()
    {
        ActionCounter.CountMultiDraw(DataManager.Instance);
        Count++;
        int[] stars = [.. Enumerable.Range(0, 5).Select(_ => Chances.FiveCards.Draw())];
        if (stars.Max() >= GreatCardStars) HadGreatCard = true;
        if (Count >= DrawsToGreatCard)
        {
            if (!HadGreatCard) stars[^1] = GreatCardStars;
            Count = 0;
            HadGreatCard = false;
        }
        if (stars.Max() < GoodCardStars) stars[^1] = GoodCardStars;
        return Array.ConvertAll(stars, star => DrawWithStars(star, isSingleDraw: false));
    }
}
