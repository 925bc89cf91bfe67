using Fights;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Game.Tests;

/// <summary>Whole levels, played by a simulated average player with the recommended power.</summary>
public sealed class LevelFightTests
{
    private const int Seed = 3;

    public static TheoryData<string> Levels =>
    [
        .. Enumerable.Range(0, 25).Select(place => $"F{place}"), .. Enumerable.Range(0, 20).Select(place => $"R{place}"),
        // One level of each other mode.
        "B0", "E10", "Z0", "L0", "T0", "X0", "G0", "C0",
    ];

    [Theory, MemberData(nameof(Levels))]
    public void No_level_gets_stuck(string level)
    {
        var fight = Fights.Battle.Run(level, Seed);
        Assert.True(fight.Result != FightResult.Stuck, fight.Stand);
        Assert.Empty(fight.Errors);
    }

    [Fact]
    public void Equal_seeds_give_identical_battles()
    {
        var (first, second) = (Fights.Battle.Run("F5", Seed), Fights.Battle.Run("F5", Seed));
        Assert.Equal((first.Result, first.Minutes, first.LowestLife, first.Course.Count),
            (second.Result, second.Minutes, second.LowestLife, second.Course.Count));
        Assert.Equal(first.Course, second.Course);
    }
}
