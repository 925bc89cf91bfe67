namespace Game.Tests;

/// <summary>Data from a server: parameters, items, answers.</summary>
public sealed class ServerTests
{
    [Fact]
    public void Later_replies_add_to_the_remote_parameters()
    {
        using var world = new PublisherWorld();
        var bridge = UTervolk.Instance!;
        var originalStartTime = bridge.startTime;
        var replies = 0;
        USDKUtils.UListeners.OnGotPackageListData += () => replies++;

        bridge.onGotPackageListData("""
            {"status":"1","param":{"isCode":"1","levels":"4,6","off":0,"rate":0.5,"none":"","appLog":"x","channelIcon":"yes",
            "showConfigDialog":0,"isShowCostConfirm":1,"datetimes":"soon"}}
            """);
        Assert.Equal((1, 0.5f), (USDKUtils.UServerData.GetServerParamI("isCode", 0), USDKUtils.UServerData.GetServerParamF("rate", 0)));
        Assert.Equal(["4,6", "", "-"], new[] { "levels", "none", "nothing" }.Select(key => USDKUtils.UServerData.GetServerParamS(key, "-")));
        Assert.False(USDKUtils.UServerData.GetServerParamB("off", true));
        Assert.True(USDKUtils.UServerData.GetServerParamB("levels", true));
        Assert.False(USDKUtils.UServerData.isNeedCurrencyConfirm);
        Assert.Equal(originalStartTime, bridge.startTime);

        bridge.onGotPackageListData("""{"status":0,"param":{"isCode":5}}""");
        bridge.onGotPackageListData("");
        bridge.onGotPackageListData("""{"status":1,"param":{"rate":2,"nothing":null,"isCode":7}}""");
        Assert.Equal((1, 2), (USDKUtils.UServerData.GetServerParamI("isCode", 0), USDKUtils.UServerData.GetServerParamI("rate", 0)));
        bridge.onGotPackageListData("""{"status":1,"param":{"isCode":0,"datetimes":"2026-05-01 08:30:00"}}""");
        Assert.Equal(0, USDKUtils.UServerData.GetServerParamI("isCode", 9));
        Assert.Equal("4,6", USDKUtils.UServerData.GetServerParamS("levels", "-"));
        Assert.Equal(new DateTime(2026, 5, 1, 8, 30, 0), USDKUtils.UCommon.StartTime);
        Assert.Equal(5, replies);
    }

    [Fact]
    public void A_parameter_file_written_by_hand_does_not_affect_the_server_time()
    {
        var data = Directory.CreateTempSubdirectory("player").FullName;
        Directory.CreateDirectory(Path.Combine(data, "services"));
        File.WriteAllText(Path.Combine(data, "services", "parameters.json"), """{"nothing":null,"showConfigDialog":true,"ShowBtUI":false}""");
        using (new PublisherWorld(data))
        {
            Assert.Equal(2026, USDKUtils.UCommon.StartTime.Year);
            Assert.True(USDKUtils.UServerData.isNeedCurrencyConfirm);
            Assert.False(USDKUtils.UCommon.UseValidateUI());
        }
        Directory.Delete(data, true);
    }

    [Fact]
    public void Granted_items_arrive_with_one_tip()
    {
        using var world = new PublisherWorld();
        world.Items.PassedLevel = 10;
        var receivedReply = "";
        USDKUtils.UListeners.OnGotServerRewardData += reply => receivedReply = reply;

        const string reply = """{"status":1,"data":["1_5_100","2_7_3","3_0_12","1_500_2","1_5","1_5_-20","9_5_1"]}""";
        UTervolk.Instance!.giveUserReward(reply);

        Assert.Equal((80, 3, 12, 2), (world.Items.Counts[5], world.Items.Levels[7], world.Items.PassedLevel, world.Items.Counts[500]));
        Assert.Equal("恭喜你获得thing 5 x 100\n恭喜你升级 thing 7 x 3级\n恭喜你解锁关卡到 12\n恭喜你获得thing 5 x -20\n", Assert.Single(world.Tips));
        Assert.Equal(reply, receivedReply);
    }

    [Theory]
    [InlineData("5_30", 70)]
    [InlineData("5_101", 100)]
    [InlineData("5_-30", 100)]
    [InlineData("5_x", 100)]
    [InlineData("5", 100)]
    [InlineData("", 100)]
    public void Items_taken_by_the_server_are_limited_to_what_the_player_owns(string message, int expectedCount)
    {
        using var world = new PublisherWorld();
        world.Items.Counts[5] = 100;
        UTervolk.Instance!.reduceUserItems(message);
        Assert.Equal(expectedCount, world.Items.Counts[5]);
        Assert.Equal(expectedCount == 70 ? 1 : 0, world.Tips.Count);
    }

