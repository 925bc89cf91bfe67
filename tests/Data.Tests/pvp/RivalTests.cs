namespace Game.Tests;

/// <summary>The opponents.</summary>
public sealed class RivalTests
{
    [Fact]
    public void Every_division_has_its_own_kind_of_rivals()
    {
        using var world = new PlayerWorld().Started();
        var (profile, pvp) = (world.Profile, world.Profile.pvpHelper);
        Dice.Source = new SystemDice(1);
        foreach (var division in Enum.GetValues<Division>())
        {
            pvp.CurDivision = division;
            var (minQuality, maxQuality) = division switch { <= Division.青铜 => (2, 4), <= Division.黄金 => (1, 6), _ => (4, 6) };
            for (var match = 0; match < 50; match++)
            {
                var team = pvp.GetRandomPlayer();
                var rival = pvp.PvpPlayerUser!;
                Assert.Equal(division == Division.菜鸟 ? 2 : 3, team.Select(hero => hero.roleId).Distinct().Count());
                Assert.Equal(team.Select(hero => hero.roleId), rival.roleInfo!.Select(hero => hero.roleId));
                Assert.All(rival.roleInfo!, hero => Assert.InRange(hero.quality, minQuality, maxQuality));
                Assert.All(rival.roleInfo!, hero => Assert.Equal((-1, -1), (hero.HP, hero.attack)));
                Assert.InRange(rival.PlayerLv, 1, 2);
                Assert.Contains(rival.nickname, pvp.nickNames);
            }
        }
    }

    [Fact]
    public void Real_opponents_have_a_similar_level_and_are_never_the_player()
    {
        using var world = new PlayerWorld().Started();
        var (profile, pvp) = (world.Profile, world.Profile.pvpHelper);
        Dice.Source = new SystemDice(1);
        world.Store.UpgradeItemLevel((int)ItemIdEnum.角色等级, 20);
        pvp.nearUsers = new JsonRank
        {
            status = 1,
            data =
            [
                NewUser("far", 3000), NewUser("near", 1100), NewUser("weak", 900, 4), NewUser("strange", 1000, 40),
                NewUser("newer", 1000, 20, 9999),
            ],
        };
        Assert.All(DrawOpponentNames(), name => Assert.DoesNotContain(name, (string[])["near"]));

        // They count after the first ranked battle.
        profile.PVPTotalTimes = 1;
        var opponentNames = DrawOpponentNames();
        Assert.Contains("near", opponentNames);
        Assert.Empty(opponentNames.Intersect(["far", "weak", "strange", "newer"]));

        // Duels accept nearly every score.
        profile.pvpType = PVPType.角斗场;
        Assert.Contains("far", DrawOpponentNames());
        profile.pvpType = PVPType.普通;

        pvp.nearUsers.data = [NewUser("near", 1100)];
        Assert.DoesNotContain("near", DrawOpponentNames());

        List<string> DrawOpponentNames() => Enumerable.Range(0, 60).Select(_ =>
        {
            pvp.GetRandomPlayer();
            return pvp.PvpPlayerUser!.nickname!;
        }).ToList();

        static InfoOfUser NewUser(string name, int score, int level = 20, int hero = 506)
            => new() { uid = name, nickname = name, score = score, PlayerLv = level, roleInfoPaiwei = [new RoleInfo { roleId = hero, quality = 2 }] };
    }

    [Fact]
    public void The_unfair_AI_level_appears_at_most_twice_in_a_row()
    {
        using var world = new PlayerWorld(0);
        var pvp = world.Profile.pvpHelper;
        pvp.CurDivision = Division.王者;
        Assert.Equal([PVPBrainLevel.猥琐, PVPBrainLevel.猥琐, PVPBrainLevel.大师], Enumerable.Range(0, 3).Select(_ => pvp.GetCurPVPBrainLevel()));
        Assert.Equal(PVPBrainLevel.宗师, pvp.GetPVPBrainLevel());

        foreach (var (rank, brainLevel) in ((int, PVPBrainLevel)[])[(9000, PVPBrainLevel.新手),
            (4999, PVPBrainLevel.专业), (200, PVPBrainLevel.宗师), (199, PVPBrainLevel.猥琐)])
        {
            pvp.PvpPlayerUser = new InfoOfUser { rank = rank };
            pvp.SetBrainLevelByPower();
            Assert.Equal(brainLevel, pvp.CurPVPBrainLevel);
        }
    }

    [Fact]
    public void PvP_power_includes_only_the_hero_his_cards_and_runes()
    {
        using var world = new PlayerWorld().Started();
        var profile = world.Profile;
        Assert.Equal(profile.GetPower(505), profile.GetPvpPower(505, false, 0), 1.0);
        MaxedPlayer.Fill(profile);
        Assert.InRange(profile.GetPvpPower(505, false, 0), profile.GetPower(505) / 4, profile.GetPower(505) * 9 / 10);

        // A rival's hero without cards and runes is weaker than the player's own.
        profile.pvpHelper.PvpPlayerUser = new InfoOfUser { roleInfo = [new RoleInfo { roleId = 505, quality = 6 }] };
        var magic = 0f;
        var ownAttributes = profile.GetRolePVPAttr(505, 6, ref magic, false, 0);
        var rivalAttributes = profile.GetRolePVPAttr(505, 6, ref magic, true, 1);
        Assert.True(ownAttributes[AttrEnum.体] > rivalAttributes[AttrEnum.体] && rivalAttributes[AttrEnum.体] > 0);
        var values = profile.GetRolePvpProperty(505, ownAttributes);
        Assert.Equal((0, 0), (values.dodge, values.critRate));
        Assert.True(values is { dodgeVal: > 0, critRateVal: > 0 });
    }
}
