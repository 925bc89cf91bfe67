using Engine.Tests;

namespace Game.Tests;

public sealed class GrowthTests
{
    [Fact]
    public void The_tables_match_the_output_of_the_table_maker()
    {
        var root = TableMaker.Texts.RepositoryRoot();
        var stale = TableMaker.Content.Files(root).Where(file => File.ReadAllText(Path.Combine(root, "content", file.Path)) != file.Text)
            .Select(file => file.Path);
        Assert.Equal([], stale);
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
        var player = new ModelPlayer.Player(1).Play(1);
        World.Reset();
        Assert.InRange(player.FirstWins[^1], 8, 25);
    }

    [Fact]
    public void The_first_two_hours_bring_something_new_every_few_minutes()
    {
        var news = new ModelPlayer.Player(1).PlayFirstEvening(120);
        World.Reset();
        Assert.All(news.Skip(1).Zip(news), pair => Assert.InRange(pair.First - pair.Second, 0, 7));
    }

    [Fact]
    public void Every_hero_can_be_unlocked_within_three_months()
    {
        var player = new ModelPlayer.Player(1).Play(90);
        World.Reset();
        Assert.Equal([], RosterHero.All.Select(hero => hero.Id).Except(player.RecruitedOn.Keys));
    }

    /// <summary>Simulates two weeks of playing, with the real item store, prices and hero power.</summary>
    [Fact]
    public void A_regular_player_progresses_as_planned()
    {
        const int days = 13;
        // With only a few players, a single lucky draw would exceed the tolerance.
        var players = Enumerable.Range(1, 9).Select(seed => new ModelPlayer.Player(seed).Play(days)).ToList();
        World.Reset();
        foreach (var (day, power) in ModelPlayer.Player.Plan.Where(plan => plan.Key <= days))
        {
            var reached = players.Average(player => player.DayReports[day - 1].Power);
            Assert.True(Math.Abs(reached / power - 1) < 0.12, $"day {day}: {reached:0} instead of {power}");
        }
    }
}
