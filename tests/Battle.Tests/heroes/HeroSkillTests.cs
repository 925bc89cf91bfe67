using System.Numerics;

namespace Game.Tests;

/// <summary>The effects of single skills besides their hits.</summary>
public sealed class HeroSkillTests
{
    [Fact]
    public void A_skill_button_uses_the_skill_equipped_in_its_slot()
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
        // The replaced skill has no level in this battle.
        Assert.Equal(0, chosen.skillLevels[1]);
    }

    /// <summary>Cooldowns are long, so a skill must not miss an enemy who is near, slightly out of reach or behind, even from a jump.</summary>
    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void Every_skill_hits_an_enemy_that_is_near_slightly_out_of_reach_or_behind(string hero)
    {
        using var stage = new HeroStage(hero);
        var he = stage.Hero;
        for (var skill = 0; skill < he.skills.Length; skill++)
        {
            foreach (var (away, jumps) in (ReadOnlySpan<(float, bool)>)[(0.7f, false), (2.3f, false), (-2, false), (1.4f, true), (2.5f, true)])
            {
                he.ChangeRotation(true);
                var monster = stage.Send("VULM", he.Transform.Position.Z + away);
                monster.HP = monster.curHp = 1e7f;
                stage.Battle.StopAttackPlayer = true;
                stage.RunUntil(() => monster.IsBorned);
                if (jumps)
                {
                    he.SetJump();
                    stage.RunUntil(() => he.CurSpeedY is > 0 and < 4);
                }
                Assert.True(he.SetSkill(skill));
                for (var left = 90; left > 0 && monster.curHp == monster.HP; left--) stage.Run();
                Assert.True(monster.curHp < monster.HP, $"skill {skill + 1} misses at {away}, jumping: {jumps}");
                stage.RunUntil(() => he.StateType == PlayerStateType.Move && he.IsGround);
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
    public void A_charged_skill_starts_at_the_lowest_level_and_stays_there_unless_held(bool queued)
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
        new FightImplemention().SetCharge(charged);
        stage.RunUntil(() => effects[0].ActiveInTree);
        Assert.Single(effects, static effect => effect.ActiveInTree);
        stage.RunUntil(() => he.StateType == PlayerStateType.Move);
        Assert.Equal((charged, 0), (he.CurSkill, he.chargeLevel));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(-1, false)]
    [InlineData(1, true)]
    public void The_player_can_choose_the_direction_after_a_skill_that_moves_back_and_forth(float way, bool isRight)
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
    public void A_skill_that_begins_in_the_air_stays_at_the_height_of_a_flying_enemy()
    {
        using var stage = new HeroStage("cairn");
        var monster = stage.Put(stage.Hero.Transform.Position.Z + 1.4f, 1.6f);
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
        var monster = stage.Put(stage.Hero.Transform.Position.Z + 1, 3);
        monster.enemyType = EnemyType.Ombrel;
        stage.Battle.RegisterEnemysBorned(monster);
        stage.Hero.SetAttack();
        stage.GoThrough(PlayerStateType.Attack);
        Assert.Empty(monster.Hits);
    }

    [Theory]
    [InlineData("cairn", 1, "ZorHulvarBoss", 0.4f, true), InlineData("delta", 3, "Morvane", 0.2f, true), InlineData("willow", 2, "Morvane", 0.2f, false)]
    public void A_skill_that_begins_above_or_inside_a_boss_hits_it(string hero, int skill, string kind, float away, bool jumps)
    {
        using var stage = new HeroStage(hero);
        var he = stage.Hero;
        var boss = stage.Send(kind, he.Transform.Position.Z + away);
        stage.RunUntil(() => boss.IsBorned);
        stage.Battle.StopAttackPlayer = true;
        if (jumps)
        {
            he.SetJump();
            stage.RunUntil(() => he.CurSpeedY is > 0 and < 4);
        }
        boss.Transform.Position = boss.Transform.Position with { Z = he.Transform.Position.Z + away };
        Assert.True(he.SetSkill(skill));
        stage.RunUntil(() => boss.curHp < boss.HP, 60);
    }

    [Fact]
    public void A_hero_who_jumps_over_a_boss_never_lands_on_it()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        var boss = stage.Send("ZorHulvarBoss", he.Transform.Position.Z + 0.35f);
        stage.RunUntil(() => boss.IsBorned);
        stage.Battle.StopAttackPlayer = true;
        he.SetJump();
        stage.RunUntil(() => he.CurSpeedY is > 0 and < 1);
        // As when an ally begins to attack.
        stage.Battle.SetEnemyBlock(true);
        stage.RunUntil(() => he.IsGround);
        Assert.Equal(0, he.Transform.Position.Y, 1);
    }

    /// <summary>The box in front of a boss stops dashes. It would push a hero who is already there away, perhaps into the next monster.</summary>
    [Theory]
    [InlineData(0), InlineData(0.4f), InlineData(0.6f)]
    public void A_hero_close_to_a_boss_stays_there_when_he_attacks(float away)
    {
        using var stage = new HeroStage("dawn");
        var place = stage.Hero.Transform.Position.Z;
        var boss = stage.Send("Drommok", place + 2);
        stage.RunUntil(() => boss.IsBorned);
        stage.Battle.StopAttackPlayer = true;
        boss.Transform.Position = boss.Transform.Position with { Z = place + away };
        stage.Battle.SetEnemyBlock(true);
        stage.Run(3);
        Assert.Equal(place, stage.Hero.Transform.Position.Z, 0.01f);
    }

    [Theory]
    [InlineData("Drommok"), InlineData("Drevon")]
    public void A_hero_who_keeps_attacking_a_boss_or_an_elite_stays_in_front_of_it(string kind)
    {
        using var stage = new HeroStage("dawn");
        stage.Battle.StopAttackPlayer = true;
        var foe = stage.Send(kind, stage.Hero.Transform.Position.Z + 1, static plan => plan.isElite = true);
        stage.RunUntil(() => foe.IsBorned);
        foe.HP = 1e6f;
        foe.curHp = 1e6f;
        var place = foe.Transform.Position;
        for (var step = 0; step < 200; step++)
        {
            foe.Transform.Position = place;
            stage.Hero.SetAttack();
            stage.Run();
        }
        Assert.InRange(place.Z - stage.Hero.Transform.Position.Z, 0.7f, 1);
    }

    [Fact]
    public void A_ground_skill_used_below_a_platform_appears_on_the_lower_ground()
    {
        using var stage = new HeroStage("regent");
        HeroWorld.AddGround(new Vector3(0, 2.5f, 0), new Vector3(3, 0.2f, 60));
        var monster = stage.Put(stage.Hero.Transform.Position.Z + 3);
        Assert.True(stage.Hero.SetSkill(1));
        stage.RunUntil(() => monster.Hits.Count > 0);
    }

    [Fact]
    public void A_whirlwind_holds_and_spins_its_victims()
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

    [Fact]
    public void Every_skill_hits_from_the_distance_at_which_rivals_use_it()
    {
        const int attempts = 4;
        List<string> tooFar = [];
        foreach (var hero in Enum.GetValues<RolesId>())
        {
            using var duel = new Duel(505, (int)hero, PVPBrainLevel.新手, 1);
            duel.User.pvpBrain!.Enabled = false;
            duel.Rival.pvpBrain!.Enabled = false;
            for (var skill = 0; skill < duel.Rival.skills.Length; skill++)
            {
                // Some skills hit random places.
                if (!Enumerable.Range(0, attempts).Any(_ => Hits(duel, skill))) tooFar.Add($"skill {skill + 1} of {hero}");
            }
        }
        Assert.Empty(tooFar);

        static bool Hits(Duel duel, int skill)
        {
            var (user, rival, reach) = (duel.User, duel.Rival, duel.Rival.skills[skill].MidSkill!.skillRadius);
            duel.FightOn(2);
            Tool.SetPositionZ(user.Transform, -reach / 2);
            Tool.SetPositionZ(rival.Transform, reach / 2);
            rival.ChangeRotation(false);
            user.curHp = user.HP;
            Assert.True(rival.SetSkill(skill));
            rival.SetCharge(skill);
            duel.FightOn(2.5f);
            return user.curHp < user.HP;
        }
    }
}
