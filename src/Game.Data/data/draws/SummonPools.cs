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
    private static int baoDi1StarsTimes { get => ReadNumber(); set => SaveNumber(value); }
    private static int baoDi2StarsTimes { get => ReadNumber(); set => SaveNumber(value); }
    public static int baoDi3StarsTimes { get => ReadNumber(); private set => SaveNumber(value); }

    /// <summary>Premium draws until the next guaranteed card, including the one that brings it.</summary>
    public int DrawsUntilGuaranteedCard => baoDi3 - baoDi3StarsTimes % baoDi3;

    /// <summary>A plain draw.</summary>
    public Summoned RefreshNomalReward()
    {
        var roll = Dice.Fraction();
        if (roll >= cardRateNomal)
        {
            return roll < roleRateNomal ? DrawHero(playerBoxAttrsNomal, _ => PiecesOfPlainDraw) : DrawLot(clBoxAttrsNomal);
        }
        baoDi1StarsTimes++;
        baoDi2StarsTimes++;
        var stars = 1;
        if (baoDi2StarsTimes >= baoDi4) stars = 3;
        else if (baoDi1StarsTimes >= baoDi3) stars = 2;
        if (stars > 1) baoDi1StarsTimes = 0;
        if (stars > 2) baoDi2StarsTimes = 0;
        return new Summoned(CardDraws.DrawWithStars(stars, isSingleDraw: true), 1);
    }

    /// <summary>A premium draw.</summary>
    public Summoned RefreshReward()
    {
        baoDi3StarsTimes++;
        var roll = Dice.Fraction();
        if (baoDi3StarsTimes >= baoDi3)
        {
            baoDi3StarsTimes = 0;
            return new Summoned(CardDraws.DrawWithStars(GuaranteedStars, isSingleDraw: false), 1);
        }
        if (roll < cardRate) return new Summoned(CardDraws.DrawFromBox(), 1);
        return roll < roleRate ? DrawHero(playerBoxAttrs, PiecesOfHero) : DrawLot(clBoxAttrs);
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
            // One in baoDi3 draws brings the guaranteed card. All others are random.
            var randomRate = 1 - 1.0 / baoDi3;
            return
            [
                .. Chances.BoxCard.Rows.Select(row => new SummonChance(row.Outcome, null, ChanceOfCard(row.Outcome, row.Chance))),
                .. ItemChances(playerBoxAttrs, randomRate * (roleRate - cardRate)), .. ItemChances(clBoxAttrs, randomRate * (1 - roleRate)),
            ];

            double ChanceOfCard(int stars, double chance)
            {
                var randomChance = randomRate * cardRate * chance;
                return stars == GuaranteedStars ? randomChance + (1 - randomRate) : randomChance;
            }
        }
        // Of baoDi4 plain cards the last one has three stars. Before it, one in baoDi3 has two.
        var twoStarCards = (baoDi4 - 1) / baoDi3;
        var twoStarRate = (double)twoStarCards / baoDi4;
        var threeStarRate = 1.0 / baoDi4;
        return
        [
            new SummonChance(1, null, cardRateNomal * (1 - twoStarRate - threeStarRate)), new SummonChance(2, null, cardRateNomal * twoStarRate),
            new SummonChance(3, null, cardRateNomal * threeStarRate),
            .. ItemChances(playerBoxAttrsNomal, roleRateNomal - cardRateNomal), .. ItemChances(clBoxAttrsNomal, 1 - roleRateNomal),
        ];
    }

    private static IEnumerable<SummonChance> ItemChances(BoxAttr[] lots, double chance)
    {
        var totalWeight = lots.Sum(lot => lot.rate);
        return lots.Select(lot => new SummonChance(0, lot, chance * lot.rate / totalWeight));
    }

    private static Summoned DrawLot(BoxAttr[] lots)
    {
        var lot = Draws.ByWeight(lots, lot => lot.rate, lots[0]);
        return new Summoned(lot.itemId, Dice.Int(lot.minNum, lot.maxNum));
    }

    private static Summoned DrawHero(BoxAttr[] lots, Func<int, int> countPieces)
    {
        var drawnItem = DrawLot(lots);
        if (RosterHero.Find(drawnItem.Item) is not { } hero) return drawnItem;
        if (UDataSupport.Instance.GetItemCount(hero.Id) < 1) return drawnItem with { Hero = hero.Id };
        var stars = UDataManager.GetValueById<UDataItem>(hero.Id)?.stars ?? 0;
        return new Summoned(hero.Piece, drawnItem.Count * countPieces(stars), hero.Id);
    }
}
