namespace Game.Tests;

/// <summary>The displayed chances match the actual results.</summary>
public sealed class DrawTests
{
    private const int Million = 1_000_000;

    [Fact]
    public void The_results_of_a_million_draws_match_the_displayed_chances()
    {
        using var world = new PlayerWorld();
        Dice.Source = new SystemDice(20260314);
        Chances[] tables = [Chances.SingleCard, Chances.FiveCards, Chances.BoxCard, Chances.PlainRuneBox, Chances.GoodRuneBox];
        foreach (var table in tables)
        {
            var drawCounts = Enumerable.Range(0, Million).Select(_ => table.Draw()).CountBy(outcome => outcome).ToDictionary();
            CompareChances(table, outcome => drawCounts.GetValueOrDefault(outcome) / (double)Million);
        }

        const int fiveCardDraws = Million / 25;
        var starCounts = Enumerable.Range(0, fiveCardDraws).SelectMany(_ => world.Profile.GetFivePickCard()).CountBy(Stars).ToDictionary();
        CompareChances(Chances.FiveCardsWithGuarantee, stars => starCounts.GetValueOrDefault(stars) / (5.0 * fiveCardDraws));

        static void CompareChances(Chances table, Func<int, double> frequencyOf)
            => Assert.All(table.Rows, row => Assert.InRange(frequencyOf(row.Outcome), row.Chance * 0.85 - 0.0006, row.Chance * 1.15 + 0.0006));
    }

    [Fact]
    public void Five_card_draws_guarantee_good_cards()
    {
        // The lowest roll every time: two stars.
        using var world = new PlayerWorld(0);
        for (var draw = 1; draw <= 20; draw++)
        {
            var stars = Array.ConvertAll(world.Profile.GetFivePickCard(), Stars);
            Assert.Equal([2, 2, 2, 2, draw % 10 == 0 ? 4 : 3], stars);
        }

        // A great card that was drawn by chance replaces the guaranteed one.
        for (var draw = 1; draw <= 9; draw++) world.Profile.GetFivePickCard();
        DataManagerExternal.isGet4XingKa = true;
        Assert.Equal(3, Stars(world.Profile.GetFivePickCard()[4]));
        Assert.Equal((0, false), (DataManagerExternal.FivePickTimes, DataManagerExternal.isGet4XingKa));
    }

    [Fact]
    public void The_highest_random_number_draws_the_rarest_item()
    {
        using var world = new PlayerWorld(1);
        Assert.Equal(world.Profile.GetCardIdsByStarNum(5)[^1], world.Profile.GetSimplePickCard());
        Assert.Equal(385, world.Profile.GetPickBoxRuneId((int)ItemIdEnum.高级符文宝箱));
        Assert.Equal(84, world.Profile.GetPickBoxRuneId(84));
    }

    private static int Stars(int card) => ConfigData.Instance.cardConfigData[card][1].stars;
}
