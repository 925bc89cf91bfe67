namespace Game.Tests;

/// <summary>The strength of a rival at the start of a fight.</summary>
public sealed class RivalStrengthTests
{
    [Theory]
    [InlineData(0, 0, 0.3f)]
    [InlineData(4, 0, 0.7f)]
    [InlineData(9, 3, 1)]
    [InlineData(9, 5, 1.6f)]
    public void Rivals_are_weaker_in_the_first_battles_and_stronger_after_a_winning_streak(int battles, int wins, float factor)
    {
        using var arena = new Arena(0.5f);
        var (profile, pvp) = (DataManager.Instance, DataManager.Instance.pvpHelper);
        (profile.gameMode, profile.PVPTotalTimes, pvp.ContinuousSuccessTimes) = (GameMode.PVP, battles, wins);
        profile.SavePaiweiTeamIds([new PVPRoleId(0, HeroId.Tide, 0)]);
        pvp.brainTeamIds = pvp.GetRandomPlayer();
        var rival = StartBattle(arena);
        // All heroes have more health in duels.
        var healthFactor = GameControl.Instance!.hpMultiple;
        Assert.True(healthFactor > 1);
        Assert.Equal(factor, rival.HP / rival.lifeVal / healthFactor, 0.01f);

        // A real player's reported values aren't reduced for beginners, but are raised after many wins like any rival's.
        pvp.PvpPlayerUser!.roleInfo = [new RoleInfo { roleId = HeroId.Umbra, quality = 2, HP = 5000, attack = 300 }];
        pvp.brainTeamIds = pvp.GetPvpRoleList();
        rival = StartBattle(arena);
        var rivalFactor = wins > 3 ? factor : 1;
        Assert.Equal((5000 * rivalFactor * healthFactor, 300 * rivalFactor), (rival.HP, rival.attackVal));
    }

    [Fact]
    public void A_rival_has_at_least_the_power_of_his_division()
    {
        using var arena = new Arena(0.5f);
        var (profile, pvp) = (DataManager.Instance, DataManager.Instance.pvpHelper);
        profile.gameMode = GameMode.PVP;
        profile.SavePaiweiTeamIds([new PVPRoleId(0, HeroId.Tide, 0)]);
        pvp.CurDivision = Division.黄金;
        pvp.brainTeamIds = pvp.GetRandomPlayer();
        StartBattle(arena);
        var userPower = profile.GetPvpPower(HeroId.Tide, IspvpPlayer: false, 0);
        Assert.Equal((pvp.DivisionPower, userPower), (GameControl.Instance!.EnemyPower, GameControl.Instance.PlayerPower));
    }

    [Fact]
    public void Duel_cards_strengthen_the_player_and_wins_in_a_row_the_rival()
    {
        var (baseline, strengthened) = (Measure(""), Measure("1;2;"));
        Assert.Equal(baseline.Life * 1.4f, strengthened.Life, 0.1f);
        Assert.Equal(baseline.Attack * 1.25f, strengthened.Attack, 0.1f);
        Assert.Equal(baseline.RivalLife, strengthened.RivalLife, 0.1f);
        Assert.InRange(Measure("", wins: 9).RivalLife / baseline.RivalLife, 1.5f, 3);

        static (float Life, float Attack, float RivalLife) Measure(string cards, int wins = 0)
        {
            using var arena = new Arena(0.5f);
            var (profile, pvp) = (DataManager.Instance, DataManager.Instance.pvpHelper);
            (profile.gameMode, profile.pvpType) = (GameMode.PVP, PVPType.角斗场);
            (profile.PVPJueDouPlayerID, profile.PVPJueDouProptystring) = (HeroId.Tide, cards);
            profile.PVPJueDouSuccessTimes = wins;
            profile.listJueDouPropty =
            [
                new JueDouAttrAdd { id = 1, curAttrAdd = JueDouAttrEnum.血量上限, addNum = 0.4f },
                new JueDouAttrAdd { id = 2, curAttrAdd = JueDouAttrEnum.攻击力增幅, addNum = 0.25f },
            ];
            pvp.brainTeamIds = pvp.GetRandomPlayer();
            var rival = StartBattle(arena);
            var user = GameControl.Instance!.curPlayer!;
            // Some cards and runes cause the values to be recalculated during a fight.
            user.ConvertAttrToVal();
            return (user.HP, user.attackVal, rival.HP);
        }
    }

    [Fact]
    public void Every_card_that_a_duel_offers_has_an_effect()
    {
        using var arena = new Arena(0.5f);
        var profile = DataManager.Instance;
        profile.gameMode = GameMode.PVP;
        profile.pvpType = PVPType.角斗场;
        profile.PVPJueDouPlayerID = HeroId.Tide;
        profile.pvpHelper.brainTeamIds = profile.pvpHelper.GetRandomPlayer();
        StartBattle(arena);
        var user = GameControl.Instance!.curPlayer!;
        var baseline = Strength();
        foreach (var card in profile.listJueDouPropty.Where(static card => card.curAttrAdd != JueDouAttrEnum.连胜宝箱奖励增幅))
        {
            profile.PVPJueDouProptystring = $"{card.id};";
            user.ConvertAttrToVal();
            Assert.True(Strength() > baseline, $"{card.curAttrAdd}");
        }

        // Critical damage only counts if there are critical hits.
        float Strength() => user.lifeVal + user.attackVal + user.defenseVal + user.critRate * (1 + user.critVal);
    }

    /// <summary>Starts the battle that the profile selects, with both heroes.</summary>
    private static Player StartBattle(Arena arena)
    {
        ResourcePool.InitDic();
        var battle = Content.Template("Objects/Battle")!.Copy();
        battle.Show();
        arena.Run(0.05f);
        var control = battle.Get<GameControl>()!;
        control.InitPlayer(-1);
        control.curPlayer!.Object.Show();
        control.InitPVPPlayer();
        control.curPVPPlayer!.Object.Show();
        return control.curPVPPlayer;
    }
}
