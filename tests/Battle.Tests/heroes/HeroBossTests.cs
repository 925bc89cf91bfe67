using System.Numerics;

namespace Game.Tests;

/// <summary>What bosses do to the hero, and the scenes that he shares with them.</summary>
public sealed class HeroBossTests
{
    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void Every_hero_can_escape_a_stomp_and_play_the_scripted_boss_scenes(string hero)
    {
        using var stage = new HeroStage(hero);
        var he = stage.Hero;
        stage.Battle.StopAttackPlayer = true;
        var boss = (ZorKelb)stage.Send("ZorKelb", he.Transform.Position.Z + 3);
        boss.HP = 1e6f;
        boss.curHp = 1e6f;
        stage.Run(30);
        if (!he.GetIsBossPlayer())
        {
            he.SetBeStampede(boss);
            boss.ChangeStateOut(Enemy.StateType.Stampede);
            stage.Run(20);
            stage.Tell(new UGameEvent(EventTags.ClickToEscapeStampede));
            stage.GoThrough(PlayerStateType.BeStampede);
        }

        var life = boss.curHp;
        stage.Tell(new BossQTEEvent(BossQTEStep.Start));
        stage.RunUntil(() => he.animator.State().IsName("QTE.Mid"));
        stage.Tell(new UGameEvent(EventTags.ClickQTEHurtSky));
        Assert.True(boss.curHp < life, "a tap in the sky does nothing");
        stage.Tell(new BossQTEEvent(BossQTEStep.End));
        stage.RunUntil(() => he.IsGravity);
        // Without a camera here, nothing moves the hero to the stage.
        he.Transform.Position = new Vector3(0, 3, 0);
        stage.GoThrough(PlayerStateType.QTE);

        stage.Tell(new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.ShowPlayerCamera }));
        Assert.True(he.qteCameraLaser is { Object.ActiveInTree: true }, "the boss's camera is gone, and nobody shows a picture");
        stage.GoThrough(PlayerStateType.Laser);
    }

    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void Every_hero_can_escape_from_every_grab(string hero)
    {
        using var stage = new HeroStage(hero);
        var he = stage.Hero;
        stage.Battle.StopAttackPlayer = true;
        var serpent = (ZorSylth)stage.Send("ZorSylth", he.Transform.Position.Z + 3);
        he.SetTailWind(serpent);
        Escape(serpent, PlayerStateType.TailWind);
        var crab = (Zorcrennith)stage.Send("Zorcrennith", he.Transform.Position.Z + 3, static plan => plan.enemyCome = EnemyComeAnimation.ComeAnimation);
        he.SetPlierClamp(crab, crab.Transform);
        Escape(crab, PlayerStateType.ClampForPlier);
        // Before the fight it lifts him up without his being able to struggle.
        stage.Tell(new ZorcrennithClampForShow(true));
        stage.Run(30);
        stage.Tell(new ZorcrennithClampForShow(false));
        stage.GoThrough(PlayerStateType.ClampForShow);

        he.SetCrash((IBoxing)stage.Send("BrakmorEX", he.Transform.Position.Z + 1));
        stage.Run(5);
        stage.Tell(new UGameEvent(EventTags.ClickToEscapeStampede));
        stage.Tell(new UGameEvent(EventTags.EndPunch));
        stage.GoThrough(PlayerStateType.Boxing);

        void Escape(Enemy holder, PlayerStateType state)
        {
            holder.ChangeStateOut(Enemy.StateType.Stampede);
            stage.RunUntil(() => he.animator.State().IsName("Struggle"));
            // An earlier escape doesn't free him from the next grab.
            stage.Run(10);
            Assert.True(he.animator.State().IsName("Struggle"));
            stage.Tell(new UGameEvent(EventTags.ClickToEscapeStampede));
            stage.GoThrough(state);
            holder.Object.Hide();
        }
    }

    [Theory]
    [InlineData("ZorKelb", PlayerStateType.BeStampede, true), InlineData("ZorSylth", PlayerStateType.TailWind, true),
        InlineData("Zorcrennith", PlayerStateType.ClampForPlier, true)]
    // A hero who doesn't struggle is let go too, once the time is up.
    [InlineData("ZorKelb", PlayerStateType.BeStampede, false), InlineData("ZorSylth", PlayerStateType.TailWind, false),
        InlineData("Zorcrennith", PlayerStateType.ClampForPlier, false)]
    public void A_grab_lasts_until_the_escape_animation_ends_and_keeps_other_monsters_away(string kind, PlayerStateType grip, bool struggles)
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        he.HP = he.curHp = 1e6f;
        var (boss, other) = (stage.Send(kind, 3, static plan => plan.enemyCome = EnemyComeAnimation.ComeAnimation), stage.Send("Drevon", 6));
        stage.RunUntil(() => boss.IsBorned && other.IsBorned);
        boss.IsGravity = true;
        boss.ChangeStateOut(Enemy.StateType.Stampede);
        if (boss is ZorKelb giant) he.SetBeStampede(giant);
        else if (boss is ZorSylth serpent) he.SetTailWind(serpent);
        else he.SetPlierClamp((Zorcrennith)boss, boss.Transform);
        stage.RunUntil(() => he.animator.State().IsName("Struggle"));
        Assert.Equal((Enemy.StateType.Stampede, Enemy.StateType.GoAway), (boss.curStateType, other.curStateType));

        if (struggles) stage.Tell(new UGameEvent(EventTags.ClickToEscapeStampede));
        stage.RunUntil(() => boss.curStateType == Enemy.StateType.EndStampede);
        var seen = 0f;
        stage.RunUntil(() =>
        {
            if (he.StateType == grip) seen = he.animator.State().NormalisedTime;
            return he.StateType == PlayerStateType.Move;
        });
        if (struggles) Assert.True(seen > 0.8f, $"he is out of it after {seen:P0} of it");
        Assert.False(stage.Battle.StopAttackPlayer);
        stage.RunUntil(() => boss.curStateType != Enemy.StateType.EndStampede);
        Assert.Equal(struggles && boss is not ZorKelb, boss.curStateType is Enemy.StateType.Dizziness or Enemy.StateType.DownDizziness);
    }

    [Fact]
    public void A_hero_who_ignores_the_prompt_to_escape_from_a_boxer_is_punched_across_the_street()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        he.HP = he.curHp = 1e6f;
        var prompts = 0;
        he.Listen<StampedeStart>(StampedeStart.StampedeStartTag, _ => prompts++);
        stage.Send("BrakmorEX", 5);
        stage.RunUntil(() => he.StateType == PlayerStateType.Boxing, 900);
        var (place, life) = (he.Transform.Position.Z, he.curHp);
        stage.GoThrough(PlayerStateType.Boxing);
        Assert.InRange(place - he.Transform.Position.Z, 4, 6);
        Assert.Equal((1, true), (prompts, he.curHp < life));
    }

    [Theory]
    [InlineData(LaserQTEStep.Success), InlineData(LaserQTEStep.Fail)]
    public void After_a_laser_duel_the_other_monsters_are_visible_and_attack_again(LaserQTEStep end)
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        var (boss, other) = (stage.Send("Drommok", 4), stage.Send("Drevon", 6));
        stage.RunUntil(() => boss.IsBorned && other.IsBorned);
        var body = other.bodyObjs[0];
        var taps = false;
        he.Listen<BossLaserQTEEvent>(BossLaserQTEEvent.EVENT_TAG, evt => taps |= evt.info.step == LaserQTEStep.UIStart);
        stage.Tell(new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.ClickUI }));
        stage.RunUntil(() => taps);
        Assert.False(body.ActiveInTree);

        stage.Tell(new BossLaserQTEEvent(new LaserStepInfo { step = end }));
        Assert.Equal(end == LaserQTEStep.Success, boss.curHp <= 0);
        stage.RunUntil(() => body.ActiveInTree);
        he.HP = he.curHp = 1e6f;
        stage.RunUntil(() => other.curStateType == Enemy.StateType.Attack, 900);
    }

    [Fact]
    public void The_hero_ignores_input_while_the_camera_shows_the_boss_that_enters()
    {
        using var stage = new HeroStage("dawn");
        CameraTests.NewRig(stage.Hero);
        stage.Send("Drommok", 4, static plan => plan.enemyCome = EnemyComeAnimation.ComeAnimation);
        stage.RunUntil(() => World.All<ComeInCamera>().Any(static shot => shot.Object.ActiveInTree));
        Assert.False(stage.Hero.CtlPlayer);
        stage.RunUntil(() => stage.Hero.CtlPlayer);
    }

    [Fact]
    public void A_boss_pulls_a_hero_within_its_reach()
    {
        using var stage = new HeroStage("dawn");
        var boss = stage.Send("Morvane", stage.Hero.Transform.Position.Z + 3);
        stage.RunUntil(() => boss.IsBorned);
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
        var he = stage.Hero;
        var crab = (Zorcrennith)stage.Send("Zorcrennith", 0, static plan => plan.enemyCome = EnemyComeAnimation.ComeAnimation);
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.Move);
        crab.CurStageI = 2;
        crab.CurSkill = Zorcrennith.Clamp;
        crab.Transform.Position = he.Transform.Position - Vector3.UnitX * 1.4f;
        crab.Rotate(Vector3.UnitX);
        crab.ChangeStateOut(Enemy.StateType.Skill);
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.Stampede);
        stage.Tell(new UGameEvent(EventTags.ClickToEscapeStampede));
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.EndStampede);
        crab.ReceiveAttack(he, new AttackParam { damage = crab.HP * 0.15f, hurtType = HurtType.Hurt1 });
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.DownDizziness);
        stage.RunUntil(() => he.StateType == PlayerStateType.Move && he.IsGround);
        Assert.Equal(stage.Battle.layerXs[0], he.Transform.Position.X, 3);
        he.SetJump();
        stage.RunUntil(() => he.IsGround && he.Transform.Position.Y > 1);
    }

    [Theory]
    [InlineData("ZorSylth"), InlineData("Zorcrennith")]
    public void The_camera_of_a_grab_is_off_after_a_stun_of_the_boss(string kind)
    {
        using var stage = new HeroStage("dawn");
        var boss = stage.Send(kind, 3, static plan => plan.enemyCome = EnemyComeAnimation.ComeAnimation);
        stage.RunUntil(() => boss.IsBorned);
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
        var he = stage.Hero;
        he.dodgeRate = 0;
        stage.Tell(new UGameEvent(EventTags.ZorcrennithSlash));
        he.CtlPlayer = false;
        stage.Run(5);
        he.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt3 });
        stage.RunUntil(() => he.StateType == PlayerStateType.Move);
        Assert.Equal((true, 1), (he.CtlPlayer, (int)MathF.Round(he.Transform.Forward.Z)));
    }

    [Fact]
    public void A_hero_killed_in_a_grab_is_free_after_his_revival()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        DataManager.Instance.savePassChapterI = 0;
        var boss = (ZorSylth)stage.Send("ZorSylth", he.Transform.Position.Z + 3);
        he.SetTailWind(boss);
        boss.ChangeStateOut(Enemy.StateType.Stampede);
        stage.RunUntil(() => he.animator.State().IsName("TailWind.Over"));
        he.ReceiveAttack(null, new AttackParam { damage = 2 * he.HP });
        stage.RunUntil(() => he.StateType == PlayerStateType.WillDead);
        he.SetRelive();
        stage.RunUntil(() => he.StateType == PlayerStateType.Move);
        Assert.True(he.moveControl!.Enabled && !he.Transform.IsBelow(boss.Transform));
    }

    /// <summary>Once the hero has broken free, the next grab doesn't protect the boss from his companions.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_boss_that_dies_in_a_grab_lets_the_hero_go(bool isSerpent)
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        he.HP = he.curHp = 1e6f;
        var boss = stage.Send(isSerpent ? "ZorSylth" : "ZorKelb", 3, static plan => plan.enemyCome = EnemyComeAnimation.ComeAnimation);
        stage.RunUntil(() => boss.IsBorned);
        boss.IsGravity = true;
        if (boss is ZorSylth serpent) he.SetTailWind(serpent);
        else he.SetBeStampede((ZorKelb)boss);
        boss.ChangeStateOut(Enemy.StateType.Stampede);
        stage.RunUntil(() => he.animator.State().IsName("Struggle"));

        boss.ReceiveAttack(null, new AttackParam { damage = 2 * boss.HP, hurtType = HurtType.Hurt1 });
        stage.Run(5);

        Assert.False(he.IsGrabbed);
    }

    /// <summary>The pool reuses the same hero in the next battle.</summary>
    [Fact]
    public void A_hero_held_at_the_end_of_a_battle_is_free_in_the_next_one()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        he.attractSpeedRate = 1;
        he.SetTriggerAdsorption(true, default, (int)PlayerStateType.BoxCatch);
        stage.Run(3);
        stage.Tell(new UGameEvent(EventTags.ClickExitGame));
        he.Transform.Position = Vector3.Zero;
        he.Object.Show();
        stage.RunUntil(() => he.StateType == PlayerStateType.Move);
        Assert.Equal((0, true), (he.Transform.Position.Z, he.shadowTf!.Object.ActiveInTree));
        he.SetMove(1);
        stage.RunUntil(() => he.Transform.Position.Z > 1);
    }
}
