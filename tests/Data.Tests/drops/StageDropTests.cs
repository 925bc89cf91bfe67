namespace Game.Tests;

public sealed class StageDropTests
{
    private static readonly StageProduce_Data DropRow = new()
    {
        firstProduceConfig = "0,1,20",
        produceConfig = "0,2,100;0,551,1,500",
        firstDiffConfig = "0,1,40",
        diffProduceConfig = "0,2,300",
    };

    [Theory]
    [InlineData(-1, GameDiffculty.easy, 1, 20)]
    [InlineData(0, GameDiffculty.easy, 2, 100)]
    // Completing a level on normal doesn't count as completing it on hard.
    [InlineData(0, GameDiffculty.hard, 1, 40)]
    public void The_first_victory_in_a_level_has_its_own_drops(int passedLevel, GameDiffculty difficulty, int item, int count)
    {
        using var world = new PlayerWorld(0.9f);
        SelectFirstLevel(world, passedLevel, difficulty);
        var drops = new StageProduceItem(DropRow).GetDropResult(true);
        Assert.Equal((item, count), (drops[0].itemId, drops[0].count));
        Assert.Single(drops);
    }

    [Fact]
    public void A_drop_stays_until_the_next_battle()
    {
        using var world = new PlayerWorld(0, 0.9f);
        SelectFirstLevel(world, 0, GameDiffculty.easy);
        var level = new StageProduceItem(DropRow);
        Assert.Same(level.GetDropResult(false), level.GetDropResult(false));
        Assert.NotSame(level.GetDropResult(false), level.GetDropResult(true));
    }

    [Theory]
    [InlineData("20260301;20260314", null, 200)]
    [InlineData("20260301;20260313", null, 100)]
    [InlineData(null, "20260314;20260320", 200)]
    public void Events_double_the_gold_of_repeated_levels(string? anniversary, string? newYear, int gold)
    {
        using var world = new PlayerWorld(0.9f);
        var events = world.Add<ServerDataControl>();
        events.anniversaryTime = anniversary;
        events.newyearActivityTime = newYear;
        SelectFirstLevel(world, 0, GameDiffculty.easy);
        Assert.Equal(gold, new StageProduceItem(DropRow).GetDropResult(true)[0].count);

        SelectFirstLevel(world, -1, GameDiffculty.easy);
        Assert.Equal(20, new StageProduceItem(DropRow).GetDropResult(true)[0].count);
    }

    [Theory]
    [InlineData(0, 50)]
    [InlineData(0.26f, 10)]
    [InlineData(1, 10)]
    public void Drop_libraries_are_drawn_by_weight(float dice, int count)
    {
        using var world = new TestWorld(dice: dice);
        var library = new DropLibraryItem(new DropLibraryData { dropDataList = "2,50,1;1,10,3" });
        Assert.Equal(count, library.GetRandomItem()?.count);
        Assert.Equal(count, library.GetRandomItem()?.count);
    }

    [Fact]
    public void Guaranteed_drops_are_shown_separately_from_possible_ones()
    {
        using var world = new PlayerWorld();
        var level = new StageProduceItem(DropRow);
        Assert.Equal([2], level.DropItemList.Select(item => item.id));
        Assert.Equal([551], level.RateDropList.Select(item => item.id));
    }

    private static void SelectFirstLevel(PlayerWorld world, int passedLevel, GameDiffculty difficulty)
    {
        world.Profile.gameMode = GameMode.剧情;
        world.Profile.gameDiffculty = difficulty;
        world.Profile.selectChapterI = 0;
        world.Profile.savePassChapterI = passedLevel;
    }
}
