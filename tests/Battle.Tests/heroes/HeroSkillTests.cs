using System.Numerics;

namespace Game.Tests;

/// <summary>The effects of single skills besides their hits.</summary>
public sealed class HeroSkillTests
{
    [Fact]
    public void A_skill_button_uses_the_skill_equipped_in_its_slot()
    {
        const int heroId = HeroId.Tide, lastSkill = 3;
        using var stage = new HeroStage("dawn");
        var profile = DataManager.Instance;
        UDataSupport.Instance!.UpgradeItemLevel(profile.GetPlayerQualityId(heroId), 3);
        profile.PlayerUsedSkill(heroId, profile.GetSkillDamageId(heroId, lastSkill), 1);
        stage.Battle.InitPlayer(heroId);
        var player = stage.Battle.curPlayer!;
        player.Object.Show();
        stage.RunUntil(() => player.StateType == PlayerStateType.Move && player.IsGround);
        var cooldownSlot = -1;
        player.Listen<StartSkillCD>(StartSkillCD.EVENT_TAG, evt => cooldownSlot = evt.skillPos);
        var buttons = new FightImplemention();
        Assert.True(buttons.SetSkill(1) && buttons.CheckSkillCD(1) > 0);
        Assert.Equal((lastSkill, 1), (player.CurSkill, cooldownSlot));
        // The replaced skill has no level in this battle.
        Assert.Equal(0, player.skillLevels[1]);
    }

    /// <summary>Cooldowns are long, so a skill must not miss an enemy who is near, slightly out of reach or behind, even from a jump.</summary>
    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void Every_skill_hits_an_enemy_that_is_near_slightly_out_of_reach_or_behind(string heroName)
    {
        using var stage = new HeroStage(heroName);
        var hero = stage.Hero;
        for (var skill = 0; skill < hero.skills.Length; skill++)
        {
            foreach (var (offset, isJumping) in (ReadOnlySpan<(float, bool)>)[(0.7f, false), (2.3f, false), (-2, false), (1.4f, true), (2.5f, true)])
            {
                hero.ChangeRotation(isRight: true);
                var monster = stage.Spawn("VULM", hero.Transform.Position.Z + offset);
                monster.HP = monster.curHp = 1e7f;
                stage.Battle.StopAttackPlayer = true;
                stage.RunUntil(() => monster.IsBorned);
                if (isJumping)
                {
                    hero.SetJump();
                    stage.RunUntil(() => hero.CurSpeedY is > 0 and < 4);
                }
                Assert.True(hero.SetSkill(skill));
                for (var stepsLeft = 90; stepsLeft > 0 && monster.curHp == monster.HP; stepsLeft--) stage.Run();
                Assert.True(monster.curHp < monster.HP, $"skill {skill + 1} misses at {offset}, jumping: {isJumping}");
                stage.RunUntil(() => hero.StateType == PlayerStateType.Move && hero.IsGround);
                Assert.True(monster.Object.ActiveInTree, $"skill {skill + 1} never lets go of it");
                monster.Object.Destroy();
                stage.Run(100);
            }
        }
    }

    /// <summary>The button is released before the charge begins, or while another skill is active.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_charged_skill_starts_at_the_lowest_level_and_stays_there_unless_held(bool isQueued)
    {
        const int chargedSkill = 1;
        using var stage = new HeroStage("tempest");
        var hero = stage.Hero;
        var effects = hero.Object.GetInChildren<CheckCharge>(true)!.chargeEffect;
        hero.SetSkill(chargedSkill);
        stage.RunUntil(() => hero.StateType == PlayerStateType.Move);
        Assert.Equal(2, hero.chargeLevel);

        if (isQueued)
        {
            hero.SetSkill(0);
            stage.RunUntil(() =>
            {
                hero.SetSkill(chargedSkill);
                return hero.willSkillI == chargedSkill;
            });
        }
        else
        {
            hero.SetSkill(chargedSkill);
        }
        new FightImplemention().SetCharge(chargedSkill);
        stage.RunUntil(() => effects[0].ActiveInTree);
        Assert.Single(effects, static effect => effect.ActiveInTree);
        stage.RunUntil(() => hero.StateType == PlayerStateType.Move);
        Assert.Equal((chargedSkill, 0), (hero.CurSkill, hero.chargeLevel));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(-1, false)]
    [InlineData(1, true)]
    public void The_player_can_choose_the_direction_after_a_skill_that_moves_back_and_forth(float direction, bool isRight)
    {
        using var stage = new HeroStage("dart");
        stage.Hero.SetSkill(0);
        stage.RunUntil(() =>
        {
            if (direction != 0 && stage.Hero.StateType == PlayerStateType.Skill) stage.Hero.SetMove(direction);
            return stage.Hero.StateType == PlayerStateType.Move;
        });
        Assert.Equal(isRight, stage.Hero.IsLookRight);
    }

