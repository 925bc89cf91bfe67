using System.Numerics;

namespace Game.Tests;

/// <summary>What a battle asks of a hero besides his blows. The clips and parts are each hero's own, so each goes through all of it.</summary>
public sealed class HeroSituationTests
{
    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void He_ends_a_beaten_monster_bursts_fires_his_beam_and_comes_in_for_another(string hero)
    {
        using var stage = new HeroStage(hero);
        var he = stage.Hero;
        foreach (var (state, begin) in (ReadOnlySpan<(PlayerStateType, Action)>)
            [(PlayerStateType.SkillForKO, Finish), (PlayerStateType.SkillForKO, () => he.SetSkillForLaserKO()),
                (PlayerStateType.ExplosiveGas, () => he.SetAnimation(PlayerStateType.ExplosiveGas)),
             (PlayerStateType.ChangePlayer, () => he.SetAnimation(PlayerStateType.ChangePlayer))])
        {
            var monster = stage.Put(he.Transform.Position.Z + 1.4f);
            he.ChangeRotation(true);
            stage.Run(2);
            begin();
            GoThrough(stage, state);
            Assert.True(monster.Hits.Count > 0, $"{state} meets nobody");
            monster.Object.Destroy();
            stage.Run(2);
        }

        void Finish()
        {
            stage.Battle.KOEnemy = stage.Battle.LevelEnemys[0];
            he.curSkillIForKO = 0;
            he.SetAnimation(PlayerStateType.SkillForKO);
        }
    }

