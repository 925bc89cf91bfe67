using System.Numerics;

namespace Game.Tests;

/// <summary>Situations besides attacking. Clips and parts differ between heroes, so every hero is tested.</summary>
public sealed class HeroSituationTests
{
    private const int RevivalRune = 385;

    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void Finisher_beam_burst_and_entrance_of_every_hero_hit_an_enemy(string hero)
    {
        using var stage = new HeroStage(hero);
        var he = stage.Hero;
        foreach (var (state, away, begin) in (ReadOnlySpan<(PlayerStateType, float, Action)>)
            [(PlayerStateType.SkillForKO, -1.4f, () => he.SetSkillForLaserKO()),
             (PlayerStateType.SkillForKO, 1.4f, Finish), (PlayerStateType.SkillForKO, 0.3f, Finish), (PlayerStateType.SkillForKO, 0.1f, Finish),
             (PlayerStateType.ExplosiveGas, 1.4f, () => he.SetAnimation(PlayerStateType.ExplosiveGas)),
             (PlayerStateType.ChangePlayer, 1.4f, () => he.SetAnimation(PlayerStateType.ChangePlayer))])
        {
            var monster = stage.Put(he.Transform.Position.Z + away);
            stage.Battle.RegisterEnemysBorned(monster);
            he.ChangeRotation(true);
            stage.Run(2);
            begin();
            stage.GoThrough(state);
            Assert.True(monster.Hits.Count > 0, $"{state} meets nobody at {away}");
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
    public void The_light_of_a_monster_killed_by_the_finisher_flies_to_the_hero_and_heals_him()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        DataManager.Instance.savePassChapterI = 3;
        he.ChangeCurHp(he.HP / 2, true);
        var monster = stage.Send("VULM", 3);
        stage.RunUntil(() => monster.IsBorned);
        monster.ReceiveAttack(he, new AttackParam { damage = 2 * monster.HP, isAddHp = true });
        stage.RunUntil(() => he.curHp > 0.55f * he.HP);
    }

    [Fact]
    public void A_hero_falls_after_a_single_blow_in_the_air()
    {
        using var stage = new HeroStage("dawn");
        stage.Hero.SetJump();
        stage.RunUntil(() => stage.Hero.CurSpeedY is > 0 and < 4);
        stage.Hero.SetAttack();
        stage.GoThrough(PlayerStateType.JumpAttack);
    }

    [Fact]
    public void A_finisher_from_a_jump_strikes_at_the_height_of_the_monster()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        var monster = stage.Put(he.Transform.Position.Z + 1.4f);
        stage.Run(2);
        var ground = he.Transform.Position.Y;
        he.SetJump();
        stage.RunUntil(() => he.Transform.Position.Y > ground + 1.8f);
        stage.Battle.KOEnemy = stage.Battle.LevelEnemys[0];
        he.SetAnimation(PlayerStateType.SkillForKO);
        stage.RunUntil(() => monster.Hits.Count > 0);
        Assert.Equal(ground, he.Transform.Position.Y, 0.1f);
    }

