namespace Game.Tests;

/// <summary>A ranked battle as in the game: a generated rival in one of the flat arenas.</summary>
public sealed class RankedBattleTests
{
    /// <summary>The rival's first hero may be the same as the player's, without a second copy in the pool.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_ranked_rival_enters_the_arena_and_attacks(bool hasSameHero)
    {
        using var world = new TestWorld();
        var (user, rival) = StartBattle(world, hasSameHero);
        Assert.NotSame(user, rival);
        Assert.Equal(DataManager.Instance.pvpHelper.brainTeamIds[0].roleId, (int)rival.roleType);

        // The player does nothing, but the rival attacks.
        world.RunUntil(() => user.curHp < 0.8f * user.HP);
        Assert.Equal(rival.HP, rival.curHp);
    }

    [Fact]
    public void A_frozen_rival_who_loses_a_round_thaws_and_is_replaced()
    {
        using var world = new TestWorld();
        var (_, rival) = StartBattle(world, hasSameHero: false);
        rival.curHp = 1;
        rival.SetDebuff(new AttackParam { attackbuff = AttackBuff.冰冻, buffLevel = 1 });
        Assert.Equal(0, rival.animator.speed);

        UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.PVPEndTime));
        world.Run(30);
        Assert.Equal((PlayerStateType.WillDead, false), (rival.StateType, rival.CtlPlayer));
        UGameEventDispatcher.dispatcherEvent(null, new PvpWaitChangeRoleEvent(false));
        world.Run(30);
        Assert.NotSame(rival, GameControl.Instance!.curPVPPlayer);
        Assert.Equal(rival.gravity, rival.curGravity);
    }

    [Fact]
    public void A_player_at_the_entrance_makes_way_for_the_next_rival_and_they_face_each_other()
    {
        using var world = new TestWorld();
        var (user, rival) = StartBattle(world, hasSameHero: false);
        rival.curHp = 1;
        UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.PVPEndTime));
        world.Run(60);
        Tool.SetPositionZ(user.Transform, GameControl.Instance!.playerBitthPoint!.Position.Z + 4.2f);
        UGameEventDispatcher.dispatcherEvent(null, new PvpWaitChangeRoleEvent(false));
        world.Run(90);
        var nextRival = GameControl.Instance.curPVPPlayer!;
        Assert.NotSame(rival, nextRival);
        Assert.InRange(user.Transform.Position.Z - nextRival.Transform.Position.Z, 0.85f, 1.2f);
        Assert.True(nextRival.FaceTarget(user) && user.FaceTarget(nextRival));
    }

    [Fact]
    public void A_defeated_rival_does_not_dodge_a_skill()
    {
        using var world = new TestWorld();
        var (user, rival) = StartBattle(world, hasSameHero: false);
        rival.pvpBrain!.Play(PVPBrainLevel.大师);
        rival.pvpBrain.SetBrainState(PVPBrain.BrainState.Chase);
        rival.ChangeCurHp(0, isAssign: true);
        Assert.True(rival.CheckDead());
        UGameEventDispatcher.dispatcherEvent(user, new PlayerSkillEvent(20));
        Assert.Equal(PlayerStateType.Dead, rival.StateType);
    }

    [Fact]
    public void A_ranked_battle_is_lost_with_the_last_hero_of_the_team_not_with_the_first()
    {
        using var world = new TestWorld();
        var (firstHero, _) = StartBattle(world, hasSameHero: false);
        var battle = GameControl.Instance!;
        var heroChanges = new List<bool>();
        UGameEventDispatcher.addListener(PVPChangeRoleEvent.PVPChangeRoleEventTag, (_, evt) => heroChanges.Add(((PVPChangeRoleEvent)evt).isPlayer));
        Defeat(firstHero);
        Assert.Equal(GameState.Runing, battle.CurGameState);
        Assert.Equal([true], heroChanges);
        UGameEventDispatcher.dispatcherEvent(null, new PvpWaitChangeRoleEvent(true));
        world.Run(120);
        Assert.NotSame(firstHero, battle.curPlayer);
        Defeat(battle.curPlayer!);
        Assert.Equal(GameState.Fail, battle.CurGameState);

        void Defeat(Player hero)
        {
            hero.ChangeCurHp(0, isAssign: true);
            Assert.True(hero.CheckDead());
            world.RunUntil(() => hero.StateType == PlayerStateType.WillDead);
            world.Run(5);
        }
    }

    /// <summary>Runs up to the start of the first round.</summary>
    private static (Player User, Player Rival) StartBattle(TestWorld world, bool hasSameHero)
    {
        Arena.RegisterComponents();
        Dice.Source = new SystemDice(3);
        UDataSupport.Instance = new UDataSupportImpl();
        foreach (var templateName in (string[])["Objects/LevelGoals", "Objects/Profile"]) Content.Template(templateName)!.Copy().SurviveSceneLoads();
        world.Run(2);
        var (profile, pvp) = (DataManager.Instance, DataManager.Instance.pvpHelper);
        profile.gameMode = GameMode.PVP;
        profile.savePassChapterI = 12;
        profile.PVPTotalTimes = 6;
        profile.SavePaiweiTeamIds([new PVPRoleId(0, HeroId.Tide, 0), new PVPRoleId(1, HeroId.Dawn, 0)]);
        pvp.brainTeamIds = pvp.GetRandomPlayer();
        if (hasSameHero) pvp.brainTeamIds[0] = new PVPRoleId(0, HeroId.Tide, 0);

        ResourcePool.InitDic();
        LevelGoalManager.Instance!.gameResultData = new GameResultData();
        var scene = Scenes.Load("Game");
        world.RunUntil(() => scene.IsDone);
        var loading = CommonMgr.mInstance.FIGHT!;
        foreach (var (load, progress) in ((Action, float)[])[(loading.LoadBuilds, 0.3f), (loading.LoadPlayers, 0.2f), (loading.LoadEnemys, 0.2f)])
        {
            load();
            world.RunUntil(() => loading.GetLoadPercent() >= progress);
        }
        if (hasSameHero) profile.fightPool.ClearResPool();
        GameStartStep[] startSteps = [GameStartStep.InitPlayer, GameStartStep.ShowPlayer, GameStartStep.GamePanelEnable, GameStartStep.StartFight];
        foreach (var step in startSteps)
        {
            UGameEventDispatcher.dispatcherEvent(null, new GameStartEvent(step));
            world.Run(60);
        }
        return (GameControl.Instance!.curPlayer!, GameControl.Instance.curPVPPlayer!);
    }
}
