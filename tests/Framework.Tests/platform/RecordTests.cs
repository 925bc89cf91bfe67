namespace Game.Tests;

/// <summary>Log records, the screens they refer to, and the best scores.</summary>
public sealed class RecordTests
{
    [Fact]
    public void Logged_spending_names_its_purpose_and_screen()
    {
        using var world = new PublisherWorld();
        var service = new RecordingClass(JavaClass.LogApi);
        UTervolk.Instance!.logSender!.Initialize();
        var shop = OpenScreen(12);
        world.Items.Counts[2] = 500;
        PublisherWorld.Buy(30, 1, callback: null, pageId: 0);

        Assert.Equal(
            ["initLogT(2)", "setConsumeHeroId(1_30)", "setConsumeCardNum(2)", "setConsumeItemId(30)", "setConsumeDistance(-9999)",
             "setConsumeDiamondNum(500)", "setConsumePath(12)", "setConsumeMaxLevel(0)", "sendLogT(2, OnSendLogResult)"], service.Calls);
        shop.Hide();
    }

    [Fact]
    public void The_logged_screen_is_the_latest_one_still_open()
    {
        using var world = new PublisherWorld();
        Assert.Equal(-1, USDKUtils.UCommon.TopChargePageId);
        SceneObject[] pages = [OpenScreen(5), OpenScreen(9), OpenScreen(5)];
        int[] topPageIds = [.. pages.Select(page =>
        {
            page.Hide();
            return USDKUtils.UCommon.TopChargePageId;
        })];
        Assert.Equal([5, 5, 0], topPageIds);
        OpenScreen(0);
        Assert.Contains("界面ID设置为非正数", world.World.TakeError());
    }

    [Fact]
    public void Records_of_a_desktop_stay_with_the_player()
    {
        var data = Directory.CreateTempSubdirectory("player").FullName;
        using (new PublisherWorld(data)) USDKUtils.ULogSender.SendPageLog(true, "main", "shop", "");
        Assert.Equal(
            """{"kind":8,"setPageType":1,"setPageFrom":"main","setPageTo":"shop","setPageRemark":"","time":"03/14/2026 12:00:00"}""",
            File.ReadAllText(Path.Combine(data, "services", "log.jsonl")).Trim());
        Directory.Delete(data, true);
    }

    [Fact]
    public void Daily_best_results_are_reset_and_the_others_stay()
    {
        using var world = new PublisherWorld();
        USDKUtils.URankManager.HandlePlayerScoreOnGameOver(1200);
        Assert.False(URank.SaveScore(1200));
        Assert.True(USDKUtils.URankManager.SaveDistance(250));

        world.World.Clock.Advance(24 * 3600);
        URank.Initialize();
        Assert.Equal((0, 0, 1200f, 250f), (URank.highestScore, URank.highestDistance, URank.MaxScore, URank.MaxDistance));

        UPlayerUtils.Save("highestScore", "我");
        URank.Initialize();
        Assert.Equal(0, URank.highestScore);

        URankData? ranking = null;
        USDKUtils.URankManager.GetGameRank(data => ranking = data);
        world.World.Run();
        Assert.Equal(("1", "1200", 1, "我"), (ranking!.userCount, ranking.mSelf!.score, ranking.mSelf.rank, ranking.mSelf.nickName));
        Assert.Equal("1200", Assert.Single(ranking.rankUsers!).score);
    }

    [Fact]
    public void A_board_shows_the_rows_before_a_broken_one()
    {
        using var world = new PublisherWorld();
        URankData? ranking = null;
        USDKUtils.URankManager.GetGameRank(data => ranking = data);
        URank.OnGotRankData("""
            {"status":"1","data":{"time":"3661","images":"","myrank":null,"rank":[
            {"uid":"a","nickname":"A","score":9,"rank":1},{"uid":"b","nickname":"B","score":8,"rank":"x"}]}}
            """);
        Assert.Contains("allRankJson error.", world.World.TakeError());
        Assert.Equal(("0天1时1分", "100000+", "--"), (ranking!.overTime, ranking.userCount, ranking.mSelf!.nickName));
        Assert.Equal("A", Assert.Single(ranking.rankUsers!).nickName);
    }

    [Theory]
    [InlineData("""{"status":1,"data":[1,0,1]}""", true, false, true, false)]
    [InlineData("""{"status":1,"data":[]}""", false, false, false, false)]
    [InlineData("not at all", false, false, false, false)]
    public void The_publisher_selects_the_logged_records(string answer, params bool[] expected)
    {
        using var world = new PublisherWorld();
        UTervolk.Instance!.onGotInitLog(answer);
        Assert.Equal(expected, new[] { 1, 2, 3, 5 }.Select(UTervolk.Instance.logSender!.IsLogOn));
    }

    private static SceneObject OpenScreen(int pageId)
    {
        var screen = new SceneObject($"screen {pageId}");
        screen.Hide();
        screen.Add<ULogPage>().pageId = pageId;
        screen.Show();
        return screen;
    }
}
