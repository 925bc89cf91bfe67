namespace Game.Tests;

/// <summary>The arena's ranking.</summary>
public sealed class ArenaTests
{
    [Fact]
    public void Defeating_a_higher_ranked_rival_earns_his_rank()
    {
        using var world = new PlayerWorld();
        world.Add<USDKLinker>();
        world.Started();
        var (profile, pvp) = (world.Profile, world.Profile.pvpHelper);
        profile.pvpType = PVPType.擂台赛;
        var isAnswered = false;
        pvp.GetLeitai(() => isAnswered = true);
        world.World.Run(4);
        Assert.True(isAnswered);
        Assert.Equal((1, 0), (pvp.leitaiNearUser!.status, pvp.leitaiNearUser.data!.Count));

        var mails = profile.listInfo.Count;
        pvp.SetPvpUser(new InfoOfUser { uid = "7", rank = 1500, score = 9_700_000 });
        pvp.SubmitLeitaiResult();
        Assert.Equal((1500, 9_700_000), (new LeitaiRankData().CurRank, new LeitaiRankData().CurScore));
        // One for each rewarded rank on the way: 9000, 5000, 3000 and 2000.
        Assert.Equal(mails + 4, profile.listInfo.Count);
        Assert.Equal(4, profile.listInfo.Select(mail => mail.ID).Where(id => id.Length > 0).Distinct().Count());

        // Defeating a lower-ranked rival changes nothing, and a reached rank is rewarded only once.
        pvp.SetPvpUser(new InfoOfUser { uid = "8", rank = 4000 });
        pvp.SubmitLeitaiResult();
        Assert.Equal((1500, mails + 4), (new LeitaiRankData().CurRank, profile.listInfo.Count));

        // The rank stays when the list is loaded again.
        pvp.GetLeitaiData(null);
        world.World.Run(4);
        Assert.Equal(1500, pvp.leitaiJsonRank!.myLeitaiInfo!.CurRank);
    }

    [Fact]
    public void Arena_rivals_have_ranks_near_the_players()
    {
        using var world = new PlayerWorld().Started();
        var pvp = world.Profile.pvpHelper;
        world.Profile.pvpType = PVPType.擂台赛;
        world.Store.UpgradeItemLevel((int)ItemIdEnum.角色等级, 15);
        world.Profile.SaveLeitaiTeamIds([new PVPRoleId(0, 505, 0), new PVPRoleId(1, 501, 0), new PVPRoleId(2, 504, 0)]);
        Dice.Source = new SystemDice(3);
        var ownPower = pvp.GetLocalTotalPower();
        Assert.True(ownPower > 6_000);
        (int MinRank, int MaxRank, int MinPower, int MaxPower)[] expected =
        [
            (4500, 5500, 300_000, 399_999), (6500, 7500, 200_000, 299_999),
            (8500, 9500, ownPower, (int)(1.1f * ownPower)), (10_500, 11_500, 35_000, 39_999),
        ];
        for (var i = 0; i < 200; i++)
        {
            var (rival, range) = (pvp.GenerateLocalUser(i % 4, false), expected[i % 4]);
            Assert.InRange(rival.rank, range.MinRank, range.MaxRank);
            Assert.InRange(rival.powerLeitai, range.MinPower, range.MaxPower);
            Assert.Equal(10_000_000 - 200 * rival.rank, rival.score);
            Assert.Equal(3, rival.roleInfo!.Select(hero => hero.roleId).Distinct().Count());
        }

        world.Profile.pvpType = PVPType.角斗场;
        var duel = pvp.GenerateJuedouUser(4);
        Assert.Equal((int)(1.2f * pvp.GetLocalTotalPower()), duel.power, 1.0);
        Assert.All(duel.roleInfo!, hero => Assert.InRange(hero.quality, 5, 6));
    }

    [Theory]
    [InlineData(1, 2, 3, 4, 5)]
    [InlineData(2, 1, 3, 4, 5)]
    [InlineData(5, 2, 3, 4, 6)]
    [InlineData(9, 6, 7, 8, 10)]
    public void Rivals_near_the_top_have_ranks_of_their_own(int ownRank, params int[] expectedRanks)
    {
        using var world = new PlayerWorld().Started();
        var pvp = world.Profile.pvpHelper;
        world.Profile.pvpType = PVPType.擂台赛;
        new LeitaiRankData().CurRank = ownRank;
        var rivals = pvp.GetChallengers().Take(4).ToList();
        Assert.Equal(expectedRanks, rivals.Select(rival => rival.rank));
        // A player who appears in both lists is the same object.
        foreach (var champion in pvp.GetBestPlayers())
        {
            if (rivals.Find(rival => rival.rank == champion.rank) is { } rival) Assert.Same(rival, champion);
        }
        Assert.Distinct(rivals.Union(pvp.GetBestPlayers()).Select(player => player.nickname));
        for (var rank = 10; rank < 25; rank++)
        {
            new LeitaiRankData().CurRank = rank;
            Assert.DoesNotContain(rank, Enumerable.Range(0, 40).Select(i => pvp.GetLocalRank(i % 4)));
        }
    }

    [Fact]
    public void Allies_are_generated_if_no_real_player_is_known()
    {
        using var world = new PlayerWorld().Started();
        var pvp = world.Profile.pvpHelper;
        var hero = pvp.GetRandomAidPlayerI();
        Assert.Equal(hero, Assert.Single(pvp.AidPlayerUser!.roleInfo!).roleId);
        Assert.True(pvp.AidPlayerUser.powerLeitai > 0);
        Assert.True(world.Profile.isAidPlayer);
    }
}
