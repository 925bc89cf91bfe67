using Engine.Tests;
using ModelPlayer;

namespace Game.Tests;

public sealed class GrowthTests
{
    private const int Days = 13;
    private const double Tolerance = 0.12;

    // With only a few players, a single lucky draw would exceed the tolerance.
    private static readonly Lazy<SimulatedPlayer[]> RegularPlayers = new(static () =>
    {
        var players = Enumerable.Range(1, 9).Select(static seed => new SimulatedPlayer(seed).Play(Days)).ToArray();
        World.Reset();
        return players;
    });

    [Fact]
    public void The_tables_match_the_output_of_the_table_maker()
    {
        var root = TableMaker.Texts.RepositoryRoot();
        var outdatedFiles = TableMaker.Content.Files(root).Where(file => File.ReadAllText(Path.Combine(root, "content", file.Path)) != file.Text)
            .Select(file => file.Path);
        Assert.Equal([], outdatedFiles);
    }

    /// <summary>Growth was tuned with these numbers; a table with other results has a different curve.</summary>
    [Fact]
    public void The_tables_contain_manually_calculated_values()
    {
        using var world = new TestWorld(Folders.FindContent());
        var tables = ConfigData.Instance;
        var hero = tables.roleConfigData[503][3][30];
        Assert.Equal((692, 834, 212), (hero.life, hero.intel, hero.arm));
        Assert.Equal((435400, 1865), (tables.enemyConfigdata[13][30].life, tables.enemyConfigdata[13][30].str));
        Assert.Equal(925, tables.deviceConfigData[729].mainAttrValue);
        Assert.Equal(594, tables.runeConfigData[361][4].str);
        Assert.Equal(511, tables.hallowConfigData[33][5].life);
        Assert.Equal(805, tables.geneUpConfigData[2][1].attAddValue);
    }

    /// <summary>Half an hour of battles: a new player must not have to repeat the first level many times.</summary>
    [Fact]
    public void A_new_player_progresses_far_enough_on_the_first_evening()
    {
        var player = new SimulatedPlayer(1).Play(1);
        World.Reset();
        Assert.InRange(player.BattlesUntilFirstWins[^1], 8, 25);
    }

    [Fact]
    public void The_first_two_hours_bring_something_new_every_few_minutes()
    {
        var newsMinutes = new SimulatedPlayer(1).PlayFirstEvening(120);
        World.Reset();
        Assert.All(newsMinutes.Skip(1).Zip(newsMinutes), pair => Assert.InRange(pair.First - pair.Second, 0, 7));
    }

    [Fact]
    public void Every_hero_can_be_unlocked_within_three_months()
    {
        var player = new SimulatedPlayer(1).Play(90);
        World.Reset();
        Assert.Equal([], RosterHero.All.Select(hero => hero.Id).Except(player.RecruitmentDays.Keys));
    }

    /// <summary>Two weeks of playing, with the real item store, prices and hero power.</summary>
    [Fact]
    public void A_regular_player_progresses_as_planned()
    {
        foreach (var (day, power) in SimulatedPlayer.PlannedPower.Where(static plan => plan.Key <= Days))
        {
            var averagePower = RegularPlayers.Value.Average(player => player.DayReports[day - 1].Power);
            Assert.True(Math.Abs(averagePower / power - 1) < Tolerance, $"day {day}: {averagePower:0} instead of {power}");
        }
    }

    [Theory]
    [InlineData("gold", 1_200_000), InlineData("diamonds", 4290), InlineData("experience", 191_000), InlineData("hero pieces", 1620),
        InlineData("books", 615), InlineData("cards", 336), InlineData("card pieces", 402), InlineData("card experience", 7540),
        InlineData("devices", 78), InlineData("iron", 8180), InlineData("crystals", 723), InlineData("gems", 569), InlineData("factors", 1760),
        InlineData("shards", 148), InlineData("medals", 1900)]
    [InlineData("gold", 122_000, 1), InlineData("diamonds", 724, 1), InlineData("experience", 13_200, 1), InlineData("hero pieces", 320, 1),
        InlineData("books", 100, 1)]
    public void A_regular_player_receives_the_usual_amount(string category, int expectedCount, int days = Days)
    {
        var averageCount = RegularPlayers.Value.Average(player => player.DayReports[days - 1].Income.GetValueOrDefault(category));
        Assert.True(Math.Abs(averageCount / expectedCount - 1) < 0.1, $"{averageCount:0} instead of {expectedCount}");
    }
}
