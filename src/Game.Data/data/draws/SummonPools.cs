namespace Game.Data;

/// <summary>A possible result of a summon: an item and its count, from minNum to maxNum (exclusive).</summary>
public sealed class BoxAttr
{
    public int itemId;
    public int minNum;
    public int maxNum;
    /// <summary>Its weight among the lots of its table.</summary>
    public float rate;
}

/// <summary>
/// The result of a summon. Instead of a hero that the player owns already come pieces, and <see cref="Hero"/> still names the hero.
/// </summary>
public sealed record Summoned(int Item, int Count, int Hero = 0);

/// <summary>The chance of one result of a summon: a lot, or without one a card with this number of stars.</summary>
public sealed record SummonChance(int Stars, BoxAttr? Lot, double Share);

/// <summary>
/// The plain and the premium draws of the summoning hall, and the cards that they guarantee. A single random number decides between a card, a
/// hero or the hero's pieces, and a material.
/// </summary>
public sealed class SummonPools : Component
{
    /// <summary>The fixed result of the player's very first draw: pieces of the second hero.</summary>
    public static readonly Summoned First = new((int)ItemIdEnum.斐恩琉瑟碎片, 20);

    private const int GuaranteedStars = 4;
    private const int PiecesOfPlainDraw = 50;

    public float cardRate = 0.33f;
    public float roleRate = 0.66f;
    public float cardRateNomal;
    public float roleRateNomal;
    /// <summary>The number of premium draws for a guaranteed card of four stars, and of plain cards for one of two stars.</summary>
    public int baoDi3 = 10;
    /// <summary>The number of plain cards for a guaranteed card of three stars.</summary>
    public int baoDi4 = 30;
    public BoxAttr[] playerBoxAttrs = [];
    public BoxAttr[] clBoxAttrs = [];
    public BoxAttr[] playerBoxAttrsNomal = [];
    public BoxAttr[] clBoxAttrsNomal = [];

    // Draws since the last guaranteed card of each kind.
    private static int baoDi1StarsTimes { get => Kept(); set => Keep(value); }
    private static int baoDi2StarsTimes { get => Kept(); set => Keep(value); }
    public static int baoDi3StarsTimes { get => Kept(); private set => Keep(value); }

    /// <summary>Premium draws until the next guaranteed card, including the one that brings it.</summary>
    public int UntilGuaranteedCard => baoDi3 - baoDi3StarsTimes % baoDi3;

    /// <summary>A plain draw.</summary>
    public Summoned RefreshNomalReward()
    {
        var draw = Dice.Unit();
        if (draw >= cardRateNomal) return draw < roleRateNomal ? Hero(playerBoxAttrsNomal, _ => PiecesOfPlainDraw) : Take(clBoxAttrsNomal);
        (baoDi1StarsTimes, baoDi2StarsTimes) = (baoDi1StarsTimes + 1, baoDi2StarsTimes + 1);
        var stars = baoDi2StarsTimes >= baoDi4 ? 3 : baoDi1StarsTimes >= baoDi3 ? 2 : 1;
        if (stars > 1) baoDi1StarsTimes = 0;
        if (stars > 2) baoDi2StarsTimes = 0;
        return new Summoned(CardDraws.OfStars(stars, true), 1);
    }

    /// <summary>A premium draw.</summary>
    public Summoned RefreshReward()
    {
        baoDi3StarsTimes++;
        var draw = Dice.Unit();
        if (baoDi3StarsTimes >= baoDi3)
        {
            baoDi3StarsTimes = 0;
            return new Summoned(CardDraws.OfStars(GuaranteedStars, false), 1);
        }
        if (draw < cardRate) return new Summoned(CardDraws.FromBox(), 1);
        return draw < roleRate ? Hero(playerBoxAttrs, PiecesOfHero) : Take(clBoxAttrs);
    }

    /// <summary>How many pieces replace a hero that the player owns already.</summary>
    public static int PiecesOfHero(int stars) => stars switch { 3 => 60, 4 => 140, 5 => 260, _ => 20 };

    /// <summary>What the player gets for a given item: for a hero that is already owned, pieces.</summary>
    public static RewardAttr ConvertIfOwned(int itemId, int count)
    {
        var profile = DataManager.Instance;
        if (!profile.PlayerIds.Contains(itemId) || UDataSupport.Instance.GetItemCount(itemId) == 0) return new RewardAttr(itemId, count);
        return new RewardAttr(profile.GetPlayerPieceId(itemId), PiecesOfHero(UDataManager.GetValueById<UDataItem>(itemId)?.stars ?? 0));
    }

    /// <summary>The overall chances of the draws, with the guaranteed cards included.</summary>
    public IReadOnlyList<SummonChance> ChancesOf(bool isPremium)
    {
        if (isPremium)
        {
            var free = 1 - 1.0 / baoDi3;
            double Share((int Outcome, double Chance) card) => free * cardRate * card.Chance + (card.Outcome == GuaranteedStars ? 1 - free : 0);
            return
            [
                .. Chances.BoxCard.Rows.Select(row => new SummonChance(row.Outcome, null, Share(row))),
                .. ItemChances(playerBoxAttrs, free * (roleRate - cardRate)), .. ItemChances(clBoxAttrs, free * (1 - roleRate)),
            ];
        }
        double best = 1.0 / baoDi4, good = (double)((baoDi4 - 1) / baoDi3) / baoDi4;
        return
        [
            new SummonChance(1, null, cardRateNomal * (1 - good - best)), new SummonChance(2, null, cardRateNomal * good),
            new SummonChance(3, null, cardRateNomal * best),
            .. ItemChances(playerBoxAttrsNomal, roleRateNomal - cardRateNomal), .. ItemChances(clBoxAttrsNomal, 1 - roleRateNomal),
        ];
    }

    private static IEnumerable<SummonChance> ItemChances(BoxAttr[] lots, double share)
    {
        var all = lots.Sum(lot => lot.rate);
        return lots.Select(lot => new SummonChance(0, lot, share * lot.rate / all));
    }

    private static Summoned Take(BoxAttr[] lots)
    {
        var lot = Draws.ByWeight(lots, lot => lot.rate, lots[0]);
        return new Summoned(lot.itemId, Dice.Int(lot.minNum, lot.maxNum));
    }

    private static Summoned Hero(BoxAttr[] lots, Func<int, int> pieces)
    {
        var won = Take(lots);
        if (RosterHero.Find(won.Item) is not { } hero) return won;
        return UDataSupport.Instance.GetItemCount(hero.Id) < 1 ? won with { Hero = hero.Id }
            : new Summoned(hero.Piece, won.Count * pieces(UDataManager.GetValueById<UDataItem>(hero.Id)?.stars ?? 0), hero.Id);
    }
}
