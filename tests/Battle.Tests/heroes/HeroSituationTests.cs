using System.Numerics;

namespace Game.Tests;

/// <summary>Situations besides attacking. Clips and parts differ between heroes, so every hero is tested.</summary>
public sealed class HeroSituationTests
{
    private const int RevivalRune = 385;

    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void Finisher_beam_burst_and_entrance_of_every_hero_hit_an_enemy(string heroName)
    {
        using var stage = new HeroStage(heroName);
        var hero = stage.Hero;
        foreach (var (state, offset, startAction) in (ReadOnlySpan<(PlayerStateType, float, Action)>)
            [(PlayerStateType.SkillForKO, -1.4f, () => hero.SetSkillForLaserKO()),
             (PlayerStateType.SkillForKO, 1.4f, StartKO), (PlayerStateType.SkillForKO, 0.3f, StartKO), (PlayerStateType.SkillForKO, 0.1f, StartKO),
             (PlayerStateType.ExplosiveGas, 1.4f, () => hero.SetAnimation(PlayerStateType.ExplosiveGas)),
             (PlayerStateType.ChangePlayer, 1.4f, () => hero.SetAnimation(PlayerStateType.ChangePlayer))])
        {
            var monster = stage.AddDummy(hero.Transform.Position.Z + offset);
            stage.Battle.RegisterEnemysBorned(monster);
            hero.ChangeRotation(isRight: true);
            stage.Run(2);
            startAction();
            stage.RunToEndOf(state);
            Assert.True(monster.Hits.Count > 0, $"{state} meets nobody at {offset}");
            monster.Object.Destroy();
            stage.Run(2);
        }

        void StartKO()
        {
            stage.Battle.KOEnemy = stage.Battle.LevelEnemys[0];
            hero.curSkillIForKO = 0;
            hero.SetAnimation(PlayerStateType.SkillForKO);
        }
    }

