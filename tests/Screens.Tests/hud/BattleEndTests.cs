using System.Numerics;

namespace Game.Tests;

public sealed class BattleEndTests
{
    private static readonly LevelGoalManager.LevelGoal OneKill = new() { chapterGoalType = ChapterGoalType.EnemyKillCnt, enemyKillCnt = 1 };

    [Fact]
    public void The_victory_waits_until_all_loot_has_dropped()
    {
        using var battle = StartBattle(OneKill);
        battle.Dispatch(new DropItemRegisterEvent(DropState.注册));
        battle.Dispatch(new KillEnemyEvent(EnemyType.Drevon));
        Assert.Empty(battle.Results);
        Assert.Contains("1/1", battle.Hud.txt_levelGoal.text);
        battle.Dispatch(new DropItemRegisterEvent(DropState.结束));
        Assert.Equal([true], battle.Results);
        battle.Dispatch(new SkillCameraChangeEvent(false));
        Assert.Equal(0, battle.Hud.obj_normal.Get<CanvasGroup>()!.alpha);
    }

    [Fact]
    public void Each_wave_counts_at_once_and_the_last_one_wins()
    {
        using var battle = StartBattle(new LevelGoalManager.LevelGoal { chapterGoalType = ChapterGoalType.EnemyWaveMutiple, waveMutiple = 2 });
        battle.Dispatch(new UGameEvent(EventTags.EnemyWaves));
        Assert.Contains("1/2", battle.Hud.txt_levelGoal.text);
        Assert.Empty(battle.Results);
        battle.Dispatch(new UGameEvent(EventTags.EnemyWaves));
        Assert.Equal([true], battle.Results);
    }

    [Fact]
    public void The_end_of_the_road_wins_a_level_that_leads_there()
    {
        using var battle = StartBattle(new LevelGoalManager.LevelGoal { chapterGoalType = ChapterGoalType.Rechive });
        battle.Dispatch(new KillEnemyEvent(EnemyType.Drevon));
        Assert.Empty(battle.Results);
        battle.Dispatch(new UGameEvent(EventTags.PlayerReachEnd));
        Assert.Equal([true], battle.Results);
    }

    /// <summary>The very first victory, in the tutorial's level, is no exception.</summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(1, 2)]
    public void A_victory_counts_even_if_the_window_is_closed_before_the_result(int passedLevel, int level)
    {
        using var battle = new HudWorld(profile =>
        {
            profile.savePassChapterI = passedLevel;
            profile.selectChapterI = level;
            LevelGoalManager.Instance!.CurLevelInfor.levelGoals = [OneKill];
        });
        battle.Dispatch(new KillEnemyEvent(EnemyType.Drevon));
        Assert.Equal(passedLevel, battle.Profile.savePassChapterI);
        World.RunQuit();
        Assert.Equal(level, battle.Profile.savePassChapterI);
    }

    /// <summary>The next climb begins some floors below a high record.</summary>
    [Theory]
    [InlineData(4, 5, 5, 5)]
    [InlineData(14, 15, 15, 10)]
    [InlineData(30, 12, 30, 12)]
    [InlineData(30, 30, 30, 30)]
    public void A_victory_in_the_tower_saves_the_record_and_the_climb(int record, int floor, int newRecord, int climbedFloor)
    {
        using var battle = new HudWorld(profile =>
        {
            profile.gameMode = GameMode.无尽;
            profile.savePassEndlessChapter = record;
            profile.selectChapterI = floor - 1;
            LevelGoalManager.Instance!.CurLevelInfor.levelGoals = [OneKill];
        });
        battle.Dispatch(new KillEnemyEvent(EnemyType.Drevon));
        World.RunQuit();
        Assert.Equal((newRecord, climbedFloor), (battle.Profile.savePassEndlessChapter, battle.Profile.saveHisPassEndless));
    }

    [Fact]
    public void Closing_the_window_after_a_victory_heals_nobody_in_the_final_challenge()
    {
        using var battle = new HudWorld(static profile =>
        {
            profile.gameMode = GameMode.终极试炼;
            profile.FinalChallengeRoleId = Luce;
            LevelGoalManager.Instance!.CurLevelInfor.levelGoals = [OneKill];
        });
        battle.Dispatch(new PlayerHpChange(30, 100, true));
        battle.Dispatch(new KillEnemyEvent(EnemyType.Drevon));
        World.RunQuit();
        Assert.Equal((0, 0.3f), (battle.Profile.saveFinalChallengeI, battle.Profile.FinalPlayerHpDic[Luce]));
    }

