using Fights;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Game.Tests;

/// <summary>Whole levels, played by a simulated average player with the recommended power.</summary>
public sealed class LevelFightTests
{
    private const int Seed = 3;

    private static readonly Dictionary<string, FightRecord> playedFights = [];

    private static IEnumerable<string> Story
        => Enumerable.Range(0, 25).Select(static i => $"F{i}").Concat(Enumerable.Range(0, 20).Select(static i => $"R{i}"));

    public static TheoryData<string> Levels =>
    [
        .. Story,
        // One level of each other mode.
        "B0", "E10", "Z0", "L0", "T0", "X0", "G0", "C0",
    ];

    [Theory, MemberData(nameof(Levels))]
    public void No_level_gets_stuck(string level)
    {
        var fight = Play(level);
        Assert.True(fight.Result != FightResult.Stuck, $"seed {fight.Seed}: {fight.FinalState}");
        Assert.Empty(fight.Errors);
    }

    [Fact]
    public void The_stories_take_the_usual_time_and_cost_the_usual_life()
    {
        var fights = Story.Select(Play).ToArray();
        Assert.InRange(fights.Count(static fight => fight.Result != FightResult.Won), 0, 4);
        // The sum of all levels.
        Assert.InRange(fights.Sum(static fight => fight.Minutes), 130, 156);
        // The hero's lowest share of health, which is very different from level to level.
        Assert.InRange(fights.Average(static fight => fight.LowestLife), 0.53f, 0.69f);
    }

    [Fact]
    public void Equal_seeds_give_identical_battles()
    {
        var (first, second) = (LevelRun.Play("F5", Seed), LevelRun.Play("F5", Seed));
        Assert.Equal((first.Result, first.Minutes, first.LowestLife, first.Events.Count),
            (second.Result, second.Minutes, second.LowestLife, second.Events.Count));
        Assert.Equal(first.Events, second.Events);
    }

    /// <summary>
    /// Plays each level once, with its own seed: the seed also decides how lucky the player was while he grew, and with the same luck in all
    /// levels, the sums would vary much more.
    /// </summary>
    private static FightRecord Play(string level)
        => playedFights.TryGetValue(level, out var fight) ? fight : playedFights[level] = LevelRun.Play(level, int.Parse(level[1..]) + 1);
}
