namespace Game.Tests;

/// <summary>The summoning hall matches its displayed chances.</summary>
public sealed class SummonTests
{
    private const int Million = 1_000_000;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_results_of_a_million_summons_match_the_displayed_chances(bool isPremium)
    {
        using var world = new PlayerWorld();
        Dice.Source = new SystemDice(20261224);
        var pools = LoadPools();

        var drawCounts = Enumerable.Range(0, Million).Select(_ => isPremium ? pools.RefreshReward() : pools.RefreshNomalReward())
            .CountBy(reward => ItemRange.IsCard(reward.Item) ? (Stars(reward.Item), 0) : (0, reward.Item)).ToDictionary();

        var displayedChances = pools.ChancesOf(isPremium);
        Assert.Equal(1, displayedChances.Sum(chance => chance.Share), 5);
        Assert.All(displayedChances, chance =>
        {
            var expected = chance.Share * Million;
            Assert.Equal(expected, drawCounts.GetValueOrDefault((chance.Stars, chance.Lot?.itemId ?? 0)), 5 * Math.Sqrt(expected) + 1);
        });
    }

    [Theory]
    [InlineData(9, 20, 2, 0, 21)]
    [InlineData(9, 29, 3, 0, 0)]
    [InlineData(3, 4, 1, 4, 5)]
    public void Plain_summons_guarantee_better_cards_after_a_number_of_draws(int drawsSinceGood, int drawsSinceBest, int stars,
        int goodAfter, int bestAfter)
    {
        using var world = new PlayerWorld(0);
        UPlayerUtils.Save("baoDi1StarsTimes", drawsSinceGood);
        UPlayerUtils.Save("baoDi2StarsTimes", drawsSinceBest);

        Assert.Equal(stars, Stars(LoadPools().RefreshNomalReward().Item));
        Assert.Equal((goodAfter, bestAfter), (UPlayerUtils.GetInt("baoDi1StarsTimes", -1), UPlayerUtils.GetInt("baoDi2StarsTimes", -1)));
    }

    /// <summary>The highest random number selects a material, and must select the last one.</summary>
    [Fact]
    public void Every_tenth_premium_draw_is_a_great_card_and_none_is_empty()
    {
        using var world = new PlayerWorld(1);
        var pools = LoadPools();
        for (var draw = 1; draw <= 20; draw++)
        {
            Assert.Equal(10 - (draw - 1) % 10, pools.DrawsUntilGuaranteedCard);
            var reward = pools.RefreshReward();
            if (draw % 10 == 0) Assert.Equal(4, Stars(reward.Item));
            else Assert.Equal((pools.clBoxAttrs[^1].itemId, pools.clBoxAttrs[^1].maxNum - 1), (reward.Item, reward.Count));
        }
    }

    private static SummonPools LoadPools() => Content.Template("Objects/Summons")!.Copy().Get<SummonPools>()!;

    private static int Stars(int card) => ConfigData.Instance.cardConfigData[card][1].stars;
}