    /// <summary>The voice belongs to the wind-up, but lasts longer.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_voice_of_a_skill_plays_to_its_end_unless_the_skill_is_interrupted(int skill)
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

    /// <summary>Roads are made of separate ground pieces, and objects that move with a hero stay on them.</summary>
    [Fact]
    public void A_thrown_shield_flies_at_chest_height()
    {
        const int throwSkill = 1;
        using var stage = new HeroStage("tide");
        var road = new SceneObject("road") { Layer = ConstData.GroundLayer };
        road.Transform.LocalScale = new Vector3(10, 1, 60);
        road.Transform.Position = new Vector3(0, 1.5f, 0);
        road.Add<GroundBoard>();
        stage.Hero.Transform.Position = new Vector3(0, 2.05f, 0);
        stage.RunUntil(() => stage.Hero.curGroundBoard != null && stage.Hero.IsGround);
        stage.Hero.SetSkill(throwSkill);
        DoMoveOnPlayer? shield = null;
        stage.RunUntil(() => (shield = World.All<DoMoveOnPlayer>().FirstOrDefault(static part => part.Object.ActiveInTree)) != null);
        for (var steps = 0; steps < 10; steps++)
        {
            Assert.InRange(shield!.Transform.TransformPoint(shield.Get<ContactBox>()!.center).Y, 2.7f, 3.3f);
            stage.Run();
        }
    }

    [Fact]
    public void A_skill_that_begins_in_the_air_stays_at_the_height_of_a_flying_enemy()
    {
        using var stage = new HeroStage("cairn");
        var monster = stage.AddDummy(stage.Hero.Transform.Position.Z + 1.4f, 1.6f);
        monster.enemyType = EnemyType.Ombrel;
        stage.Battle.RegisterEnemysBorned(monster);
        stage.Hero.SetJump();
        stage.RunUntil(() => stage.Hero.CurSpeedY is > 0 and < 4);
        Assert.True(stage.Hero.SetSkill(3));
        stage.RunUntil(() => monster.Hits.Count > 0, 60);
    }

    [Fact]
    public void An_attack_on_the_road_does_not_hit_a_flyer_high_above_it()
    {
        using var stage = new HeroStage("cairn");
        var monster = stage.AddDummy(stage.Hero.Transform.Position.Z + 1, 3);
        monster.enemyType = EnemyType.Ombrel;
        stage.Battle.RegisterEnemysBorned(monster);
        stage.Hero.SetAttack();
        stage.RunToEndOf(PlayerStateType.Attack);
        Assert.Empty(monster.Hits);
    }

    [Theory]
    [InlineData("cairn", 1, "ZorHulvarBoss", 0.4f, true)]
    [InlineData("delta", 3, "Morvane", 0.2f, true)]
    [InlineData("willow", 2, "Morvane", 0.2f, false)]
    public void A_skill_that_begins_above_or_inside_a_boss_hits_it(string heroName, int skill, string kind, float offset, bool isJumping)
    {
        using var stage = new HeroStage(heroName);
        var hero = stage.Hero;
        var boss = stage.SpawnReady(kind, hero.Transform.Position.Z + offset);
        stage.Battle.StopAttackPlayer = true;
        if (isJumping)
        {
            hero.SetJump();
            stage.RunUntil(() => hero.CurSpeedY is > 0 and < 4);
        }
        boss.Transform.Position = boss.Transform.Position with { Z = hero.Transform.Position.Z + offset };
        Assert.True(hero.SetSkill(skill));
        stage.RunUntil(() => boss.curHp < boss.HP, 60);
    }

