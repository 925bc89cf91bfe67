namespace Game.Tests;

/// <summary>The HUD's bars, prompts and boss scenes, driven by the events of a simulated battle.</summary>
public sealed class PromptTests
{
    private readonly List<UGameEvent> events = [];

    private static GamePanel Hud => GamePanel.Instance!;

    private ScreensWorld OpenHud(int passedLevel = 5, params string[] eventTags)
    {
        var world = new ScreensWorld();
        world.Profile.gameMode = GameMode.剧情;
        world.Profile.chapterType = ChapterLevelType.斐恩篇;
        world.Profile.savePassChapterI = passedLevel;
        world.Profile.selectChapterI = 0;
        // The title would react to the same keys.
        world.Screens.HidePanel<MainPanel>();
        GamePanel.Open().Init();
        foreach (var tag in eventTags) Hud.Listen(tag, (_, evt) => events.Add(evt));
        return world;
    }

    private static void Dispatch(UGameEvent evt) => UGameEventDispatcher.dispatcherEvent(null, evt);

    [Fact]
    public void A_switch_pauses_the_battle_until_its_key_is_pressed()
    {
        using var world = OpenHud(5, StartOrgan.EVENT_TAG, EventTags.ClickToEscapeStampede);
        Dispatch(new StampedeStart(1));
        world.Run();
        world.Tap(Key.Space);
        world.Run();
        Assert.Equal(EventTags.ClickToEscapeStampede, Assert.Single(events)._TAG);
        Assert.False(Hud.obj_qteMask.ActiveSelf);

        Dispatch(new StartOrgan(new OrganStepInfo { step = OrganStep.NoticeUI }));
        world.Run(60);
        Assert.Equal(0, Time.Scale);
        Assert.True(Hud.obj_organBtn.ActiveInTree);
        world.Tap(Key.Space);
        world.Run();

        Assert.Equal(OrganStep.UIClick, ((StartOrgan)events[^1]).info.step);
        Assert.Equal(1, Time.Scale);
        Assert.False(Hud.obj_qteMask.ActiveSelf);
    }

    [Fact]
    public void The_escape_button_of_a_grab_replaces_the_skill_buttons()
    {
        using var world = OpenHud();
        var controls = Hud.obj_normal.Get<CanvasGroup>()!;
        world.RunUntil(() => controls.alpha == 1);
        Assert.False(Hud.obj_task.ActiveSelf);

        Dispatch(new StampedeStart(1));
        Assert.Equal(0, controls.alpha);
        world.Run(60);

        Assert.Equal(1, controls.alpha);
        Assert.False(Hud.obj_qteMask.ActiveSelf);
    }

    [Fact]
    public void Closing_the_hint_about_the_first_grab_shows_the_skills_again()
    {
        using var world = OpenHud(1);
        Dispatch(new StampedeStart(-1));
        Dispatch(new GuideEvent(GuideSteps.QuickResponse));
        world.Run(60);
        world.Tap(Key.Escape);
        world.Run();

        Assert.False(world.IsOpen("GuidePanel"));
        Assert.Equal(1, Hud.obj_normal.Get<CanvasGroup>()!.alpha);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_attack_in_the_sky_starts_only_if_its_prompt_is_answered_in_time(bool isAnswered)
    {
        using var world = OpenHud(5, BossQTEEvent.EVENT_TAG);
        Dispatch(new BossQTEEvent(BossQTEStep.NoticeUI));
        world.Run(60);
        Assert.Equal(0, Time.Scale);

        if (isAnswered) world.Tap(Key.Space);
        world.Run(45);

        Assert.Equal(1, Time.Scale);
        Assert.Equal(!isAnswered, Hud.qte!.obj_bossQteFailed.ActiveSelf);
        Assert.Equal(isAnswered, events.Any(evt => evt is BossQTEEvent { step: BossQTEStep.Start }));
    }

    [Fact]
    public void A_prompt_waits_while_the_game_is_paused()
    {
        using var world = OpenHud();
        Dispatch(new BossQTEEvent(BossQTEStep.NoticeUI));
        world.Run(30);
        StopPanel.Show();
        world.Run(150);
        world.Tap(Key.Escape);
        world.Run(30);
        Assert.True(Hud.qte!.obj_bossQteStart.ActiveInTree);

        world.Run(45);
        Assert.False(Hud.qte.obj_bossQteStart.ActiveInTree);
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(1, 2)]
    public void The_first_prompt_for_an_attack_in_the_sky_or_a_laser_duel_has_no_time_limit(int passedLevel, int level)
    {
        using var world = OpenHud(passedLevel);
        world.Profile.selectChapterI = level;
        if (level == 0) Dispatch(new BossQTEEvent(BossQTEStep.NoticeUI));
        else Dispatch(new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.NoticeUI }));
        world.Run(300);
        Assert.Equal(0, Time.Scale);
        Assert.True(world.IsOpen("GuidePanel"));