    [Fact]
    public void His_beam_ends_though_the_finisher_is_pressed_meanwhile()
    {
        using var stage = new HeroStage("dawn");
        CameraTests.NewRig(stage.Hero);
        stage.Run();
        stage.Battle.KOEnemy = stage.Send("Drevon", stage.Hero.Transform.Position.Z + 2);
        Assert.True(stage.Hero.SetSkillForLaserKO());
        stage.Run(2);
        Assert.False(stage.Hero.SetSkillForKO());
        stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.Move);
        Assert.True(stage.Hero.SetSkillForKO());
        stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.Move);
    }

    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void He_opens_doors_pushes_and_climbs_boxes_falls_and_gets_up_again(string hero)
    {
        using var stage = new HeroStage(hero);
        var he = stage.Hero;
        Tell(new StartOrgan(new OrganStepInfo { step = OrganStep.UIClick }));
        GoThrough(stage, PlayerStateType.OpenDoor);

        var box = PutBox(he.Transform.Position.Z + 1.4f);
        WalkUntil(PlayerStateType.SokobanMove);
        var from = box.Transform.Position.Z;
        for (var i = 0; i < 30; i++) Walk();
        Assert.True(box.Transform.Position.Z > from + 0.3f, "the box stays where it is");
        he.StopMove();
        he.SetJump();
        stage.RunUntil(() => he.StateType == PlayerStateType.Move);

        box.isNeedClimb = true;
        WalkUntil(PlayerStateType.ClimbWall);
        he.StopMove();
        GoThrough(stage, PlayerStateType.ClimbWall);
        Assert.InRange(he.Transform.Position.Y, 0.9f, 1.3f);

        he.curHp = 0;
        he.SetAnimation(PlayerStateType.Dead);
        stage.RunUntil(() => he.StateType == PlayerStateType.WillDead);
        he.SetRelive();
        GoThrough(stage, PlayerStateType.Relive);
        Assert.Equal(he.HP, he.curHp);

        void Walk()
        {
            he.SetMove(1);
            stage.Run();
        }

        void WalkUntil(PlayerStateType state)
        {
            for (var left = 90; he.StateType != state; left--)
            {
                Assert.True(left > 0, $"he walks on in {he.StateType} and never comes to {state}");
                Walk();
            }
        }
    }

    [Fact]
    public void At_an_edge_a_box_stops_instead_of_hanging_in_the_air()
    {
        const float top = 2.5f, edge = 3;
        using var stage = new HeroStage("dawn");
        HeroWorld.AddGround(new Vector3(0, top - 0.5f, 0), new Vector3(3, 1, 2 * edge));
        stage.Hero.Transform.Position = new Vector3(0, top + 0.05f, 0);
        var box = PutBox(1.4f).Transform;
        box.Position += new Vector3(0, top, 0);
        for (var steps = 0; steps < 90; steps++)
        {
            stage.Hero.SetMove(1);
            stage.Run();
        }
        Assert.InRange(box.Position.Z, edge - 0.2f, edge + 0.1f);
        Assert.InRange(stage.Hero.Transform.Position.Y, top, top + 0.1f);
    }

    [Fact]
    public void Stunned_in_a_second_jump_he_falls()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        he.SetJump();
        stage.Run(4);
        he.SetJump();
        stage.RunUntil(() => he.JumpCount == 2);
        stage.Run(2);
        he.dodgeRate = 0;
        he.ReceiveAttack(null, new AttackParam { attackbuff = AttackBuff.眩晕, buffLevel = 1 });
        stage.RunUntil(() => he.IsGround);
        Assert.Equal(PlayerStateType.Stun, he.StateType);
    }

    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void He_gets_out_of_the_hands_of_bosses_and_shares_their_shows(string hero)
    {
        using var stage = new HeroStage(hero);
        var he = stage.Hero;
        stage.Battle.StopAttackPlayer = true;
        var boss = (ZorKelb)stage.Send("ZorKelb", he.Transform.Position.Z + 3);
        (boss.HP, boss.curHp) = (1e6f, 1e6f);
        stage.Run(30);
        if (!he.GetIsBossPlayer())
        {
            he.SetBeStampede(boss);
            boss.ChangeStateOut(Enemy.StateType.Stampede);
            stage.Run(20);
            Tell(new UGameEvent(EventTags.ClickToEscapeStampede));
            GoThrough(stage, PlayerStateType.BeStampede);
        }

        var life = boss.curHp;
        Tell(new BossQTEEvent(BossQTEStep.Start));
        stage.RunUntil(() => he.animator.State().IsName("QTE.Mid"));
        Tell(new UGameEvent(EventTags.ClickQTEHurtSky));
        Assert.True(boss.curHp < life, "a tap in the sky does nothing");
        Tell(new BossQTEEvent(BossQTEStep.End));
        stage.RunUntil(() => he.IsGravity);
        // There is no camera here that knows where the stage is.
        he.Transform.Position = new Vector3(0, 3, 0);
        GoThrough(stage, PlayerStateType.QTE);

        Tell(new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.ShowPlayerCamera }));
        Assert.True(he.qteCameraLaser is { Object.ActiveInTree: true }, "the boss's camera is gone, and nobody shows a picture");
        GoThrough(stage, PlayerStateType.Laser);
    }

    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void He_tears_himself_out_of_a_tail_pliers_and_fists(string hero)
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

        he.SetCrash((IBoxing)stage.Send("BrakmorEX", he.Transform.Position.Z + 1));
        stage.Run(5);
        Tell(new UGameEvent(EventTags.ClickToEscapeStampede));
        Tell(new UGameEvent(EventTags.EndPunch));
        GoThrough(stage, PlayerStateType.Boxing);

        void Escape(Enemy holder, PlayerStateType state)
        {
            holder.ChangeStateOut(Enemy.StateType.Stampede);
            stage.RunUntil(() => he.animator.State().IsName("Struggle"));
            Tell(new UGameEvent(EventTags.ClickToEscapeStampede));
            GoThrough(stage, state);
            holder.Object.Hide();
        }
    }

    [Theory]
    [InlineData("ZorKelb", PlayerStateType.BeStampede), InlineData("ZorSylth", PlayerStateType.TailWind),
        InlineData("Zorcrennith", PlayerStateType.ClampForPlier)]
    public void Who_has_him_keeps_him_until_he_is_seen_to_tear_himself_out_and_all_others_go(string kind, PlayerStateType grip)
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

        Tell(new UGameEvent(EventTags.ClickToEscapeStampede));
        stage.RunUntil(() => boss.curStateType == Enemy.StateType.EndStampede);
        var seen = 0f;
        stage.RunUntil(() =>
        {
            if (he.StateType == grip) seen = he.animator.State().NormalisedTime;
            return he.StateType == PlayerStateType.Move;
        });
        Assert.True(seen > 0.8f, $"he is out of it after {seen:P0} of it");
        Assert.False(stage.Battle.StopAttackPlayer);
    }

    /// <summary>What he has sent on its way may win while he falls, and ice may hold him.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void Whatever_befalls_him_as_he_wins_the_result_comes(bool falls)
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        (DataManager.Instance.savePassChapterI, he.dodgeRate) = (5, 0);
        var told = new List<string>();
        UGameEventDispatcher.addListener(EventTags.PlayerDead, (_, _) => told.Add("defeat"));
        UGameEventDispatcher.addListener(GameWinEvent.EVENT_TAG, (_, evt) =>
        {
            if (evt is GameWinEvent { step: WinStep.NoticeUIShowStory }) Tell(new GameWinEvent(WinStep.UIEndStory));
            if (evt is GameWinEvent { step: WinStep.NoticeUIShowResult }) told.Add("victory");
        });
        he.ReceiveAttack(null, falls ? new AttackParam { damage = 1e9f } : new AttackParam { attackbuff = AttackBuff.冰冻, buffLevel = 1 });
        if (he.curDebuff.GetValueOrDefault(AttackBuff.冰冻) is { } ice) ice.duration = 60;
        Tell(new GameResultEvent(true));
        stage.RunUntil(() => he.StateType == PlayerStateType.Win);
        he.RemoveBuff(AttackBuff.冰冻);
        stage.RunUntil(() => told.Count > 0);
        Assert.Equal(["victory"], told);
    }

    [Fact]
    public void His_companion_triumphs_with_him_and_the_result_comes_once()
    {
        using var stage = new HeroStage("tempest");
        DataManager.Instance.savePassChapterI = 5;
        Tell(new UGameEvent(EventTags.InitPet));
        var pet = stage.Battle.curPet!;
        stage.RunUntil(() => pet.StateType == PlayerStateType.Move);
        var results = 0;
        UGameEventDispatcher.addListener(GameWinEvent.EVENT_TAG, (_, evt) => results += evt is GameWinEvent { step: WinStep.NoticeUIShowResult } ? 1 : 0);
        Tell(new GameResultEvent(true));
        Tell(new GameWinEvent(WinStep.UIEndStory));
        stage.RunUntil(() => results > 0);
        stage.Run(60);
        Assert.Equal((PlayerStateType.Win, 1), (pet.StateType, results));
    }

    [Fact]
    public void The_rune_of_revival_raises_him_once_and_is_seen_meanwhile()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        (DataManager.Instance.savePassChapterI, he.dodgeRate) = (3, 0);
        Fall();
        Assert.True(he.curDebuff[AttackBuff.符文复活].effectObj.Exists());
        stage.RunUntil(() => he.StateType == PlayerStateType.Move);
        Assert.False(he.HasDebuff(AttackBuff.符文复活));
        Fall();
        Assert.Equal(PlayerStateType.WillDead, he.StateType);

        void Fall()
        {
            he.runeIndirectBuff[(int)AttackBuff.符文复活] = 1;
            he.ReceiveAttack(null, new AttackParam { damage = 1e9f });
            stage.RunUntil(() => he.StateType == PlayerStateType.Relive || stage.Battle.CurGameState == GameState.Fail);
        }
    }

    [Fact]
    public void A_friend_who_gets_up_again_doesnt_undo_the_users_defeat()
    {
        using var stage = new HeroStage("dawn");
        stage.Hero.roleBaseType = RoleBaseType.AidPlayer;
        stage.Battle.CurGameState = GameState.Fail;
        stage.Hero.SetRelive();
        Assert.Equal((PlayerStateType.Relive, GameState.Fail), (stage.Hero.StateType, stage.Battle.CurGameState));
    }

    [Fact]
    public void Thrown_down_he_gets_up_properly_though_a_light_blow_follows()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        (DataManager.Instance.savePassChapterI, he.dodgeRate) = (3, 0);
        he.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt3 });
        stage.Run(8);
        he.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt1 });
        stage.RunUntil(() => he.StateType != PlayerStateType.Hurt);
        Assert.Equal(PlayerStateType.WakeUp, he.StateType);
    }

    [Fact]
    public void Who_changes_places_in_mid_blow_takes_the_wall_before_a_boss_along()
    {
        using var stage = new HeroStage("dawn");
        var boss = stage.Send("Drommok", 4);
        stage.Hero.SetAttack();
        stage.RunUntil(() => boss.Block.ActiveSelf);
        stage.Hero.BeChangedPlayer();
        Assert.False(boss.Block.ActiveSelf);
    }

    [Fact]
    public void Who_changed_places_in_mid_skill_begins_the_next_one_anew()
    {
        using var stage = new HeroStage("dawn");
        var (he, boss) = (stage.Hero, stage.Send("Drommok", 4));
        foreach (var begin in (Action[])[() => he.SetSkill(0), Finish])
        {
            for (var times = 0; times < 2; times++)
            {
                begin();
                stage.RunUntil(() => boss.Block.ActiveSelf);
                he.BeChangedPlayer();
                Assert.Null(stage.Battle.KOEnemy);
                he.Object.Show();
                stage.RunUntil(() => he.StateType == PlayerStateType.Move);
            }
        }

        void Finish()
        {
            (stage.Battle.KOEnemy, he.curSkillIForKO) = (boss, 0);
            he.SetAnimation(PlayerStateType.SkillForKO);
        }
    }

    /// <summary>A held skill goes round again and again, also in the very step in which he leaves.</summary>
    [Fact]
    public void Who_changed_places_while_he_held_a_skill_can_use_the_next_one()
    {
        using var stage = new HeroStage("volt");
        for (var held = 16; held < 25; held++)
        {
            UseAndLeave(held);
            UseAndLeave(3);
        }

        void UseAndLeave(int steps)
        {
            stage.Hero.SetSkill(0);
            stage.Run(steps);
            Assert.Equal(PlayerStateType.Skill, stage.Hero.StateType);
            stage.Hero.BeChangedPlayer();
            stage.Hero.Object.Show();
            stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.Move);
        }
    }

    [Fact]
    public void Who_changed_places_in_a_second_jump_comes_down_where_he_appears()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        he.SetJump();
        stage.Run(4);
        he.SetJump();
        stage.RunUntil(() => he.JumpCount == 2);
        stage.Run(2);
        he.BeChangedPlayer();
        var place = he.Transform.Position.Z;
        he.Object.Show();
        stage.RunUntil(() => he.StateType == PlayerStateType.Move && he.IsGround);
        Assert.Equal(place, he.Transform.Position.Z, 0.01f);
    }

    /// <summary>In the sky the picture would stay black, for all cameras are his; during the duel the monsters would fight on.</summary>
    [Fact]
    public void Nobody_takes_his_place_in_a_show_with_a_boss()
    {
        foreach (var begin in (UGameEvent[])[new BossQTEEvent(BossQTEStep.Start), new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.ClickUI })])
        {
            using var stage = new HeroStage("dawn");
            stage.Send("Drommok", 6);
            Tell(begin);
            stage.Run(5);
            Tell(new UGameEvent(EventTags.UIChangePlayer));
            stage.Run(5);
            Assert.Equal((stage.Hero, true), (stage.Battle.curPlayer, stage.Hero.Object.ActiveSelf));
            Assert.NotEqual(PlayerStateType.ChangePlayer, stage.Hero.StateType);
        }
    }

    [Fact]
    public void Held_in_the_shears_he_taps_himself_free_and_climbs_the_dizzy_crab()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        var crab = (Zorcrennith)stage.Send("Zorcrennith", 0, static plan => plan.enemyCome = EnemyComeAnimation.ComeAnimation);
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.Move);
        (crab.CurStageI, crab.CurSkill) = (2, Zorcrennith.Clamp);
        crab.Transform.Position = he.Transform.Position - Vector3.UnitX * 1.4f;
        crab.Rotate(Vector3.UnitX);
        crab.ChangeStateOut(Enemy.StateType.Skill);
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.Stampede);
        Tell(new UGameEvent(EventTags.ClickToEscapeStampede));
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.EndStampede);
        crab.ReceiveAttack(he, new AttackParam { damage = crab.HP * 0.15f, hurtType = HurtType.Hurt1 });
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.DownDizziness);
        stage.RunUntil(() => he.StateType == PlayerStateType.Move && he.IsGround);
        he.SetJump();
        stage.RunUntil(() => he.IsGround && he.Transform.Position.Y > 1);
    }

    [Fact]
    public void Carried_off_and_beaten_there_he_stands_up_free()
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

    /// <summary>The pool lends the same hero to the next battle.</summary>
    [Fact]
    public void Who_leaves_a_battle_while_something_holds_him_is_free_in_the_next()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        he.attractSpeedRate = 1;
        he.SetTriggerAdsorption(true, default, (int)PlayerStateType.BoxCatch);
        stage.Run(3);
        Tell(new UGameEvent(EventTags.ClickExitGame));
        he.Transform.Position = Vector3.Zero;
        he.Object.Show();
        stage.RunUntil(() => he.StateType == PlayerStateType.Move);
        Assert.Equal((0, true), (he.Transform.Position.Z, he.shadowTf!.Object.ActiveInTree));
        he.SetMove(1);
        stage.RunUntil(() => he.Transform.Position.Z > 1);
    }

    [Theory]
    [InlineData(RoleBaseType.Pet)]
    [InlineData(RoleBaseType.AidPlayer)]
    public void Who_helps_him_stays_on_the_road_while_he_strikes_a_boss_in_the_sky(RoleBaseType kind)
    {
        using var stage = new HeroStage("tempest");
        Tell(new UGameEvent(EventTags.InitPet));
        var helper = kind == RoleBaseType.Pet ? stage.Battle.curPet! : NewFriend(stage);
        stage.RunUntil(() => helper.StateType == PlayerStateType.Move);
        var boss = stage.Send("VaelSylth", stage.Hero.Transform.Position.Z + 4);
        stage.RunUntil(() => boss.IsBorned);
        boss.HP = boss.curHp = 1e6f;
        stage.Battle.IsInAttack = true;
        stage.Run(60);
        Tell(new BossQTEEvent(BossQTEStep.Start));
        stage.RunUntil(() => stage.Hero.animator.State().IsName("QTE.Mid"));
        var life = boss.curHp;
        stage.Run(120);
        Assert.InRange(stage.Hero.Transform.Position.Y, 1000, 1001);
        Assert.InRange(helper.Transform.Position.Y, 0, 1);
        Assert.Equal(life, boss.curHp);
    }

    [Fact]
    public void Only_he_leaps_to_cut_the_great_crab()
    {
        using var stage = new HeroStage("tempest");
        Tell(new UGameEvent(EventTags.InitPet));
        var pet = stage.Battle.curPet!;
        stage.RunUntil(() => pet.StateType == PlayerStateType.Move);
        Tell(new UGameEvent(EventTags.ZorcrennithSlash));
        Assert.Equal((PlayerStateType.JumpForSlash, PlayerStateType.Move), (stage.Hero.StateType, pet.StateType));
    }

    [Fact]
    public void Each_skill_of_his_companion_hurts_and_then_rests()
    {
        using var stage = new HeroStage("tempest");
        Tell(new UGameEvent(EventTags.InitPet));
        var pet = stage.Battle.curPet!;
        stage.RunUntil(() => pet.StateType == PlayerStateType.Move);
        pet.atBrain!.Enabled = false;
        for (var skill = 0; skill < pet.skills.Length; skill++)
        {
            var monster = stage.Send("Drevon", pet.Transform.Position.Z + 1.5f);
            pet.ChangeRotation(true);
            Assert.True(pet.SetSkill(skill) && pet.CheckSkillCD(skill) > 0);
            stage.RunUntil(() => monster.curHp < monster.HP, 60);
            monster.Object.Hide();
            stage.RunUntil(() => pet.StateType == PlayerStateType.Move);
        }
    }

    [Fact]
    public void A_button_plays_the_skill_that_the_player_has_put_there()
    {
        const int hero = 505, last = 3;
        using var stage = new HeroStage("dawn");
        var profile = DataManager.Instance;
        UDataSupport.Instance!.UpgradeItemLevel(profile.GetPlayerQualityId(hero), 3);
        profile.PlayerUsedSkill(hero, profile.GetSkillDamageId(hero, last), 1);
        stage.Battle.InitPlayer(hero);
        var chosen = stage.Battle.curPlayer!;
        chosen.Object.Show();
        stage.RunUntil(() => chosen.StateType == PlayerStateType.Move && chosen.IsGround);
        var cooling = -1;
        chosen.Listen<StartSkillCD>(StartSkillCD.EVENT_TAG, evt => cooling = evt.skillPos);
        var buttons = new FightImplemention();
        Assert.True(buttons.SetSkill(1) && buttons.CheckSkillCD(1) > 0);
        Assert.Equal((last, 1), (chosen.CurSkill, cooling));
        // The skill that it replaced has no level in this battle.
        Assert.Equal(0, chosen.skillLevels[1]);
    }

    [Fact]
    public void Asked_for_while_another_skill_ends_his_companion_strikes_too()
    {
        const int together = 2;
        using var stage = new HeroStage("tempest");
        Tell(new UGameEvent(EventTags.InitPet));
        var pet = stage.Battle.curPet!;
        stage.RunUntil(() => pet.StateType == PlayerStateType.Move);
        stage.Hero.SetSkill(0);
        stage.RunUntil(() =>
        {
            stage.Hero.SetSkill(together);
            return stage.Hero.willSkillI == together;
        });
        stage.RunUntil(() => stage.Hero.CurSkill == together);
        Assert.Equal((PlayerStateType.Skill, together), (pet.StateType, pet.CurSkill));
    }

    /// <summary>Pressed and let go before the charge begins, or while another skill still runs.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_charge_that_nobody_holds_stays_small_and_begins_small_after_a_full_one(bool queued)
    {
        const int charged = 1;
        using var stage = new HeroStage("tempest");
        var he = stage.Hero;
        var effects = he.Object.GetInChildren<CheckCharge>(true)!.chargeEffect;
        he.SetSkill(charged);
        stage.RunUntil(() => he.StateType == PlayerStateType.Move);
        Assert.Equal(2, he.chargeLevel);

        if (queued)
        {
            he.SetSkill(0);
            stage.RunUntil(() =>
            {
                he.SetSkill(charged);
                return he.willSkillI == charged;
            });
        }
        else
        {
            he.SetSkill(charged);
        }
        he.SetCharge(charged);
        stage.RunUntil(() => effects[0].ActiveInTree);
        Assert.Single(effects, static effect => effect.ActiveInTree);
        stage.RunUntil(() => he.StateType == PlayerStateType.Move);
        Assert.Equal((charged, 0), (he.CurSkill, he.chargeLevel));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(-1, false)]
    [InlineData(1, true)]
    public void In_a_skill_that_goes_there_and_back_the_player_may_steer(float way, bool isRight)
    {
        using var stage = new HeroStage("dart");
        stage.Hero.SetSkill(0);
        stage.RunUntil(() =>
        {
            if (way != 0 && stage.Hero.StateType == PlayerStateType.Skill) stage.Hero.SetMove(way);
            return stage.Hero.StateType == PlayerStateType.Move;
        });
        Assert.Equal(isRight, stage.Hero.IsLookRight);
    }

    [Fact]
    public void A_dash_through_everybody_spares_a_friend()
    {
        const int hunt = 3;
        using var stage = new HeroStage("comet");
        var friend = NewFriend(stage);
        friend.atBrain!.Enabled = false;
        stage.RunUntil(() => friend.StateType == PlayerStateType.Move);
        var foe = stage.Send("Drevon", stage.Hero.Transform.Position.Z + 3);
        stage.Hero.SetSkill(hunt);
        stage.RunUntil(() => foe.curHp < foe.HP);
        Assert.Equal(friend.HP, friend.curHp);
    }

    /// <summary>The call belongs to the wind-up and is longer than that.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void His_call_is_heard_to_its_end_unless_the_skill_is_broken_off(int skill)
    {
        using var stage = new HeroStage("volt");
        var voice = Content.Template("Objects/Sound")!.Copy().Get<SoundManager>()!.speakAS;
        stage.Hero.SetSkill(skill);
        stage.RunUntil(() => stage.Hero.curSkillStep == SkillStep.Mid);
        stage.Run(2);
        Assert.True(voice.IsPlaying);
        stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.Move);

        stage.Hero.SetSkill(skill);
        stage.RunUntil(() => voice.IsPlaying && voice.Time < 0.1f);
        stage.Hero.skills[skill].isCanBeBreak = true;
        stage.Hero.SetAnimation(PlayerStateType.Hurt);
        stage.Run(2);
        Assert.False(voice.IsPlaying);
    }

    /// <summary>A road is made of boards, and what moves along with a hero keeps to them.</summary>
    [Fact]
    public void A_thrown_shield_flies_at_the_height_of_the_chest()
    {
        const int thrown = 1;
        using var stage = new HeroStage("tide");
        var road = new SceneObject("road") { Layer = ConstData.GroundLayer };
        road.Transform.LocalScale = new Vector3(10, 1, 60);
        road.Transform.Position = new Vector3(0, 1.5f, 0);
        road.Add<GroundBoard>();
        stage.Hero.Transform.Position = new Vector3(0, 2.05f, 0);
        stage.RunUntil(() => stage.Hero.curGroundBoard != null && stage.Hero.IsGround);
        stage.Hero.SetSkill(thrown);
        DoMoveOnPlayer? shield = null;
        stage.RunUntil(() => (shield = World.All<DoMoveOnPlayer>().FirstOrDefault(static part => part.Object.ActiveInTree)) != null);
        for (var steps = 0; steps < 10; steps++)
        {
            Assert.InRange(shield!.Transform.TransformPoint(shield.Get<ContactBox>()!.center).Y, 2.7f, 3.3f);
            stage.Run();
        }
    }

    [Fact]
    public void When_his_companion_leaves_with_him_nobody_strikes_at_its_place()
    {
        using var stage = new HeroStage("tempest");
        Tell(new UGameEvent(EventTags.InitPet));
        var monster = stage.Send("Drevon", 30);
        monster.target = stage.Battle.curPet;
        stage.Hero.ReceiveAttack(null, new AttackParam { damage = 2 * stage.Hero.HP, hurtType = HurtType.Hurt3 });
        stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.WillDead);
        Assert.Equal((false, stage.Hero), (stage.Battle.curPet!.Object.ActiveSelf, monster.target));
    }

    [Theory]
    [InlineData(false, PlayerStateType.Move)]
    [InlineData(true, PlayerStateType.Dead)]
    public void A_spring_throws_him_to_its_end_once(bool diesOnTheWay, PlayerStateType lands)
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        PutSpring(0);
        stage.RunUntil(() => he.StateType == PlayerStateType.RollLoop);
        stage.Run(10);
        Assert.True(he is { CtlPlayer: false, Transform.Position.Y: > 1 });
        if (diesOnTheWay) he.ReceiveAttack(null, new AttackParam { damage = 2 * he.HP, hurtType = HurtType.Hurt1 });
        stage.RunUntil(() => he.pathTF == null);
        stage.Run();
        Assert.Equal((lands, !diesOnTheWay), (he.StateType, he.CtlPlayer));
        Assert.InRange(he.Transform.Position.Z, 7.5f, 8.5f);
        if (diesOnTheWay) return;
        he.Transform.Position = Vector3.Zero;
        stage.Run(10);
        Assert.Equal(PlayerStateType.Move, he.StateType);
    }

    [Fact]
    public void A_companion_who_lands_on_a_spring_leaves_it_to_his_keeper()
    {
        using var stage = new HeroStage("tempest");
        PutSpring(stage.Hero.Transform.Position.Z + 2);
        Tell(new UGameEvent(EventTags.InitPet));
        stage.RunUntil(() => stage.Battle.curPet!.StateType == PlayerStateType.Move);
        stage.RunUntil(() =>
        {
            stage.Hero.SetMove(1);
            return stage.Hero.StateType == PlayerStateType.RollLoop;
        });
    }

    [Fact]
    public void A_hero_on_trial_comes_with_a_life_of_his_own_though_another_lies_on_the_bench()
    {
        const int tried = 500, fallen = 505;
        using var stage = new HeroStage("dawn");
        stage.Battle.playerNames = [new ItemId_PrefabName { itemId = tried, prefabName = "pyre" }];
        DataManager.Instance.playerHPInfo = new DataManager.PlayerHPInfo(900, 0, fallen);
        Tell(new TryEvent((RolesId)tried, TryStep.NoticeGame));
        Assert.Equal((tried, stage.Battle.curPlayer!.HP), ((int)stage.Battle.curPlayer.roleType, stage.Battle.curPlayer.curHp));
    }

    /// <summary>The heroes of earlier battles come again, and not always on the same side.</summary>
    [Fact]
    public void A_friend_who_becomes_the_users_hero_leads_himself_and_in_a_duel_nobody_leads_him()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        he.roleBaseType = RoleBaseType.AidPlayer;
        he.IsAutoFight = true;
        he.roleBaseType = RoleBaseType.Player;
        he.IsAutoFight = true;
        Assert.IsType<ATBrain>(Assert.Single(he.Object.GetAllInChildren<ATBrain>(true), static brain => brain.Enabled));
        DataManager.Instance.gameMode = GameMode.PVP;
        he.IsAutoFight = false;
        Assert.DoesNotContain(he.Object.GetAllInChildren<ATBrain>(true), static brain => brain.Enabled);
    }

    [Fact]
    public void A_whirlwind_holds_whom_it_draws_in_and_turns_them_about()
    {
        using var stage = new HeroStage("dart");
        var foe = stage.Send("Drevon", 4);
        foe.HP = foe.curHp = 1e6f;
        stage.RunUntil(() => foe.IsBorned);
        stage.Battle.StopAttackPlayer = false;
        Assert.True(stage.Hero.SetSkill(2));
        stage.RunUntil(() => foe.curStateType == Enemy.StateType.Follow);
        var (life, facing) = (foe.curHp, foe.Transform.Forward);
        stage.Run(16);
        Assert.Equal(Enemy.StateType.Follow, foe.curStateType);
        Assert.True(foe.curHp < life);
        Assert.NotEqual(facing, foe.Transform.Forward);
        stage.RunUntil(() => foe.curStateType == Enemy.StateType.Move);
    }

    private static void GoThrough(HeroStage stage, PlayerStateType state)
    {
        Assert.Equal(state, stage.Hero.StateType);
        stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.Move && stage.Hero.IsGround);
        Assert.True(stage.Hero.CtlPlayer, $"after {state} he doesn't obey");
    }

    /// <summary>It throws over eight units of road.</summary>
    private static void PutSpring(float z)
    {
        var path = new SceneObject("path").Add<SpringPath>();
        path.pathPointTFs = [.. new[] { Vector3.Zero, new(0, 3, 4), new(0, 0, 8) }.Select(place =>
        {
            var point = new SceneObject("point", path.Transform).Transform;
            point.Position = place;
            return point;
        })];
        path.Transform.Position = new Vector3(0, 0, z);
        var spring = new SceneObject("spring", path.Transform) { Layer = ConstData.PlayerOnlyLayer };
        spring.Add<ContactBox>().isTrigger = true;
        spring.Add<Spring>();
    }

    private static SokobanBox PutBox(float z)
    {
        var box = new SceneObject("box") { Layer = ConstData.GroundLayer };
        box.Transform.Position = new Vector3(0, 0.5f, z);
        box.Add<ContactBox>().size = Vector3.One;
        return box.Add<SokobanBox>();
    }

    private static void Tell(UGameEvent evt) => UGameEventDispatcher.dispatcherEvent(null, evt);

    private static Player NewFriend(HeroStage stage)
    {
        var friend = Content.Template("Prefab/Heroes/dawn")!.Copy().Get<Player>()!;
        friend.roleBaseType = RoleBaseType.AidPlayer;
        friend.InitLevels([1, 1, 1, 1], 1, 1);
        friend.Transform.Position = stage.Hero.Transform.Position + new Vector3(0, 0, 1.5f);
        friend.Object.Show();
        return friend;
    }
}