    [Fact]
    public void A_hero_who_jumps_over_a_boss_never_lands_on_it()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        var boss = stage.SpawnReady("ZorHulvarBoss", hero.Transform.Position.Z + 0.35f);
        stage.Battle.StopAttackPlayer = true;
        hero.SetJump();
        stage.RunUntil(() => hero.CurSpeedY is > 0 and < 1);
        // As when an ally begins to attack.
        stage.Battle.SetEnemyBlock(true);
        stage.RunUntil(() => hero.IsGround);
        Assert.Equal(0, hero.Transform.Position.Y, 1);
    }

    /// <summary>The box in front of a boss stops dashes. It would push a hero who is already there away, perhaps into the next monster.</summary>
    [Theory]
    [InlineData(0), InlineData(0.4f), InlineData(0.6f)]
    public void A_hero_close_to_a_boss_stays_there_when_he_attacks(float offset)
    {
        using var stage = new HeroStage("dawn");
        var heroZ = stage.Hero.Transform.Position.Z;
        var boss = stage.SpawnReady("Drommok", heroZ + 2);
        stage.Battle.StopAttackPlayer = true;
        boss.Transform.Position = boss.Transform.Position with { Z = heroZ + offset };
        stage.Battle.SetEnemyBlock(true);
        stage.Run(3);
        Assert.Equal(heroZ, stage.Hero.Transform.Position.Z, 0.01f);
    }

    [Theory]
    [InlineData("Drommok"), InlineData("Drevon")]
    public void A_hero_who_keeps_attacking_a_boss_or_an_elite_stays_in_front_of_it(string kind)
    {
        using var stage = new HeroStage("dawn");
        stage.Battle.StopAttackPlayer = true;
        var enemy = stage.SpawnReady(kind, stage.Hero.Transform.Position.Z + 1, static config => config.isElite = true, life: 1e6f);
        var enemyPosition = enemy.Transform.Position;
        for (var step = 0; step < 200; step++)
        {
            enemy.Transform.Position = enemyPosition;
            stage.Hero.SetAttack();
            stage.Run();
        }
        Assert.InRange(enemyPosition.Z - stage.Hero.Transform.Position.Z, 0.7f, 1);
    }

    [Fact]
    public void A_ground_skill_used_below_a_platform_appears_on_the_lower_ground()
    {
        using var stage = new HeroStage("regent");
        HeroWorld.AddGround(new Vector3(0, 2.5f, 0), new Vector3(3, 0.2f, 60));
        var monster = stage.AddDummy(stage.Hero.Transform.Position.Z + 3);
        Assert.True(stage.Hero.SetSkill(1));
        stage.RunUntil(() => monster.Hits.Count > 0);
    }

    [Fact]
    public void A_whirlwind_holds_and_spins_its_victims()
    {
        using var stage = new HeroStage("dart");
        var enemy = stage.SpawnReady("Drevon", 4, life: 1e6f);
        stage.Battle.StopAttackPlayer = false;
        Assert.True(stage.Hero.SetSkill(2));
        stage.RunUntil(() => enemy.curStateType == Enemy.StateType.Follow);
        var (life, facing) = (enemy.curHp, enemy.Transform.Forward);
        stage.Run(16);
        Assert.Equal(Enemy.StateType.Follow, enemy.curStateType);
        Assert.True(enemy.curHp < life);
        Assert.NotEqual(facing, enemy.Transform.Forward);
        stage.RunUntil(() => enemy.curStateType == Enemy.StateType.Move);
    }

    [Fact]
    public void Every_skill_hits_from_the_distance_at_which_rivals_use_it()
    {
        const int attempts = 4;
        List<string> skillsOutOfReach = [];
        foreach (var hero in Enum.GetValues<RolesId>())
        {
            using var duel = new Duel(HeroId.Tide, (int)hero, PVPBrainLevel.新手, 1);
            duel.User.pvpBrain!.Enabled = false;
            duel.Rival.pvpBrain!.Enabled = false;
            for (var skill = 0; skill < duel.Rival.skills.Length; skill++)
            {
                // Some skills hit random positions.
                if (!Enumerable.Range(0, attempts).Any(_ => CanHit(duel, skill))) skillsOutOfReach.Add($"skill {skill + 1} of {hero}");
            }
        }
        Assert.Empty(skillsOutOfReach);

        static bool CanHit(Duel duel, int skill)
        {
            var (user, rival, reach) = (duel.User, duel.Rival, duel.Rival.skills[skill].MidSkill!.skillRadius);
            duel.FightFor(2);
            Tool.SetPositionZ(user.Transform, -reach / 2);
            Tool.SetPositionZ(rival.Transform, reach / 2);
            rival.ChangeRotation(isRight: false);
            user.curHp = user.HP;
            Assert.True(rival.SetSkill(skill));
            rival.SetCharge(skill);
            duel.FightFor(2.5f);
            return user.curHp < user.HP;
        }
    }
}
