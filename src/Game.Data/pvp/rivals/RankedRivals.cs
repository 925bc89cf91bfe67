namespace Game.Data;

/// <summary>Generates the rivals of ranked battles, and of duels for which the service has none.</summary>
internal sealed class RankedRivals(PVPHelper pvp)
{
    private const int SmallTeamSize = 2;
    private const int MasterMinRank = 4;

    public List<PVPRoleId> Make(List<PVPRoleId> team)
    {
        DravoLog.Log("本地生成对手信息");
        var rival = RivalMaker.Create();
        rival.score = RivalMaker.ScoreNearPlayer();
        rival.division = (int)pvp.CheckDivision(rival.score);
        SetRival(rival);
        pvp.CurPVPBrainLevel = pvp.BrainLevelForStreak();
        // In a duel only the number of wins decides. The draw above still takes place, and may count a rival that fights dirty.
        if (PVPHelper.IsDuel) pvp.CurPVPBrainLevel = DataManager.Instance.GetJueDouAi(DataManager.Instance.PVPJueDouSuccessTimes);

        var size = GetTeamSize();
        DravoLog.Log("生成对手数量为" + Texts.Of(size));
        foreach (var hero in Draws.WithoutReplacement(GetHeroPool(size), size))
        {
            team.Add(new PVPRoleId(team.Count, hero, 0));
            rival.roleInfo!.Add(RivalHeroes.Describe(hero, ChooseRank(hero)));
        }
        return team;
    }

    /// <summary>For developers: generates a rival with the player's level and score, and the test team.</summary>
    public List<PVPRoleId> MakeTestRival(List<PVPRoleId> team)
    {
        var rival = RivalMaker.Create();
        rival.PlayerLv = PlayerExperience.Level;
        rival.score = RankedScore.Current;
        rival.division = (int)pvp.CheckDivision(rival.score);
        SetRival(rival);
        pvp.CurPVPBrainLevel = pvp.BrainLevelForStreak();
        foreach (var hero in pvp.testRoles)
        {
            team.Add(new PVPRoleId(hero.pos, hero.roleId, 0));
            rival.roleInfo!.Add(RivalHeroes.Describe(hero.roleId, RivalHeroes.DrawAnyRank(hero.roleId)));
        }
        return team;
    }

    private void SetRival(InfoOfUser rival)
    {
        rival.roleInfo = [];
        pvp.pvpPlayerUser = rival;
    }

    private int GetTeamSize()
    {
        var profile = DataManager.Instance;
        if (profile.GetPVPTeamIds().Count > RivalHeroes.TeamSize && profile.guideFirstPVP != RankedTutorial.Fight) return 0;
        return pvp.CurDivision > 0 ? RivalHeroes.TeamSize : SmallTeamSize;
    }

    /// <summary>The heroes to draw from. In the lowest division all have the same chance; above it some are rarer.</summary>
    private List<int> GetHeroPool(int size)
    {
        var pools = pvp.powerLevelPlayers;
        if (PVPHelper.IsDuel && pools.Length > 1)
        {
            var heroes = pools[Dice.Int(1, pools.Length)].rolesIds;
            return Enumerable.Range(0, RivalHeroes.TeamSize).Select(_ => (int)heroes[Dice.Int(0, heroes.Length)]).ToList();
        }
        if (Array.Find(pools, row => row.division == pvp.CurDivision) is not { } pool)
        {
            DravoLog.Error($"no rivals for division {pvp.CurDivision}");
            return [];
        }
        return size == SmallTeamSize ? pool.rolesIds.Select(hero => (int)hero).ToList() : RivalHeroes.DrawTeam(pool);
    }

    private int ChooseRank(int hero) => pvp.CurDivision switch
    {
        <= Division.青铜 => RivalHeroes.StartRank(hero),
        <= Division.黄金 => RivalHeroes.DrawEarlyRank(hero),
        _ => RivalHeroes.DrawRankFrom(MasterMinRank, hero),
    };
}