    [Fact]
    public void A_resource_run_pays_once_even_if_the_window_is_closed_before_the_result()
    {
        using var battle = new HudWorld(static profile => profile.gameMode = GameMode.金币);
        battle.Dispatch(new KillEnemyEvent(EnemyType.Drevon));
        battle.RunSeconds(battle.Hud.ResCdTime + 0.5f);
        Assert.False(battle.IsOpen("ResModelResultPanel"));
        World.RunQuit();
        var coinsPaid = UDataSupport.Instance.CoinCount;
        Assert.True(coinsPaid > 0);
        World.RunQuit();
        Assert.Equal(coinsPaid, UDataSupport.Instance.CoinCount);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_won_battle_cannot_be_left(bool dropsLoot)
    {
        using var battle = StartBattle(OneKill);
        if (dropsLoot) battle.Dispatch(new DropItemRegisterEvent(DropState.注册));
        battle.Dispatch(new KillEnemyEvent(EnemyType.Drevon));
        battle.Tap(Key.Escape);
        battle.RunSeconds(0.2f);
        Assert.False(battle.IsOpen("StopPanel"));
    }

    [Fact]
    public void A_battle_is_lost_when_its_time_is_up()
    {
        using var battle = StartBattle(OneKill, new LevelGoalManager.LevelGoal { chapterGoalType = ChapterGoalType.TimeLimit, limitTm = 90 });
        Assert.EndsWith(":01:30", battle.Hud.txt_leftTime.text);
        battle.RunSeconds(89);
        Assert.Empty(battle.Results);
        battle.RunSeconds(2);
        battle.Dispatch(new KillEnemyEvent(EnemyType.Drevon));
        battle.Dispatch(new UGameEvent(EventTags.PlayerReachEnd));
        // The hero was already falling when the battle ended.
        battle.Dispatch(new UGameEvent(EventTags.PlayerDead));
        Assert.Equal([false], battle.Results);
        battle.RunSeconds(2);
        Assert.True(battle.IsOpen("GameResultPanel"));
    }

    [Theory]
    [InlineData(GameMode.无尽, "EndlessResultPanel")]
    [InlineData(GameMode.BOSS, "BossResultPanel")]
    public void The_heros_fall_is_a_defeat_in_modes_without_revival(GameMode mode, string result)
    {
        using var battle = new HudWorld(profile => (profile.gameMode, profile.EndlessAutoFight) = (mode, 1));
        battle.Dispatch(new UGameEvent(EventTags.PlayerDead));
        Assert.Equal([false], battle.Results);
        battle.RunSeconds(2);
        Assert.Equal((true, false), (battle.IsOpen(result), battle.IsOpen("GamePanel")));
        // The next climb isn't automatic.
        if (mode == GameMode.无尽) Assert.Equal(0, battle.Profile.EndlessAutoFight);
    }

    [Fact]
    public void The_battle_continues_after_the_time_limit_of_a_star()
    {
        using var battle = new HudWorld();
        battle.RunSeconds(230);
        Assert.Empty(battle.Results);
        Assert.Equal(211, LevelGoalManager.Instance!.gameResultData.gameUsedTime);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_time_of_the_victory_scene_does_not_count_for_stars(bool dropsLoot)
    {
        using var battle = StartBattle(OneKill);
        battle.RunSeconds(208.5f);
        if (dropsLoot) battle.Dispatch(new DropItemRegisterEvent(DropState.注册));
        battle.Dispatch(new KillEnemyEvent(EnemyType.Drevon));
        battle.RunSeconds(6);
        Assert.Equal(208, LevelGoalManager.Instance!.gameResultData.gameUsedTime);
    }

    [Fact]
    public void A_trial_does_not_count_for_the_stars_of_the_previous_level()
    {
        using var battle = new HudWorld(static profile =>
        {
            Assert.NotEmpty(LevelGoalManager.Instance!.CurLevelStarsInfors.levelGoals);
            profile.gameMode = GameMode.元素试炼;
        });
        battle.RunSeconds(1.5f);
        Assert.Equal(0, LevelGoalManager.Instance!.gameResultData.gameUsedTime);
    }

    [Fact]
    public void A_revival_restores_the_controls_and_the_timer()
    {
        using var battle = StartBattle(OneKill, new LevelGoalManager.LevelGoal { chapterGoalType = ChapterGoalType.TimeLimit, limitTm = 90 });
        battle.RunSeconds(10.5f);
        battle.Hud.curBossType = EnemyType.Sorvida;
        battle.Dispatch(new StampedeStart(0));
        battle.Dispatch(new EarlyWarningEvent(3));
        battle.Dispatch(new UGameEvent(EventTags.PlayerDead));
        Assert.True(battle.IsOpen("RevivePanel") && !battle.IsOpen("GamePanel"));

        GamePanel.Open();
        Assert.True(battle.Hud.obj_normal.ActiveInTree);
        Assert.False(battle.Hud.obj_qteMask.ActiveSelf || battle.Hud.anim_bossWarning.Object.ActiveSelf);
        Assert.EndsWith(":01:20", battle.Hud.txt_leftTime.text);
    }

    [Fact]
    public void Escape_skips_the_revival_countdown()
    {
        using var battle = StartBattle(OneKill);
        battle.Dispatch(new UGameEvent(EventTags.PlayerDead));
        // This key press was still meant for the battle.
        battle.Tap(Key.Escape);
        Assert.True(battle.IsOpen("RevivePanel"));
        battle.RunSeconds(1.5f);
        battle.Tap(Key.Escape);
        battle.RunSeconds(1);
        Assert.True(battle.IsOpen("GameResultPanel"));
    }

    /// <summary>Bosses make the player hammer the space bar, which also pays for a revival.</summary>
    [Fact]
    public void Hammering_a_key_from_the_fight_on_pays_for_no_revival()
    {
        using var battle = StartBattle(OneKill);
        UDataSupport.Instance.AddDiamond(20);
        battle.Dispatch(new UGameEvent(EventTags.PlayerDead));
        battle.Hammer(Key.Space);
        Assert.True(battle.IsOpen("RevivePanel"));

        battle.RunSeconds(0.5f);
        battle.Tap(Key.Space);
        battle.RunSeconds(0.5f);
        Assert.False(battle.IsOpen("RevivePanel"));
        Assert.Equal(0, UDataSupport.Instance.GetItemCount(Diamond));
    }

    /// <summary>A trap or a flame may defeat the last monster while the hero is down.</summary>
    [Fact]
    public void Monsters_that_die_before_the_heros_revival_count()
    {
        using var battle = StartBattle(OneKill);
        UDataSupport.Instance.AddDiamond(20);
        battle.RunSeconds(5);
        battle.Dispatch(new UGameEvent(EventTags.PlayerDead));
        battle.Dispatch(new KillEnemyEvent(EnemyType.Drevon));
        Assert.Empty(battle.Results);

        RevivePanel.Instance!.OnClickToRevive();
        var results = new List<bool>();
        battle.Hud.Listen<GameResultEvent>(GameResultEvent.EVENT_TAG, evt => results.Add(evt.isSuccess));
        battle.RunSeconds(3);
        Assert.Equal([true], results);
        Assert.False(LevelGoalManager.Instance!.IsFinishedLevelGoal(new() { chapterGoalType = ChapterGoalType.NoDead }));
    }

    [Fact]
    public void Monsters_that_die_before_the_next_hero_enters_count()
    {
        using var battle = new HudWorld(static profile =>
        {
            profile.gameMode = GameMode.终极试炼;
            LevelGoalManager.Instance!.CurLevelInfor.levelGoals = [OneKill];
        });
        battle.Profile.isGaming = true;
        UDataSupport.Instance.AddItemCount(Sael, 1);
        battle.Dispatch(new UGameEvent(EventTags.PlayerDead));
        battle.Dispatch(new KillEnemyEvent(EnemyType.Drevon));
        Assert.Empty(battle.Results);

        battle.Profile.FinalChallengeRoleId = Sael;
        FinalChallengeSelectRolePanel.Instance!.OnClickConfirm();
        var results = new List<bool>();
        battle.Hud.Listen<GameResultEvent>(GameResultEvent.EVENT_TAG, evt => results.Add(evt.isSuccess));
        battle.RunSeconds(3);
        Assert.Equal([true], results);
    }

    [Fact]
    public void After_the_fall_of_the_last_hero_the_final_challenge_can_be_ended()
    {
        using var battle = new HudWorld(static profile => profile.gameMode = GameMode.终极试炼);
        battle.Profile.isGaming = true;
        UDataSupport.Instance.AddItemCount(battle.Profile.FinalChallengeRoleId, 1);
        battle.Profile.RivalPlayerList = [.. battle.Profile.GetHaveRoleId().Where(hero => hero != battle.Profile.FinalChallengeRoleId)];
        battle.Dispatch(new UGameEvent(EventTags.PlayerDead));
        var heroSelection = FinalChallengeSelectRolePanel.Instance!;
        heroSelection.OnClickConfirm();
        Assert.True(heroSelection.btn_over.ActiveInTree);
        heroSelection.OnClickChallengeOver();
        battle.RunUntil(() => battle.IsOpen("FinalChallengeSelectPanel") && !battle.IsOpen("LoadingPanel"));
    }

    [Theory]
    [InlineData(25000, 20000, "X4", 1)]
    [InlineData(23500, 21000, "X5", 0.2857f)]
    [InlineData(9999, 500, "X1", 0.5f)]
    public void The_life_bar_of_a_boss_empties_layer_by_layer(int totalHealth, int health, string layers, float frontFill)
    {
        using var battle = StartBattle(OneKill);
        var boss = new BossInfo { show = true, enemyType = EnemyType.Sorvida, curHp = totalHealth, totalHp = totalHealth, totalShieldValue = 10 };
        battle.Dispatch(new BossHpChange(boss));
        battle.RunSeconds(0.5f);
        boss.curHp = health;
        battle.Dispatch(new BossHpChange(boss));
        battle.RunSeconds(0.5f);

        // The second bar belongs to the attack in the sky, and is hidden until then.
        foreach (var bar in (BossHpControl[])[battle.Hud.bossHpControl, battle.Hud.qte!.bossQteHpControl])
        {
            Assert.Equal(layers, bar.txt_bossBloodNum.text);
            var top = layers == "X1" ? bar.finallyHp : bar.hpParent.Child(bar.hpParent.ChildCount - 1).Object.Get<Image>()!;
            Assert.Equal(frontFill, top.fillAmount, 0.01f);
        }
    }

    [Fact]
    public void The_warning_of_a_boss_ends_with_its_fight_and_its_life_bar_with_its_death()
    {
        using var battle = StartBattle(OneKill);
        var boss = new BossInfo { show = true, enemyType = EnemyType.Sorvida, curHp = 500, totalHp = 500 };
        battle.Dispatch(new BossHpChange(boss));
        Assert.True(battle.Hud.obj_BossHp.ActiveSelf);
        battle.Dispatch(new EarlyWarningEvent(1));
        battle.RunSeconds(0.5f);
        Assert.True(battle.Hud.anim_bossWarning.Object.ActiveSelf);
        Assert.Equal(0, battle.Hud.frame.alpha);
        battle.RunSeconds(1);
        Assert.False(battle.Hud.anim_bossWarning.Object.ActiveSelf);
        Assert.Equal(1, battle.Hud.frame.alpha);

        boss.curHp = 0;
        battle.Dispatch(new BossHpChange(boss));
        Assert.False(battle.Hud.obj_BossHp.ActiveSelf);
    }

    [Fact]
    public void A_boss_that_comes_while_the_hero_is_down_has_its_life_bar_after_the_revival()
    {
        using var battle = StartBattle(OneKill);
        battle.Hud.Object.Hide();
        battle.Dispatch(new BossHpChange(new BossInfo { show = true, enemyType = EnemyType.Sorvida, curHp = 500, totalHp = 500 }));
        battle.Hud.Object.Show();
        Assert.True(battle.Hud.obj_BossHp.ActiveInTree);
        Assert.Equal(LevelGoalManager.Instance!.EnemyName(EnemyType.Sorvida), battle.Hud.txt_bossName.text);
    }

    private static HudWorld StartBattle(params LevelGoalManager.LevelGoal[] goals)
        => new(_ => LevelGoalManager.Instance!.levelInfors[1].levelGoals = goals);

    [Theory]
    [InlineData(-2, 0)]
    [InlineData(2.5f, 0)]
    [InlineData(0, 0.2f)]
    public void The_revival_screen_lights_the_fallen_hero_wherever_the_camera_moves(float z, float speed)
    {
        using var battle = new HudWorld { HeroPosition = new Vector3(0, 0, z) };
        var cameraRig = new SceneObject("rig").Transform;
        cameraRig.Position = new Vector3(5.25f, 0.62f, 0);
        var camera = new SceneObject("eye", cameraRig) { Tag = "MainCamera" }.Add<Camera>();
        camera.fieldOfView = 34;
        camera.Transform.LocalAngles = new Vector3(-7.7f, -90, 0);
        var initialPose = (camera.Transform.LocalPosition, camera.Transform.LocalRotation);

        RevivePanel.Show();
        for (var i = 0; i < 120; i++)
        {
            cameraRig.Position += new Vector3(0, 0, speed);
            battle.RunSeconds(Time.FrameStep);
        }

        var light = RevivePanel.Instance!.anim_bg;
        var heroPixel = camera.WorldToScreen(battle.HeroPosition);
        Assert.True(light.Rect!.TryScreenToLocal(new Vector2(heroPixel.X, heroPixel.Y), out var lightPosition));
        Assert.InRange(Vector2.Distance(lightPosition, light.center), 0, light.radius / 2);
        RevivePanel.Instance.HidePanelSelf(true);
        Assert.Equal(initialPose, (camera.Transform.LocalPosition, camera.Transform.LocalRotation));
    }
}
