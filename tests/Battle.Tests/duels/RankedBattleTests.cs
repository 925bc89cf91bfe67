namespace Game.Tests;

/// <summary>A ranked battle as the player meets it: a made-up rival on one of the flat grounds.</summary>
public sealed class RankedBattleTests
{
    /// <summary>Also when his first hero is the player's own, and nobody has made two of them.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_rival_comes_to_an_arena_and_fights(bool isAlike)
    {
        using var world = new TestWorld();
        foreach (var part in (string[])["Game.Framework", "Game.Data", "Game.Battle"]) ComponentType.Register(System.Reflection.Assembly.Load(part));
        Dice.Source = new SystemDice(3);
        UDataSupport.Instance = new UDataSupportImpl();
        foreach (var lasting in (string[])["Objects/LevelGoals", "Objects/Profile"]) Content.Template(lasting)!.Copy().SurviveSceneLoads();
        world.Run(2);
        var (profile, pvp) = (DataManager.Instance, DataManager.Instance.pvpHelper);
        (profile.gameMode, profile.savePassChapterI, profile.PVPTotalTimes) = (GameMode.PVP, 12, 6);
        profile.SavePaiweiTeamIds([new PVPRoleId(0, 505, 0), new PVPRoleId(1, 501, 0)]);
        pvp.brainTeamIds = pvp.GetRandomPlayer();
        if (isAlike) pvp.brainTeamIds[0] = new PVPRoleId(0, 505, 0);

        ResourcePool.InitDic();
        LevelGoalManager.Instance!.gameResultData = new GameResultData();
        var scene = Scenes.Load("Game");
        world.RunUntil(() => scene.IsDone);
        var loading = CommonMgr.mInstance.FIGHT!;
        foreach (var (load, share) in ((Action, float)[])[(loading.LoadBuilds, 0.3f), (loading.LoadPlayers, 0.2f), (loading.LoadEnemys, 0.2f)])
        {
            load();
            world.RunUntil(() => loading.GetLoadPercent() >= share);
        }
        if (isAlike) profile.fightPool.ClearResPool();
        foreach (var step in (GameStartStep[])[GameStartStep.InitPlayer, GameStartStep.ShowPlayer, GameStartStep.GamePanelEnable, GameStartStep.StartFight])
        {
            UGameEventDispatcher.dispatcherEvent(null, new GameStartEvent(step));
            world.Run(60);
        }

        // The player does nothing; his rival doesn't mind.
        var (user, rival) = (GameControl.Instance!.curPlayer!, GameControl.Instance.curPVPPlayer!);
        Assert.NotSame(user, rival);
        Assert.Equal(pvp.brainTeamIds[0].roleId, (int)rival.roleType);
        world.RunUntil(() => user.curHp < 0.8f * user.HP);
        Assert.Equal(rival.HP, rival.curHp);
    }
}