    [Fact]
    public void The_beam_cannot_be_interrupted_by_the_finisher()
    {
        using var stage = new HeroStage("dawn");
        CameraTests.NewRig(stage.Hero);
        stage.Run();
        stage.Battle.KOEnemy = stage.Send("Drevon", stage.Hero.Transform.Position.Z + 2);
        Assert.True(stage.Hero.SetSkillForLaserKO());
        stage.Run(2);
        Assert.False(stage.Hero.SetSkillForKO());
        stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.Move);
        Assert.True(new FightImplemention().SetPlayerZhanSha());
        stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.Move);
    }

    [Theory]
    [InlineData(PlayerStateType.ChangePlayer), InlineData(PlayerStateType.Relive)]
    public void Monsters_attack_again_after_a_finisher_that_cuts_an_entrance_or_a_revival_short(PlayerStateType state)
    {
        using var stage = new HeroStage("dawn");
        CameraTests.NewRig(stage.Hero);
        stage.Run();
        stage.Battle.KOEnemy = stage.Send("Drevon", stage.Hero.Transform.Position.Z + 2);
        stage.Battle.StopAttackPlayer = true;
        stage.Hero.SetAnimation(state);
        stage.Run(2);
        Assert.True(stage.Hero.SetSkillForKO());
        stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.Move);
        Assert.False(stage.Battle.StopAttackPlayer);
    }

    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void Every_hero_can_open_doors_push_boxes_climb_fall_and_get_up(string hero)
    {
        using var stage = new HeroStage(hero);
        var he = stage.Hero;
        stage.Tell(new StartOrgan(new OrganStepInfo { step = OrganStep.UIClick }));
        stage.GoThrough(PlayerStateType.OpenDoor);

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
        stage.GoThrough(PlayerStateType.ClimbWall);
        Assert.InRange(he.Transform.Position.Y, 0.9f, 1.3f);

        he.curHp = 0;
        he.skills[0].MidSkill!.cdTm = 60;
        he.SetAnimation(PlayerStateType.Dead);
        stage.RunUntil(() => he.StateType == PlayerStateType.WillDead);
        new FightImplemention().PlayerRevive();
        stage.GoThrough(PlayerStateType.Relive);
        Assert.Equal((he.HP, 0), (he.curHp, he.CheckSkillCD(0)));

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
    public void A_pushed_box_stops_at_an_edge()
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
    public void A_hero_stunned_in_a_double_jump_falls()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        stage.JumpTwice();
        he.dodgeRate = 0;
        he.ReceiveAttack(null, new AttackParam { attackbuff = AttackBuff.眩晕, buffLevel = 1 });
        stage.RunUntil(() => he.IsGround);
        Assert.Equal(PlayerStateType.Stun, he.StateType);
    }

    /// <summary>A released attack can win the battle while the hero falls or is frozen.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_hit_or_debuff_at_the_moment_of_victory_does_not_block_the_result(bool falls)
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        DataManager.Instance.savePassChapterI = 5;
        he.dodgeRate = 0;
        var told = new List<string>();
        UGameEventDispatcher.addListener(EventTags.PlayerDead, (_, _) => told.Add("defeat"));
        UGameEventDispatcher.addListener(GameWinEvent.EVENT_TAG, (_, evt) =>
        {
            if (evt is GameWinEvent { step: WinStep.NoticeUIShowStory }) stage.Tell(new GameWinEvent(WinStep.UIEndStory));
            if (evt is GameWinEvent { step: WinStep.NoticeUIShowResult }) told.Add("victory");
        });
        he.ReceiveAttack(null, falls ? new AttackParam { damage = 1e9f } : new AttackParam { attackbuff = AttackBuff.冰冻, buffLevel = 1 });
        if (he.curDebuff.GetValueOrDefault(AttackBuff.冰冻) is { } ice) ice.duration = 60;
        stage.Tell(new GameResultEvent(true));
        stage.RunUntil(() => he.StateType == PlayerStateType.Win);
        he.RemoveBuff(AttackBuff.冰冻);
        stage.RunUntil(() => told.Count > 0);
        Assert.Equal(["victory"], told);
    }

    [Fact]
    public void The_revival_rune_works_once_and_returns_a_part_of_the_hero_s_life()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        DataManager.Instance.savePassChapterI = 3;
        he.dodgeRate = 0;
        UDataSupport.Instance.AddItemCount(RevivalRune, 1);
        DataManager.Instance.SetRuneEquiped(0, RevivalRune, 1, 1, false);
        he.LoadRune();
        var defeats = 0;
        UGameEventDispatcher.addListener(EventTags.PlayerDead, (_, _) => defeats++);
        Fall();
        Assert.True(he.curDebuff[AttackBuff.符文复活].effectObj.Exists());
        stage.RunUntil(() => he.StateType == PlayerStateType.Move);
        Assert.False(he.HasDebuff(AttackBuff.符文复活));
        Assert.Equal(0.24f, he.curHp / he.HP, 0.01f);
        Fall();
        Assert.Equal((PlayerStateType.WillDead, 1), (he.StateType, defeats));

        void Fall()
        {
            he.ReceiveAttack(null, new AttackParam { damage = 1e9f });
            stage.RunUntil(() => he.StateType == PlayerStateType.Relive || stage.Battle.CurGameState == GameState.Fail);
        }
    }

    [Fact]
    public void The_sign_to_go_on_is_shown_while_there_are_no_monsters()
    {
        using var stage = new HeroStage("dawn");
        List<bool> shown = [];
        stage.Hero.Listen<ShowGoEvent>(ShowGoEvent.EVENT_TAG, evt => shown.Add(evt.show));
        stage.RunUntil(() => shown is [true]);
        stage.Send("Drevon", 5);
        stage.RunUntil(() => shown is [true, false]);
    }

    [Fact]
    public void Neither_a_hit_nor_a_skill_can_be_left_by_jumping()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        he.dodgeRate = 0;
        he.SetSkill(0);
        stage.Run(3);
        he.SetJump();
        stage.Run();
        Assert.Equal(PlayerStateType.Skill, he.StateType);
        stage.GoThrough(PlayerStateType.Skill);
        he.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt1 });
        stage.Run(3);
        he.SetJump();
        stage.Run();
        Assert.Equal(PlayerStateType.Hurt, he.StateType);
    }

    [Fact]
    public void A_light_hit_does_not_interrupt_getting_up()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        DataManager.Instance.savePassChapterI = 3;
        he.dodgeRate = 0;
        he.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt3 });
        stage.Run(8);
        he.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt1 });
        stage.RunUntil(() => he.StateType != PlayerStateType.Hurt);
        Assert.Equal(PlayerStateType.WakeUp, he.StateType);
    }

    [Theory]
    [InlineData(false, PlayerStateType.Move)]
    [InlineData(true, PlayerStateType.Dead)]
    public void A_spring_throws_the_hero_to_its_end_once(bool diesOnTheWay, PlayerStateType lands)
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
    public void A_companion_does_not_use_up_a_spring()
    {
        using var stage = new HeroStage("tempest");
        PutSpring(stage.Hero.Transform.Position.Z + 2);
        stage.CallPet();
        stage.RunUntil(() =>
        {
            stage.Hero.SetMove(1);
            return stage.Hero.StateType == PlayerStateType.RollLoop;
        });
    }

    /// <summary>A spring that throws the hero eight units along the road.</summary>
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
}