        world.Tap(Key.Space);
        world.Run();

        Assert.Equal(1, Time.Scale);
        Assert.False(world.IsOpen("GuidePanel"));
        Assert.False(Hud.qte!.obj_bossQteStart.ActiveSelf);
        Assert.False(Hud.qte.obj_lightFightQteStart.ActiveSelf);
    }

    /// <summary>Tapping every other second holds the boss's beam, until the time is up.</summary>
    [Theory]
    [InlineData(9, LaserQTEStep.Success, 2.5f)]
    [InlineData(1, LaserQTEStep.Fail, 6)]
    [InlineData(0, LaserQTEStep.Fail, 2.5f)]
    [InlineData(9, LaserQTEStep.Fail, 10.5f, 56)]
    public void Tapping_once_a_second_wins_the_laser_duel(int taps, LaserQTEStep finalStep, float seconds, int stepsBetweenTaps = 25)
    {
        using var world = OpenHud(5, BossLaserQTEEvent.EVENT_TAG);
        Dispatch(new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.NoticeUI }));
        world.Run(60);
        world.Tap(Key.Space);
        world.Run();
        Assert.Equal(LaserQTEStep.ClickUI, ((BossLaserQTEEvent)events[^1]).info.step);
        Dispatch(new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.ShowPlayerCamera, bossColor = LaserColor.EnemyGreen }));
        Assert.False(Hud.obj_normal.ActiveSelf);
        Dispatch(new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.UIStart, playerColor = LaserColor.PlayerBlue }));
        Assert.Equal([2, 6], Enumerable.Range(0, 7).Where(static beam => Hud.qte!.obj_lights[beam].ActiveInTree));

        for (var step = 0; step < seconds * 30; step++)
        {
            var isTapDue = step % stepsBetweenTaps == 0 && step / stepsBetweenTaps < taps;
            if (isTapDue) world.Tap(Key.J);
            world.Run();
        }

        Assert.Equal(finalStep, ((BossLaserQTEEvent)events[^1]).info.step);
        Assert.Equal((false, true), (Hud.qte!.obj_lightFightQTE.ActiveSelf, Hud.obj_normal.ActiveSelf));
    }

    [Fact]
    public void Leaving_a_laser_duel_stops_its_sound()
    {
        using var world = OpenHud();
        Dispatch(new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.UIStart }));
        Assert.True(SoundManager.self.loopAS.IsPlaying);

        Hud.HidePanelSelf();

        Assert.False(SoundManager.self.loopAS.IsPlaying);
    }

    [Fact]
    public void A_victory_ends_the_attack_in_the_sky()
    {
        using var world = OpenHud(5, BossQTEEvent.EVENT_TAG);
        Dispatch(new GameWinEvent(WinStep.NoticeUIShowBand));
        Assert.Empty(events);

        Dispatch(new BossQTEEvent(BossQTEStep.MidStart));
        Dispatch(new GameWinEvent(WinStep.NoticeUIShowBand));

        Assert.Equal(BossQTEStep.End, ((BossQTEEvent)events[^1]).step);
        Assert.False(Hud.qte!.obj_bossQteMid.ActiveSelf);
    }

    [Fact]
    public void The_counters_show_the_hits_of_the_current_combo()
    {
        using var world = OpenHud();
        Dispatch(new PlayerComboEvent(7));
        Assert.True(Hud.obj_combo.ActiveInTree);
        Assert.Equal(7, Hud.comboRoll.curNum);

        foreach (var hits in (int[])[3, 1])
        {
            Dispatch(new BossQTEEvent(BossQTEStep.MidStart));
            world.Run(10);
            for (var hit = 0; hit < hits; hit++)
            {
                world.Tap(Key.J);
                world.Run(10);
            }
            Assert.Equal(hits, Hud.qte!.qteComboNum.curNum);
        }
    }

    [Fact]
    public void The_shield_bar_of_a_boss_follows_its_shield()
    {
        using var world = OpenHud();
        Dispatch(new BossHpChange(new BossInfo { show = true, enemyType = EnemyType.Sorvida,
            curHp = 9, totalHp = 10, curShieldValue = 40, totalShieldValue = 100 }));
        world.Run(16);
        Assert.Equal(0.4f, Hud.img_bossDefense.fillAmount, 0.011f);

        Dispatch(new BossHpChange(new BossInfo { show = true, enemyType = EnemyType.Sorvida, curHp = 9, totalHp = 10 }));
        world.Run(16);
        Assert.Equal(0, Hud.img_bossDefense.fillAmount);
    }

    [Fact]
    public void A_hint_introduces_new_skills_while_the_battle_is_paused()
    {
        using var world = OpenHud(-1);
        Assert.DoesNotContain(Hud.skills, skill => skill.ActiveSelf);

        Dispatch(new GuideEvent(GuideSteps.Skill1));
        world.Run(5);
        Assert.Equal(0, Time.Scale);
        world.Run(65);
        Assert.Equal(0, Time.Scale);
        Assert.True(world.IsOpen("GuidePanel"));
        Assert.Equal([true, true, false], Hud.skills.Select(skill => skill.ActiveSelf));
        world.Tap(Key.U);
        world.Run();

        Assert.Equal(1, Time.Scale);
        Assert.False(world.IsOpen("GuidePanel"));
    }

    [Theory]
    [InlineData(-1, 0, Key.J)]
    [InlineData(9, 10, Key.T)]
    public void The_battle_waits_while_a_hint_introduces_a_button(int passedLevel, int level, Key key)
    {
        using var world = OpenHud(passedLevel);
        world.Profile.selectChapterI = level;
        if (passedLevel < 0) Dispatch(new GuideEvent(GuideSteps.Attack));
        else world.RunUntil(() => world.IsOpen("GuidePanel"));
        world.Run(30);
        Assert.Equal(0, Time.Scale);
        Assert.True(world.IsOpen("GuidePanel"));

        world.Tap(key);
        world.Run();

        Assert.Equal(1, Time.Scale);
        Assert.False(world.IsOpen("GuidePanel"));
    }

    [Fact]
    public void The_attack_in_the_air_is_taught_step_by_step()
    {
        using var world = OpenHud(1);
        Dispatch(new GuideEvent(GuideSteps.JumpAttack));
        foreach (var key in (Key[])[Key.K, Key.J])
        {
            world.Run(30);
            Assert.Equal(0, Time.Scale);
            Assert.True(world.IsOpen("GuidePanel"));
            world.Tap(key);
            world.Run();
            Assert.Equal(1, Time.Scale);
            Assert.False(world.IsOpen("GuidePanel"));
        }
    }

    [Fact]
    public void Skipping_the_animation_of_a_new_skill_still_shows_its_hint()
    {
        using var world = OpenHud(-1);
        Dispatch(new GuideEvent(GuideSteps.Skill1));
        world.Run(20);

        world.Tap(Key.Escape);
        world.Run(60);

        Assert.Equal(0, Time.Scale);
        Assert.True(world.IsOpen("GuidePanel"));
        Assert.True(Hud.skills[0].ActiveSelf);
    }

    [Fact]
    public void The_battle_map_shows_the_positions_of_all_fighters()
    {
        using var world = OpenHud();
        Hud.map.InitLevelInfo(new LevelInformation { startZ = 10, endZ = 110 });
        Hud.UpdateMap(true, 60, [10, 110]);
        Hud.UpdateMap(true, 60, [10]);

        var map = Hud.map;
        Assert.Equal((map.mapStart.AnchoredPosition.X + map.mapEnd.AnchoredPosition.X) / 2, map.playerPos.AnchoredPosition.X, 0.01f);
        var marker = Assert.Single(map.enemyParent.Children, static enemy => enemy.Object.ActiveSelf);
        Assert.Equal(map.mapStart.AnchoredPosition.X, ((UIRect)marker).AnchoredPosition.X, 0.01f);
        Assert.False(map.flag.ActiveSelf);
    }
}