    [Fact]
    public void The_light_of_a_monster_killed_by_the_finisher_flies_to_the_hero_and_heals_him()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        DataManager.Instance.savePassChapterI = 3;
        hero.ChangeCurHp(hero.HP / 2, isAssign: true);
        var monster = stage.SpawnReady("VULM", 3);
        monster.ReceiveAttack(hero, new AttackParam { damage = 2 * monster.HP, isAddHp = true });
        stage.RunUntil(() => hero.curHp > 0.55f * hero.HP);
    }

    [Fact]
    public void A_hero_falls_after_a_single_blow_in_the_air()
    {
        using var stage = new HeroStage("dawn");
        stage.Hero.SetJump();
        stage.RunUntil(() => stage.Hero.CurSpeedY is > 0 and < 4);
        stage.Hero.SetAttack();
        stage.RunToEndOf(PlayerStateType.JumpAttack);
    }

    [Fact]
    public void A_finisher_from_a_jump_strikes_at_the_height_of_the_monster()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        var monster = stage.AddDummy(hero.Transform.Position.Z + 1.4f);
        stage.Run(2);
        var ground = hero.Transform.Position.Y;
        hero.SetJump();
        stage.RunUntil(() => hero.Transform.Position.Y > ground + 1.8f);
        stage.Battle.KOEnemy = stage.Battle.LevelEnemys[0];
        hero.SetAnimation(PlayerStateType.SkillForKO);
        stage.RunUntil(() => monster.Hits.Count > 0);
        Assert.Equal(ground, hero.Transform.Position.Y, 0.1f);
    }

    [Fact]
    public void The_beam_cannot_be_interrupted_by_the_finisher()
    {
        using var stage = new HeroStage("dawn");
        CameraTests.NewRig(stage.Hero);
        stage.Run();
        stage.Battle.KOEnemy = stage.Spawn("Drevon", stage.Hero.Transform.Position.Z + 2);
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
        stage.Battle.KOEnemy = stage.Spawn("Drevon", stage.Hero.Transform.Position.Z + 2);
        stage.Battle.StopAttackPlayer = true;
        stage.Hero.SetAnimation(state);
        stage.Run(2);
        Assert.True(stage.Hero.SetSkillForKO());
        stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.Move);
        Assert.False(stage.Battle.StopAttackPlayer);
    }

    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void Every_hero_can_open_doors_push_boxes_climb_fall_and_get_up(string heroName)
    {
        using var stage = new HeroStage(heroName);
        var hero = stage.Hero;
        stage.Dispatch(new StartOrgan(new OrganStepInfo { step = OrganStep.UIClick }));
        stage.RunToEndOf(PlayerStateType.OpenDoor);

        var box = AddBox(hero.Transform.Position.Z + 1.4f);
        WalkUntil(PlayerStateType.SokobanMove);
        var startZ = box.Transform.Position.Z;
        for (var i = 0; i < 30; i++) WalkStep();
        Assert.True(box.Transform.Position.Z > startZ + 0.3f, "the box stays where it is");
        hero.StopMove();
        hero.SetJump();
        stage.RunUntil(() => hero.StateType == PlayerStateType.Move);

        box.isNeedClimb = true;
        WalkUntil(PlayerStateType.ClimbWall);
        hero.StopMove();
        stage.RunToEndOf(PlayerStateType.ClimbWall);
        Assert.InRange(hero.Transform.Position.Y, 0.9f, 1.3f);

        hero.curHp = 0;
        hero.skills[0].MidSkill!.cdTm = 60;
        hero.SetAnimation(PlayerStateType.Dead);
        stage.RunUntil(() => hero.StateType == PlayerStateType.WillDead);
        new FightImplemention().PlayerRevive();
        stage.RunToEndOf(PlayerStateType.Relive);
        Assert.Equal((hero.HP, 0), (hero.curHp, hero.CheckSkillCD(0)));

        void WalkStep()
        {
            hero.SetMove(1);
            stage.Run();
        }

        void WalkUntil(PlayerStateType state)
        {
            for (var stepsLeft = 90; hero.StateType != state; stepsLeft--)
            {
                Assert.True(stepsLeft > 0, $"he walks on in {hero.StateType} and never comes to {state}");
                WalkStep();
            }
        }
    }

    [Fact]
    public void A_pushed_box_stops_at_an_edge()
    {
        const float platformHeight = 2.5f, edgeZ = 3;
        using var stage = new HeroStage("dawn");
        HeroWorld.AddGround(new Vector3(0, platformHeight - 0.5f, 0), new Vector3(3, 1, 2 * edgeZ));
        stage.Hero.Transform.Position = new Vector3(0, platformHeight + 0.05f, 0);
        var box = AddBox(1.4f).Transform;
        box.Position += new Vector3(0, platformHeight, 0);
        for (var steps = 0; steps < 90; steps++)
        {
            stage.Hero.SetMove(1);
            stage.Run();
        }
        Assert.InRange(box.Position.Z, edgeZ - 0.2f, edgeZ + 0.1f);
        Assert.InRange(stage.Hero.Transform.Position.Y, platformHeight, platformHeight + 0.1f);
    }

    [Fact]
    public void A_hero_stunned_in_a_double_jump_falls()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        stage.JumpTwice();
        hero.dodgeRate = 0;
        hero.ReceiveAttack(null, new AttackParam { attackbuff = AttackBuff.眩晕, buffLevel = 1 });
        stage.RunUntil(() => hero.IsGround);
        Assert.Equal(PlayerStateType.Stun, hero.StateType);
    }

    /// <summary>A released attack can win the battle while the hero falls or is frozen.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_hit_or_debuff_at_the_moment_of_victory_does_not_block_the_result(bool isKilled)
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        DataManager.Instance.savePassChapterI = 5;
        hero.dodgeRate = 0;
        var results = new List<string>();
        UGameEventDispatcher.addListener(EventTags.PlayerDead, (_, _) => results.Add("defeat"));
        UGameEventDispatcher.addListener(GameWinEvent.EVENT_TAG, (_, evt) =>
        {
            if (evt is GameWinEvent { step: WinStep.NoticeUIShowStory }) stage.Dispatch(new GameWinEvent(WinStep.UIEndStory));
            if (evt is GameWinEvent { step: WinStep.NoticeUIShowResult }) results.Add("victory");
        });
        hero.ReceiveAttack(null, isKilled ? new AttackParam { damage = 1e9f } : new AttackParam { attackbuff = AttackBuff.冰冻, buffLevel = 1 });
        if (hero.curDebuff.GetValueOrDefault(AttackBuff.冰冻) is { } freeze) freeze.duration = 60;
        stage.Dispatch(new GameResultEvent(isSuccess: true));
        stage.RunUntil(() => hero.StateType == PlayerStateType.Win);
        hero.RemoveBuff(AttackBuff.冰冻);
        stage.RunUntil(() => results.Count > 0);
        Assert.Equal(["victory"], results);
    }

    [Fact]
    public void The_revival_rune_works_once_and_returns_a_part_of_the_hero_s_life()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        DataManager.Instance.savePassChapterI = 3;
        hero.dodgeRate = 0;
        UDataSupport.Instance.AddItemCount(RevivalRune, 1);
        DataManager.Instance.SetRuneEquiped(0, RevivalRune, 1, 1, Issend: false);
        hero.LoadRune();
        var defeats = 0;
        UGameEventDispatcher.addListener(EventTags.PlayerDead, (_, _) => defeats++);
        KillHero();
        Assert.True(hero.curDebuff[AttackBuff.符文复活].effectObj.Exists());
        stage.RunUntil(() => hero.StateType == PlayerStateType.Move);
        Assert.False(hero.HasDebuff(AttackBuff.符文复活));
        Assert.Equal(0.24f, hero.curHp / hero.HP, 0.01f);
        KillHero();
        Assert.Equal((PlayerStateType.WillDead, 1), (hero.StateType, defeats));

        void KillHero()
        {
            hero.ReceiveAttack(null, new AttackParam { damage = 1e9f });
            stage.RunUntil(() => hero.StateType == PlayerStateType.Relive || stage.Battle.CurGameState == GameState.Fail);
        }
    }

    [Fact]
    public void The_sign_to_go_on_is_shown_while_there_are_no_monsters()
    {
        using var stage = new HeroStage("dawn");
        List<bool> signChanges = [];
        stage.Hero.Listen<ShowGoEvent>(ShowGoEvent.EVENT_TAG, evt => signChanges.Add(evt.show));
        stage.RunUntil(() => signChanges is [true]);
        stage.Spawn("Drevon", 5);
        stage.RunUntil(() => signChanges is [true, false]);
    }

    [Fact]
    public void Neither_a_hit_nor_a_skill_can_be_left_by_jumping()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        hero.dodgeRate = 0;
        hero.SetSkill(0);
        stage.Run(3);
        hero.SetJump();
        stage.Run();
        Assert.Equal(PlayerStateType.Skill, hero.StateType);
        stage.RunToEndOf(PlayerStateType.Skill);
        hero.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt1 });
        stage.Run(3);
        hero.SetJump();
        stage.Run();
        Assert.Equal(PlayerStateType.Hurt, hero.StateType);
    }

    [Fact]
    public void A_light_hit_does_not_interrupt_getting_up()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        DataManager.Instance.savePassChapterI = 3;
        hero.dodgeRate = 0;
        hero.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt3 });
        stage.Run(8);
        hero.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt1 });
        stage.RunUntil(() => hero.StateType != PlayerStateType.Hurt);
        Assert.Equal(PlayerStateType.WakeUp, hero.StateType);
    }

    [Theory]
    [InlineData(false, PlayerStateType.Move)]
    [InlineData(true, PlayerStateType.Dead)]
    public void A_spring_throws_the_hero_to_its_end_once(bool isKilledInAir, PlayerStateType landingState)
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        AddSpring(0);
        stage.RunUntil(() => hero.StateType == PlayerStateType.RollLoop);
        stage.Run(10);
        Assert.True(hero is { CtlPlayer: false, Transform.Position.Y: > 1 });
        if (isKilledInAir) hero.ReceiveAttack(null, new AttackParam { damage = 2 * hero.HP, hurtType = HurtType.Hurt1 });
        stage.RunUntil(() => hero.pathTF == null);
        stage.Run();
        Assert.Equal((landingState, !isKilledInAir), (hero.StateType, hero.CtlPlayer));
        Assert.InRange(hero.Transform.Position.Z, 7.5f, 8.5f);
        if (isKilledInAir) return;
        hero.Transform.Position = Vector3.Zero;
        stage.Run(10);
        Assert.Equal(PlayerStateType.Move, hero.StateType);
    }

    [Fact]
    public void A_companion_does_not_use_up_a_spring()
    {
        using var stage = new HeroStage("tempest");
        AddSpring(stage.Hero.Transform.Position.Z + 2);
        stage.CallPet();
        stage.RunUntil(() =>
        {
            stage.Hero.SetMove(1);
            return stage.Hero.StateType == PlayerStateType.RollLoop;
        });
    }

    /// <summary>A spring that throws the hero eight units along the road.</summary>
    private static void AddSpring(float z)
    {
        var path = new SceneObject("path").Add<SpringPath>();
        path.pathPointTFs = [.. new[] { Vector3.Zero, new(0, 3, 4), new(0, 0, 8) }.Select(position =>
        {
            var point = new SceneObject("point", path.Transform).Transform;
            point.Position = position;
            return point;
        })];
        path.Transform.Position = new Vector3(0, 0, z);
        var spring = new SceneObject("spring", path.Transform) { Layer = ConstData.PlayerOnlyLayer };
        spring.Add<ContactBox>().isTrigger = true;
        spring.Add<Spring>();
    }

    private static SokobanBox AddBox(float z)
    {
        var box = new SceneObject("box") { Layer = ConstData.GroundLayer };
        box.Transform.Position = new Vector3(0, 0.5f, z);
        box.Add<ContactBox>().size = Vector3.One;
        return box.Add<SokobanBox>();
    }
}
