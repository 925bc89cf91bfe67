using System.Numerics;

namespace Game.Tests;

/// <summary>What bosses do to the hero, and the scenes that he shares with them.</summary>
public sealed class HeroBossTests
{
    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void Every_hero_can_escape_a_stomp_and_play_the_scripted_boss_scenes(string heroName)
    {
        using var stage = new HeroStage(heroName);
        var hero = stage.Hero;
        stage.Battle.StopAttackPlayer = true;
        var boss = (ZorKelb)stage.Spawn("ZorKelb", hero.Transform.Position.Z + 3);
        boss.HP = 1e6f;
        boss.curHp = 1e6f;
        stage.Run(30);
        if (!hero.GetIsBossPlayer())
        {
            hero.SetBeStampede(boss);
            boss.ChangeStateOut(Enemy.StateType.Stampede);
            stage.Run(20);
            stage.Dispatch(new UGameEvent(EventTags.ClickToEscapeStampede));
            stage.RunToEndOf(PlayerStateType.BeStampede);
        }

        var life = boss.curHp;
        stage.Dispatch(new BossQTEEvent(BossQTEStep.Start));
        stage.RunUntil(() => hero.animator.State().IsName("QTE.Mid"));
        stage.Dispatch(new UGameEvent(EventTags.ClickQTEHurtSky));
        Assert.True(boss.curHp < life, "a tap in the sky does nothing");
        stage.Dispatch(new BossQTEEvent(BossQTEStep.End));
        stage.RunUntil(() => hero.IsGravity);
        // Without a camera here, nothing moves the hero to the stage.
        hero.Transform.Position = new Vector3(0, 3, 0);
        stage.RunToEndOf(PlayerStateType.QTE);

        stage.Dispatch(new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.ShowPlayerCamera }));
        Assert.True(hero.qteCameraLaser is { Object.ActiveInTree: true }, "the boss's camera is gone, and nobody shows a picture");
        stage.RunToEndOf(PlayerStateType.Laser);
    }

    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void Every_hero_can_escape_from_every_grab(string heroName)
    {
        using var stage = new HeroStage(heroName);
        var hero = stage.Hero;
        stage.Battle.StopAttackPlayer = true;
        var serpent = (ZorSylth)stage.Spawn("ZorSylth", hero.Transform.Position.Z + 3);
        hero.SetTailWind(serpent);
        Escape(serpent, PlayerStateType.TailWind);
        var crab = (Zorcrennith)stage.Spawn("Zorcrennith", hero.Transform.Position.Z + 3,
            static config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        hero.SetPlierClamp(crab, crab.Transform);
        Escape(crab, PlayerStateType.ClampForPlier);
        // Before the fight it lifts him up without his being able to struggle.
        stage.Dispatch(new ZorcrennithClampForShow(start: true));
        stage.Run(30);
        stage.Dispatch(new ZorcrennithClampForShow(start: false));
        stage.RunToEndOf(PlayerStateType.ClampForShow);

        hero.SetCrash((IBoxing)stage.Spawn("BrakmorEX", hero.Transform.Position.Z + 1));
        stage.Run(5);
        stage.Dispatch(new UGameEvent(EventTags.ClickToEscapeStampede));
        stage.Dispatch(new UGameEvent(EventTags.EndPunch));
        stage.RunToEndOf(PlayerStateType.Boxing);

        void Escape(Enemy grabber, PlayerStateType state)
        {
            grabber.ChangeStateOut(Enemy.StateType.Stampede);
            stage.RunUntil(() => hero.animator.State().IsName("Struggle"));
            // An earlier escape doesn't free him from the next grab.
            stage.Run(10);
            Assert.True(hero.animator.State().IsName("Struggle"));
            stage.Dispatch(new UGameEvent(EventTags.ClickToEscapeStampede));
            stage.RunToEndOf(state);
            grabber.Object.Hide();
        }
    }

    [Theory]
    [InlineData("ZorKelb", PlayerStateType.BeStampede, true), InlineData("ZorSylth", PlayerStateType.TailWind, true),
        InlineData("Zorcrennith", PlayerStateType.ClampForPlier, true)]
    // A hero who doesn't struggle is let go too, once the time is up.
    [InlineData("ZorKelb", PlayerStateType.BeStampede, false), InlineData("ZorSylth", PlayerStateType.TailWind, false),
        InlineData("Zorcrennith", PlayerStateType.ClampForPlier, false)]
    public void A_grab_lasts_until_the_escape_animation_ends_and_keeps_other_monsters_away(string kind, PlayerStateType grabState, bool isStruggling)
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        hero.HP = hero.curHp = 1e6f;
        var boss = stage.Spawn(kind, 3, static config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        var otherEnemy = stage.Spawn("Drevon", 6);
        stage.RunUntil(() => boss.IsBorned && otherEnemy.IsBorned);
        boss.IsGravity = true;
        boss.ChangeStateOut(Enemy.StateType.Stampede);
        if (boss is ZorKelb giant) hero.SetBeStampede(giant);
        else if (boss is ZorSylth serpent) hero.SetTailWind(serpent);
        else hero.SetPlierClamp((Zorcrennith)boss, boss.Transform);
        stage.RunUntil(() => hero.animator.State().IsName("Struggle"));
        Assert.Equal((Enemy.StateType.Stampede, Enemy.StateType.GoAway), (boss.curStateType, otherEnemy.curStateType));

        if (isStruggling) stage.Dispatch(new UGameEvent(EventTags.ClickToEscapeStampede));
        stage.RunUntil(() => boss.curStateType == Enemy.StateType.EndStampede);
        var escapeProgress = 0f;
        stage.RunUntil(() =>
        {
            if (hero.StateType == grabState) escapeProgress = hero.animator.State().NormalisedTime;
            return hero.StateType == PlayerStateType.Move;
        });
        if (isStruggling) Assert.True(escapeProgress > 0.8f, $"he is out of it after {escapeProgress:P0} of it");
        Assert.False(stage.Battle.StopAttackPlayer);
        stage.RunUntil(() => boss.curStateType != Enemy.StateType.EndStampede);
        Assert.Equal(isStruggling && boss is not ZorKelb, boss.curStateType is Enemy.StateType.Dizziness or Enemy.StateType.DownDizziness);
    }

    [Fact]
    public void A_hero_who_ignores_the_prompt_to_escape_from_a_boxer_is_punched_across_the_street()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        hero.HP = hero.curHp = 1e6f;
        var prompts = 0;
        hero.Listen<StampedeStart>(StampedeStart.StampedeStartTag, _ => prompts++);
        stage.Spawn("BrakmorEX", 5);
        stage.RunUntil(() => hero.StateType == PlayerStateType.Boxing, 900);
        var (startZ, life) = (hero.Transform.Position.Z, hero.curHp);
        stage.RunToEndOf(PlayerStateType.Boxing);
        Assert.InRange(startZ - hero.Transform.Position.Z, 4, 6);
        Assert.Equal((1, true), (prompts, hero.curHp < life));
    }

    [Theory]
    [InlineData(LaserQTEStep.Success), InlineData(LaserQTEStep.Fail)]
    public void After_a_laser_duel_the_other_monsters_are_visible_and_attack_again(LaserQTEStep result)
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        var (boss, otherEnemy) = (stage.Spawn("Drommok", 4), stage.Spawn("Drevon", 6));
        stage.RunUntil(() => boss.IsBorned && otherEnemy.IsBorned);
        var body = otherEnemy.bodyObjs[0];
        var isTapPhase = false;
        hero.Listen<BossLaserQTEEvent>(BossLaserQTEEvent.EVENT_TAG, evt => isTapPhase |= evt.info.step == LaserQTEStep.UIStart);
        stage.Dispatch(new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.ClickUI }));
        stage.RunUntil(() => isTapPhase);
        Assert.False(body.ActiveInTree);

        stage.Dispatch(new BossLaserQTEEvent(new LaserStepInfo { step = result }));
        Assert.Equal(result == LaserQTEStep.Success, boss.curHp <= 0);
        stage.RunUntil(() => body.ActiveInTree);
        hero.HP = hero.curHp = 1e6f;
        stage.RunUntil(() => otherEnemy.curStateType == Enemy.StateType.Attack, 900);
    }

    [Fact]
    public void The_hero_ignores_input_while_the_camera_shows_the_boss_that_enters()
    {
        using var stage = new HeroStage("dawn");
        CameraTests.NewRig(stage.Hero);
        stage.Spawn("Drommok", 4, static config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        stage.RunUntil(() => World.All<ComeInCamera>().Any(static shot => shot.Object.ActiveInTree));
        Assert.False(stage.Hero.CtlPlayer);
        stage.RunUntil(() => stage.Hero.CtlPlayer);
    }

    [Fact]
    public void A_boss_pulls_a_hero_within_its_reach()
    {
        using var stage = new HeroStage("dawn");
        var boss = stage.SpawnReady("Morvane", stage.Hero.Transform.Position.Z + 3);
        var pull = new SceneObject("pull", boss.Transform);
        pull.Hide();
        pull.Add<SwallowTarget>().attractRadius = 5;
        pull.Show();
        Assert.Equal(PlayerStateType.Adsorption, stage.Hero.StateType);
    }

    [Fact]
    public void A_hero_can_free_himself_from_the_shears_and_climb_the_stunned_Zorcrennith()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        var crab = (Zorcrennith)stage.Spawn("Zorcrennith", 0, static config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.Move);
        crab.CurStageI = 2;
        crab.CurSkill = Zorcrennith.Clamp;
        crab.Transform.Position = hero.Transform.Position - Vector3.UnitX * 1.4f;
        crab.Rotate(Vector3.UnitX);
        crab.ChangeStateOut(Enemy.StateType.Skill);
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.Stampede);
        stage.Dispatch(new UGameEvent(EventTags.ClickToEscapeStampede));
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.EndStampede);
        crab.ReceiveAttack(hero, new AttackParam { damage = crab.HP * 0.15f, hurtType = HurtType.Hurt1 });
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.DownDizziness);
        stage.RunUntil(() => hero.StateType == PlayerStateType.Move && hero.IsGround);
        Assert.Equal(stage.Battle.MiddleLaneX, hero.Transform.Position.X, 3);
        hero.SetJump();
        stage.RunUntil(() => hero.IsGround && hero.Transform.Position.Y > 1);
    }

    [Theory]
    [InlineData("ZorSylth"), InlineData("Zorcrennith")]
    public void The_camera_of_a_grab_is_off_after_a_stun_of_the_boss(string kind)
    {
        using var stage = new HeroStage("dawn");
        var boss = stage.SpawnReady(kind, 3, static config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        var camera = boss is ZorSylth serpent ? serpent.tailWindCamera! : ((Zorcrennith)boss).plierClampCamera!;
        boss.ChangeStateOut(Enemy.StateType.Stampede);
        stage.RunUntil(() => camera.Object.ActiveSelf);
        boss.ChangeStateOut(Enemy.StateType.Dizziness);
        stage.RunUntil(() => !camera.Object.ActiveSelf);
    }

    [Fact]
    public void A_hit_that_ends_the_leap_at_the_crab_gives_back_control()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        hero.dodgeRate = 0;
        stage.Dispatch(new UGameEvent(EventTags.ZorcrennithSlash));
        hero.CtlPlayer = false;
        stage.Run(5);
        hero.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt3 });
        stage.RunUntil(() => hero.StateType == PlayerStateType.Move);
        Assert.Equal((true, 1), (hero.CtlPlayer, (int)MathF.Round(hero.Transform.Forward.Z)));
    }

    [Fact]
    public void The_crabs_shears_do_not_catch_a_fallen_hero()
    {
        using var stage = new HeroStage("dawn");
        stage.Hero.dodgeRate = 0;
        stage.Hero.ReceiveAttack(null, new AttackParam { damage = 2 * stage.Hero.HP });
        stage.Dispatch(new ZorcrennithClampForShow(start: true));
        stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.WillDead);
    }

    [Fact]
    public void A_hero_killed_in_a_grab_is_free_after_his_revival()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        DataManager.Instance.savePassChapterI = 0;
        var boss = (ZorSylth)stage.Spawn("ZorSylth", hero.Transform.Position.Z + 3);
        hero.SetTailWind(boss);
        boss.ChangeStateOut(Enemy.StateType.Stampede);
        stage.RunUntil(() => hero.animator.State().IsName("TailWind.Over"));
        hero.ReceiveAttack(null, new AttackParam { damage = 2 * hero.HP });
        stage.RunUntil(() => hero.StateType == PlayerStateType.WillDead);
        hero.SetRelive();
        stage.RunUntil(() => hero.StateType == PlayerStateType.Move);
        Assert.True(hero.moveControl!.Enabled && !hero.Transform.IsBelow(boss.Transform));
    }

    /// <summary>A grab protects the boss only until the hero has escaped once; after that, his companion can kill it in the next one.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_boss_that_dies_in_a_grab_lets_the_hero_go(bool isSerpent)
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        hero.HP = hero.curHp = 1e6f;
        var boss = stage.SpawnReady(isSerpent ? "ZorSylth" : "ZorKelb", 3, static config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        boss.IsGravity = true;
        if (boss is ZorSylth serpent) hero.SetTailWind(serpent);
        else hero.SetBeStampede((ZorKelb)boss);
        boss.ChangeStateOut(Enemy.StateType.Stampede);
        stage.RunUntil(() => hero.animator.State().IsName("Struggle"));

        boss.ReceiveAttack(null, new AttackParam { damage = 2 * boss.HP, hurtType = HurtType.Hurt1 });
        stage.Run(5);

        Assert.False(hero.IsGrabbed);
    }

    /// <summary>The pool reuses the same hero in the next battle.</summary>
    [Fact]
    public void A_hero_held_at_the_end_of_a_battle_is_free_in_the_next_one()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        hero.attractSpeedRate = 1;
        hero.SetTriggerAdsorption(isStart: true, default, (int)PlayerStateType.BoxCatch);
        stage.Run(3);
        stage.Dispatch(new UGameEvent(EventTags.ClickExitGame));
        hero.Transform.Position = Vector3.Zero;
        hero.Object.Show();
        stage.RunUntil(() => hero.StateType == PlayerStateType.Move);
        Assert.Equal((0, true), (hero.Transform.Position.Z, hero.shadowTf!.Object.ActiveInTree));
        hero.SetMove(1);
        stage.RunUntil(() => hero.Transform.Position.Z > 1);
    }
}
