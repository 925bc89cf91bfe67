namespace Game.Tests;

/// <summary>The data exchanged with the rank service.</summary>
public sealed class ServiceTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("player").FullName;

    [Fact]
    public void The_ranking_shows_the_data_that_the_player_reported()
    {
        using var world = StartGame();
        var (profile, pvp) = (world.Profile, world.Profile.pvpHelper);
        MaxedPlayer.Fill(profile);
        profile.SavePaiweiTeamIds([new PVPRoleId(0, 505, 0), new PVPRoleId(1, 506, 0)]);
        (pvp.CurDivision, profile.PVPSuccessTimes, profile.PVPTotalTimes, pvp.ScoreChange) = (Division.青铜, 3, 5, 40);
        pvp.SetPvpArchive();
        world.World.Run(4);
        pvp.GetPvpData(null);
        world.World.Run(4);

        var entry = Assert.Single(pvp.jsonRank!.data!);
        Assert.Equal((USDKUtils.UUser.UID, 1000, 1, 60), (entry.uid, entry.score, entry.rank, entry.PlayerLv));
        Assert.Equal((2, 3, 5), (entry.division, entry.winnum, entry.totalnum));
        Assert.Equal([505, 506], entry.roleInfo!.Select(hero => hero.roleId));
        var hero = entry.roleInfo![0];
        Assert.Equal((6, true, true), (hero.quality, hero.HP > 10_000, hero.attack > 1000));
        Assert.Equal(3, hero.equipCard![505].Count);
        Assert.Equal(3, entry.equipRune!.Count);
        Assert.Equal(profile.GetPvpPower(505, false, 0) + profile.GetPvpPower(506, false, 0), entry.powerPaiwei);
        Assert.Equal(entry.uid, pvp.jsonReceive!.data!.user!.uid);

        // The world boards also list the player, only once even after two reports.
        pvp.GetWorldRank(null);
        world.World.Run(8);
        foreach (var _ in (int[])[1, 2])
        {
            pvp.SetWorldArchive(null);
            world.World.Run(8);
        }
        pvp.GetWorldRank(null);
        world.World.Run(8);
        var strongest = Assert.Single(pvp.powerJsonRank!.data!);
        Assert.Equal(profile.GetHaveRoleId().Take(3).Sum(id => profile.GetPower(id)), strongest.score, 2.0);
        Assert.Equal(profile.GetPower(profile.GetHaveRoleId()[0]), strongest.roleInfoOfPower!.power);
        Assert.Empty(pvp.moneyJsonRank!.data!);
    }

    [Theory]
    [InlineData("")]
    [InlineData("no json")]
    [InlineData("""{"data":[]}""")]
    [InlineData("""{"status":1,"data":[{"user":{"uid":"7","nickname":"a"}}]}""")]
    [InlineData("""{"status":1,"data":[{"user":{"uid":"7","nickname":"a","icon":"b"},"PVPInfo":{"division":"x"}}]}""")]
    public void An_unreadable_reply_counts_as_a_failed_request(string reply)
    {
        using var world = new PlayerWorld();
        var board = ParseReply(reply);
        Assert.Equal((0, null), (board.status, board.data));
        Assert.Equal(reply.Length == 0 ? 0 : 1, world.World.Errors.Count);
        world.World.Errors.Clear();
    }

    [Fact]
    public void Unknown_gear_of_a_newer_version_is_ignored()
    {
        using var world = new PlayerWorld();
        Assert.Equal([362, 375], new InfoOfUser().RestoreRune("362_3_0,999_1_1,375_99_1,375_1_1,")!.Select(rune => rune.runeId));
        var deck = new RoleInfo { roleId = 500, equipCard = new RoleInfo().RestoreCard("500:103_1_0,9999_2_1,105_2_2,") };
        Assert.Equal("500:103_1_0,105_2_2,", deck.CheckCard());
    }

    [Fact]
    public void The_service_can_ban_a_player()
    {
        using var world = new PlayerWorld();
        new JsonReceive().Deserialize("""{"status":-800}""");
        Assert.True(UIHelp.is_Black);
    }

    [Fact]
    public void The_monthly_sign_in_pays_once_a_day()
    {
        using (var world = StartGame("2026-12-30 20:00"))
        {
            Assert.Equal(RewardOf(world, 0), Claim(world));
            Assert.Null(Claim(world));
        }
        // A clock that was one day ahead, across the end of the year, and then corrected.
        using (var world = StartGame("2027-01-01 09:00")) Assert.Equal(RewardOf(world, 0), Claim(world));
        using (var world = StartGame("2026-12-30 21:00")) Assert.Null(Claim(world));
        using (var world = StartGame("2026-12-31 08:00"))
        {
            Assert.Equal(RewardOf(world, 1), Claim(world));
            world.Profile.pvpHelper.LoginRewardData();
            world.World.Run(3);
            var signInData = world.Profile.pvpHelper.allRewardData!.data!;
            Assert.Equal((2, 0, 31), (signInData.count, signInData.allowGet, signInData.rewardData!.Count));
        }

        static string RewardOf(PlayerWorld world, int day) => world.Profile.signRewardAttrs[day].ToString();

        static string? Claim(PlayerWorld world)
        {
            string? claimedReward = null;
            world.Profile.pvpHelper.LoginReward(reward => claimedReward = reward);
            world.World.Run(3);
            return claimedReward;
        }
    }

    public void Dispose() => Directory.Delete(folder, true);

    private static JsonRank ParseReply(string reply)
    {
        // Without the bridge there is no answer, so the test passes in a reply.
        var pvp = DataManager.Instance.pvpHelper;
        pvp.GetPvpNearUser(null);
        UCommonPVPRank.Instance.OnGetPvpNearUsersCallback(reply);
        return pvp.nearUsers!;
    }

    private PlayerWorld StartGame(string time = "2026-03-14 12:00")
    {
        var world = new PlayerWorld(folder);
        world.World.Clock.Now = DateTime.Parse(time);
        world.Add<USDKLinker>();
        return world.Started();
    }
}
