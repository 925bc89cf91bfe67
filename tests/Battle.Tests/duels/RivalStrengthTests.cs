namespace Game.Tests;

/// <summary>How strong a rival steps into the fight.</summary>
public sealed class RivalStrengthTests
{
    [Theory]
    [InlineData(0, 0, 0.3f)]
    [InlineData(4, 0, 0.7f)]
    [InlineData(9, 3, 1)]
    [InlineData(9, 5, 1.6f)]
    public void The_first_rivals_are_easy_and_a_long_streak_makes_them_harder(int battles, int wins, float factor)
    {
        using var arena = new Arena(0.5f);
        var (profile, pvp) = (DataManager.Instance, DataManager.Instance.pvpHelper);
        (profile.gameMode, profile.PVPTotalTimes, pvp.ContinuousSuccessTimes) = (GameMode.PVP, battles, wins);
        profile.SavePaiweiTeamIds([new PVPRoleId(0, 505, 0)]);
        pvp.brainTeamIds = pvp.GetRandomPlayer();
        var rival = Fight(arena);
        // In duels everybody has more life.
        var more = GameControl.Instance!.hpMultiple;
        Assert.True(more > 1);
        Assert.Equal(factor, rival.HP / rival.lifeVal / more, 0.01f);

        // A real player has reported his life, and is no easier for a beginner's sake but as hard after many wins.
        pvp.PvpPlayerUser!.roleInfo = [new RoleInfo { roleId = 506, quality = 2, HP = 5000, attack = 300 }];
        pvp.brainTeamIds = pvp.GetPvpRoleList();
        rival = Fight(arena);
        var own = wins > 3 ? factor : 1;
        Assert.Equal((5000 * own * more, 300 * own), (rival.HP, rival.attackVal));
    }

    [Fact]
    public void No_rival_is_weaker_than_his_division()
    {
        using var arena = new Arena(0.5f);
        var (profile, pvp) = (DataManager.Instance, DataManager.Instance.pvpHelper);
        profile.gameMode = GameMode.PVP;
        profile.SavePaiweiTeamIds([new PVPRoleId(0, 505, 0)]);
        pvp.CurDivision = Division.黄金;
        pvp.brainTeamIds = pvp.GetRandomPlayer();
        Fight(arena);
        Assert.Equal((pvp.DivisionPower, profile.GetPvpPower(505, false, 0)), (GameControl.Instance!.EnemyPower, GameControl.Instance.PlayerPower));
    }

    /// <summary>Begins the battle that the profile asks for, and brings both heroes in.</summary>
    private static Player Fight(Arena arena)
    {
        ResourcePool.InitDic();
        var battle = Content.Template("Objects/Battle")!.Copy();
        battle.Show();
        arena.Run(0.05f);
        var fight = battle.Get<GameControl>()!;
        fight.InitPlayer(-1);
        fight.curPlayer!.Object.Show();
        fight.InitPVPPlayer();
        fight.curPVPPlayer!.Object.Show();
        return fight.curPVPPlayer;
    }
}
