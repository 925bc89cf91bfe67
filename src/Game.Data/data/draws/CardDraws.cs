namespace Game.Data;

/// <summary>
/// What draws of cards bring. Five cards hold at least one of three stars, and every tenth time one of four, unless one came before.
/// </summary>
public static class CardDraws
{
    public const int DrawsToGreatCard = 10;
    private const int GoodCard = 3;
    private const int GreatCard = 4;

    /// <summary>Draws since the last great card was looked for, and whether one has come since.</summary>
    public static int Count { get => UPlayerUtils.GetInt("FivePickTimes", 0); set => UPlayerUtils.Save("FivePickTimes", value); }
    public static bool HadGreatCard { get => Saved.Flag("isGet4XingKa"); set => Saved.SetFlag("isGet4XingKa", value); }

    /// <summary>Five-card draws until a great card comes for sure. Of each ten one has one; it may have come already.</summary>
    public static int UntilGreatCard => (HadGreatCard ? 2 : 1) * DrawsToGreatCard - Count;

    public static int OfStars(int stars, bool isSingle)
        => Draws.ByWeight(CardLists.OfStars(stars), row => isSingle ? row.simpleCardQZ : row.fiveCardQZ, (int)ItemIdEnum.CardStart);

    public static int Single()
    {
        Deeds.HearPlainDraw(DataManager.Instance);
        return OfStars(Chances.SingleCard.Draw(), true);
    }

    public static int FromBox() => OfStars(Chances.BoxCard.Draw(), false);

    public static int[] Five()
    {
        Deeds.HearBigDraw(DataManager.Instance);
        Count++;
        int[] stars = [.. Enumerable.Range(0, 5).Select(_ => Chances.FiveCards.Draw())];
        if (stars.Max() >= GreatCard) HadGreatCard = true;
        if (Count >= DrawsToGreatCard)
        {
            if (!HadGreatCard) stars[^1] = GreatCard;
            (Count, HadGreatCard) = (0, false);
        }
        if (stars.Max() < GoodCard) stars[^1] = GoodCard;
        return Array.ConvertAll(stars, star => OfStars(star, false));
    }
}