    [Fact]
    public void The_desktop_service_refuses_gift_codes_and_delivers_mails_from_its_file()
    {
        var data = Directory.CreateTempSubdirectory("player").FullName;
        Directory.CreateDirectory(Path.Combine(data, "services"));
        File.WriteAllText(Path.Combine(data, "services", "mails.json"), """{"data":[{"id":4,"title":"a"},{"id":5,"title":"b"}]}""");
        using (var world = new PublisherWorld(data))
        {
            var results = new List<string>();
            USDKUtils.UCommon.GetCDKeyData("ABC", (ok, _) => results.Add($"{ok}"));
            USDKUtils.UMail.delMailList(["5", "9"], _ => USDKUtils.UMail.getMailList(mails => results.Add(mails)));
            Assert.Empty(results);
            world.World.Run(2);
            Assert.Equal(["False", """{"data":[{"id":4,"title":"a"}]}"""], results);
            Assert.Equal("无效的操作", Assert.Single(world.Tips));
        }
        Directory.Delete(data, true);
    }

    [Fact]
    public void The_desktop_ranking_contains_only_the_player()
    {
        var data = Directory.CreateTempSubdirectory("player").FullName;
        using (var world = new PublisherWorld(data))
        {
            var replies = Engine.World.Find("SDKLinkUI")!.Add<ReplyRecorder>().Replies;
            var ranking = JavaClass.Find(JavaClass.RankApi)!;
            ranking.Call("getPvpArchiveT", "money_rank1", "OnAnswer");
            ranking.Call("setPvpArchiveT", """{"user":{"uid":"7","score":5},"PVPInfo":{"winNum":2}}""", "OnAnswer");
            ranking.Call("setPvpArchiveT", """{"user":{"uid":"7","score":6},"MoneyInfo":{"money":450}}""", "OnAnswer");
            ranking.Call("setPvpRankT", "money_rank1", 400f, "OnAnswer");
            ranking.Call("setPvpRankT", "money_rank1", 50f, "OnAnswer");
            world.World.Run();
            Assert.Equal(Enumerable.Repeat("""{"status":1}""", 5), replies);
        }
        using (var world = new PublisherWorld(data))
        {
            var replies = Engine.World.Find("SDKLinkUI")!.Add<ReplyRecorder>().Replies;
            var ranking = JavaClass.Find(JavaClass.RankApi)!;
            ranking.Call("getPvpArchiveT", "money_rank1", "OnAnswer");
            ranking.Call("getPvpRankT", "money_rank1", 1, 15, false, "OnAnswer");
            ranking.Call("getPvpRankT", "pvp_rank1", 1, 15, false, "OnAnswer");
            ranking.Call("getPvpNearUsersT", "pvp_rank1", 1200f, "OnAnswer");
            world.World.Run();
            const string player = """{"user":{"uid":"7","score":450,"rank":1},"MoneyInfo":{"money":450}}""";
            Assert.Equal([$$"""{"status":1,"data":{{player}}}""", $$"""{"status":1,"data":[{{player}}],"myRank":1}""",
                // Seasons last a month.
                """{"status":1,"data":[],"others":{"rm_rank_date":"2026-03-01"}}""", """{"status":1,"data":[]}"""], replies);
        }
        Directory.Delete(data, true);
    }

    [Fact]
    public void Simultaneous_requests_are_answered_to_their_own_callers()
    {
        using var world = new PublisherWorld();
        var service = new RecordingClass(JavaClass.AdApi);
        var answers = new List<string>();
        for (var index = 1; index < 3; index++)
        {
            var videoIndex = index;
            KVTSDK.ShowAdAndVideo(-index, (ok, kind, code, value) => answers.Add($"{videoIndex} {ok} {kind} {code} {value}"));
        }
        var names = service.Calls.Select(call => call.Split(", ")[1].TrimEnd(')')).ToArray();

        Engine.World.Find(names[1])!.Send("OnCD", "no number");
        Engine.World.Find(names[1])!.Send("OnCD", "1_12.7");
        Engine.World.Find(names[0])!.Send("OnKVTWallReward", "3_5");
        Assert.Equal(["2 False Video CD 12", "1 True KVTWall 成功 5"], answers);
        Assert.Null(Engine.World.Find(names[0]));

        service.Results["getVideoPosInfo"] = """[-1,"-5",2.5,"x",8]""";
        Assert.Equal([-1, -5, 8], KVTSDK.getVideoDisplayPosInfo());
    }

    [Fact]
    public void The_desktop_service_has_no_videos()
    {
        using var world = new PublisherWorld();
        var answer = "";
        KVTSDK.ShowAdAndVideo(-3, (ok, kind, code, _) => answer = $"{ok} {kind} {code}");
        world.World.Run();
        Assert.Equal("False Video 无数据", answer);
        Assert.Empty(KVTSDK.getVideoDisplayPosInfo());
    }

    private sealed class ReplyRecorder : Component
    {
        public List<string> Replies { get; } = [];

        public void OnAnswer(string text) => Replies.Add(text);
    }
}
