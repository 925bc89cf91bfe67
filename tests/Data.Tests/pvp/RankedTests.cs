namespace Game.Tests;

/// <summary>Scores, divisions and promotion.</summary>
public sealed class RankedTests
{
    private const int Score = (int)ItemIdEnum.PVP得分;

    [Theory]
    [InlineData(1099, Division.菜鸟, "1099/1099", 1)]
    [InlineData(1100, Division.新手, "1100/1299", 1100f / 1299)]
    [InlineData(2500, Division.钻石, "2500/3099", 2500f / 3099)]
    [InlineData(9000, Division.王者, "已满级", 1)]
    public void The_score_determines_the_division_and_its_progress(int score, Division division, string text, float progress)
    {
        using var world = new PlayerWorld();
        var pvp = world.Profile.pvpHelper;
        Assert.Equal((division, Language.Of(text), progress), (pvp.CheckDivision(score), pvp.CheckExpTxt(score), pvp.CheckExp(score)));
    }

    [Fact]
    public void A_winning_streak_earns_more_points_and_is_saved()
    {
        // The middle of every random range.
        using var world = new PlayerWorld(0.5f);
        var pvp = world.Profile.pvpHelper;
        int[] wins = [.. Enumerable.Range(1, 5).Select(streak =>
        {
            pvp.ContinuousSuccessTimes = streak;
            return pvp.CalculateScore(true);
        })];
        Assert.Equal([33, 29, 33, 41, 33], wins);
        Assert.Equal(-5, pvp.CalculateScore(false));

        pvp.ContinuousSuccessTimes = 2;
        pvp.LastContinuousSuccessTimes = 5;
        Assert.Equal(3, pvp.AdjustSuccessTimes);
        pvp.CurFiveMatch = "1_2_1";
        pvp.CurPowerLevel = PowerLevel.同战力;
        pvp.PassFiveMatch();
        Assert.Equal("2_1", pvp.CurFiveMatch);
    }

    /// <summary>
    /// The team power of a player who plays every evening, by day, as measured with tools/ModelPlayer. The player fights six ranked battles a day,
    /// and wins more often the further the power exceeds the division's.
    /// </summary>
    [Fact]
    public void A_regular_player_can_reach_every_division()
    {
        (int Day, int Power)[] powerByDay =
            [(1, 12_600), (5, 19_500), (10, 32_900), (20, 53_700), (30, 76_400), (40, 94_500), (60, 130_200), (120, 170_000)];
        using var world = new PlayerWorld();
        var (pvp, firstDays) = (world.Profile.pvpHelper, new Dictionary<Division, int>());
        Dice.Source = new SystemDice(5);
        for (var day = 1; day <= 120; day++)
        {
            if (day % 30 == 0) world.Profile.ClearPvpScore();
            for (var battle = 0; battle < 6; battle++)
            {
                var ratio = TeamPowerOn(day) / pvp.DivisionPower;
                var winChance = ratio switch { >= 1.2 => 0.75, >= 1 => 0.6, _ => 0.3 };
                var isWon = Dice.Fraction() < winChance;
                pvp.ContinuousSuccessTimes = isWon ? pvp.ContinuousSuccessTimes + 1 : 0;
                var change = pvp.CalculateScore(isWon);
                if (change > 0) world.Store.AddItemCount(Score, change);
                else world.Store.UseItemCount(Score, -change);
                pvp.CurDivision = pvp.CheckDivision(world.Store.GetItemCount(Score));
                firstDays.TryAdd(pvp.CurDivision, day);
            }
        }

        Assert.Equal(Enum.GetValues<Division>(), firstDays.Keys.Order());
        Assert.InRange(firstDays[Division.青铜], 2, 7);
        Assert.InRange(firstDays[Division.黄金], 8, 30);
        Assert.InRange(firstDays[Division.王者], 25, 100);

        double TeamPowerOn(int day)
        {
            var nextIndex = Array.FindIndex(powerByDay, entry => entry.Day >= day);
            if (nextIndex == 0) return powerByDay[0].Power;
            var (from, to) = (powerByDay[nextIndex - 1], powerByDay[nextIndex]);
            return from.Power + (to.Power - from.Power) * (double)(day - from.Day) / (to.Day - from.Day);
        }
    }
}
