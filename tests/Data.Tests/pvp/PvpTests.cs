namespace Game.Tests;

public sealed class PvpTests
{
    [Fact]
    public void Special_characters_in_a_rivals_name_do_not_damage_the_battle_log()
    {
        using var world = new PlayerWorld();
        var endTime = new DateTime(2026, 3, 1, 8, 30, 15);
        var team = "501_3;504_2;";
        world.Profile.PVPResultData =
        [
            new PVPResultData(true, endTime, Division.青铜, Division.白银, "UI_playerIcon_1", "a,b$c,", 1200, 25),
            new PVPResultData(false, endTime, Division.青铜, Division.青铜, "UI_playerIcon_1", "Luce", 1225, -20),
        ];
        world.Profile.LeitaiResultData = [new PVPResultData(true, endTime, "UI_playerIcon_1", "x,y", 900, 800, -3, team, "506_1,$;")];

        var rankedResults = world.Profile.PVPResultData;
        Assert.Equal([(true, 1200, 25), (false, 1225, -20)],
            rankedResults.Select(battle => (battle.isSuccess, battle.curPvpScore, battle.pvpAddScore)));
        Assert.Equal((endTime, Division.白银), (rankedResults[0].pvpEndTime, rankedResults[0].curPvpEnemyDivision));
        Assert.Equal(13, UPlayerUtils.GetString("leitaiResultData", "").Split('$').Length);
    }

    [Fact]
    public void An_unreadable_battle_record_does_not_affect_the_others()
    {
        using var world = new PlayerWorld();
        var validRecord = new PVPResultData(true, new DateTime(2026, 3, 1), "UI_playerIcon_1", "Reka", 1, 2, 3, "", "");
        UPlayerUtils.Save("leitaiResultData", $"nonsense,{validRecord},1$2");

        Assert.Equal("Reka", Assert.Single(world.Profile.LeitaiResultData).enemyName);
        Assert.Equal(2, world.World.Errors.Count);
        world.World.Errors.Clear();
    }

    [Fact]
    public void A_new_season_lowers_the_division_and_the_score()
    {
        using var world = new PlayerWorld();
        const int score = (int)ItemIdEnum.PVP得分;
        world.Store.AddItemCount(score, 1500 - world.Store.GetItemCount(score));
        world.Profile.PVPSuccessTimes = 4;
        world.Profile.pvpHelper.DivisionPlace = 6;
        world.Profile.ClearPvpScore();

        Assert.Equal(Math.Max(1000, world.Profile.pvpHelper.GetDivisionLimitScore(Division.菜鸟)), world.Store.GetItemCount(score));
        Assert.Equal((0, 0), (world.Profile.PVPSuccessTimes, world.Profile.pvpHelper.DivisionPlace));
    }

    [Fact]
    public void Heroes_life_in_the_final_challenge_is_saved()
    {
        using var world = new PlayerWorld();
        world.Profile.FinalPlayerHpDic[501] = 0.4f;
        world.Profile.FinalPlayerHpDic[506] = 0;
        world.Profile.RivalPlayerList = [507, 509];

        var restarted = new SceneObject("DataManager").Add<DataManager>();

        Assert.Equal(0.4f, restarted.FinalPlayerHpDic[501]);
        Assert.True(restarted.FinalPlayerHpDic.TryGetValue(506, out var life) && life == 0);
        Assert.Equal([507, 509], restarted.RivalPlayerList);
    }
}
