namespace Game.Tests;

/// <summary>Computer rivals fight like players.</summary>
public sealed class DuelTests
{
    private static readonly int[] HeroIds = [.. Enumerable.Range(498, 16), .. Enumerable.Range(1001, 8)];

    [Fact]
    public void Every_hero_attacks_as_a_rival()
    {
        for (var i = 0; i < HeroIds.Length; i++)
        {
            using var duel = new Duel(HeroIds[(i + 7) % HeroIds.Length], HeroIds[i], (PVPBrainLevel)(i % 6), i);
            duel.FightFor(60);
            Assert.InRange(Duel.HealthFraction(duel.Rival), 0, 0.98f);
        }
    }

    [Fact]
    public void A_rival_who_avoids_a_skill_comes_back_to_fight()
    {
        const float entranceSeconds = 2, fightSeconds = 6;
        using var duel = new Duel(HeroId.Tide, HeroId.Dawn, PVPBrainLevel.大师, 1);
        duel.User.pvpBrain!.Enabled = false;
        duel.User.isAutoPvp = false;
        duel.FightFor(entranceSeconds);
        Tool.SetPositionZ(duel.User.Transform, -7);
        Tool.SetPositionZ(duel.Rival.Transform, 7);
        Assert.True(duel.User.SetSkill(0));
        duel.FightFor(fightSeconds);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(7.5f)]
    public void Fighters_in_the_same_place_are_pushed_apart(float z)
    {
        using var duel = new Duel(HeroId.Dawn, HeroId.Tide, PVPBrainLevel.新手, 1);
        duel.User.pvpBrain!.Enabled = false;
        duel.Rival.pvpBrain!.Enabled = false;
        duel.FightFor(2);
        foreach (var fighter in (Player[])[duel.User, duel.Rival]) Tool.SetPositionZ(fighter.Transform, z);
        duel.FightFor(1);
        Assert.InRange(MathF.Abs(duel.User.Transform.Position.Z - duel.Rival.Transform.Position.Z), 0.9f, 1);
    }

    [Fact]
    public void A_double_knockout_has_a_single_result()
    {
        using var duel = new Duel(HeroId.Dawn, HeroId.Tide, PVPBrainLevel.新手, 1);
        var results = new List<bool>();
        duel.User.Listen<GameResultEvent>(GameResultEvent.EVENT_TAG, evt => results.Add(evt.isSuccess));

        duel.User.SetAnimation(PlayerStateType.WillDead);
        duel.Rival.SetAnimation(PlayerStateType.WillDead);
        duel.FightFor(1);
        UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.PVPEndTime));

        Assert.Single(results);
        Assert.Equal(1, LevelGoalManager.Instance!.gameResultData.killPlayerCnt);
    }

    [Fact]
    public void Companions_attack_the_opponent_of_their_hero()
    {
        const int heroWithCompanion = 1004;
        using var duel = new Duel(heroWithCompanion, heroWithCompanion, PVPBrainLevel.专业, 1);
        duel.User.pvpBrain!.Enabled = false;
        duel.Rival.pvpBrain!.Enabled = false;
        foreach (var eventTag in (string[])[EventTags.InitPet, EventTags.InitPVPPet])
        {
            UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(eventTag));
        }
        // Short fights, because a long one fails when the rival stands still, as it does here without its AI.
        for (var tenth = 0; tenth < 200; tenth++) duel.FightFor(0.1f);
        Assert.True(Duel.HealthFraction(duel.User) < 0.99f && Duel.HealthFraction(duel.Rival) < 0.99f);
    }

    [Fact]
    public void Projectiles_and_the_rush_after_a_dodge_hit_a_rival()
    {
        const int boltSkill = 1;
        using var duel = new Duel(HeroId.Volt, HeroId.Tide, PVPBrainLevel.新手, 1);
        duel.User.pvpBrain!.Enabled = false;
        duel.Rival.pvpBrain!.Enabled = false;
        PlaceFighters(3);
        Assert.True(duel.User.SetSkill(boltSkill));
        duel.FightFor(1);
        Assert.True(Duel.HealthFraction(duel.Rival) < 1);

        PlaceFighters(1.2f);
        duel.User.SetAttack();
        duel.FightFor(0.1f);
        duel.User.SetMoveControlDir(right: false, left: true);
        duel.User.SetJump();
        duel.User.SetMoveControlDir(right: false, left: false);
        duel.FightFor(0.3f);
        var life = Duel.HealthFraction(duel.Rival);
        duel.User.SetAttack();
        duel.FightFor(0.6f);
        Assert.True(Duel.HealthFraction(duel.Rival) < life);

        void PlaceFighters(float distance)
        {
            duel.FightFor(2);
            Tool.SetPositionZ(duel.User.Transform, 0);
            Tool.SetPositionZ(duel.Rival.Transform, distance);
            duel.User.ChangeRotation(isRight: true);
        }
    }

    [Fact]
    public void A_whirlwind_catches_the_opponent_and_not_the_hero_who_called_it()
    {
        const int whirlwindSkill = 2;
        using var duel = new Duel(HeroId.Dart, HeroId.Tide, PVPBrainLevel.新手, 1);
        duel.User.pvpBrain!.Enabled = false;
        duel.Rival.pvpBrain!.Enabled = false;
        duel.FightFor(2);
        Tool.SetPositionZ(duel.User.Transform, 0);
        Tool.SetPositionZ(duel.Rival.Transform, 3);
        duel.User.ChangeRotation(isRight: true);
        Assert.True(duel.User.SetSkill(whirlwindSkill));
        duel.FightFor(1.5f);
        Assert.Equal((false, true), (duel.User.blackHole.Exists(), duel.Rival.blackHole.Exists()));
    }

    [Fact]
    public void A_rival_turns_to_hit_the_player_behind_him_but_does_not_launch_him()
    {
        using var duel = new Duel(HeroId.Dawn, HeroId.Tide, PVPBrainLevel.新手, 1);
        duel.User.pvpBrain!.Enabled = false;
        duel.Rival.pvpBrain!.Enabled = false;
        duel.FightFor(2);
        Tool.SetPositionZ(duel.User.Transform, 0);
        Tool.SetPositionZ(duel.Rival.Transform, 1.2f);
        duel.Rival.ChangeRotation(isRight: true);
        duel.Rival.SetAttack();
        duel.FightFor(0.5f);
        Assert.True(Duel.HealthFraction(duel.User) < 1);
        Assert.NotEqual(HurtType.Hurt2, duel.User.CurHurtType);
    }

    [Fact]
    public void Red_warning_marks_belong_to_the_rivals_skills()
    {
        const int heroWithGroundMarks = HeroId.Cairn;
        using var duel = new Duel(heroWithGroundMarks, heroWithGroundMarks, PVPBrainLevel.专业, 1);
        duel.User.pvpBrain!.Enabled = false;
        duel.Rival.pvpBrain!.Enabled = false;
        duel.User.curHp = duel.Rival.curHp = 1e6f;
        duel.FightFor(2);
        Assert.Equal([false, true, false], new[] { duel.User, duel.Rival, duel.User }.Select(IsRed));

        bool IsRed(Player hero)
        {
            hero.skillLevels[3] = 1;
            Assert.True(hero.SetSkill(3));
            // A warning without its own color is red.
            var color = "none";
            for (var tenth = 0; tenth < 50; tenth++)
            {
                duel.FightFor(0.1f);
                color = World.All<Effect>().FirstOrDefault(static effect => effect.effect == "warn")?.colour ?? color;
            }
            return color == "";
        }
    }

    [Fact]
    public void The_invincibility_glow_shows_only_while_a_fighter_cannot_be_hit()
    {
        using var duel = new Duel(HeroId.Dawn, HeroId.Tide, PVPBrainLevel.新手, 0);
        var visibleSteps = 0;
        for (var tenth = 0; tenth < 300; tenth++)
        {
            duel.FightFor(0.1f);
            foreach (var fighter in (Player[])[duel.User, duel.Rival])
            {
                if (!fighter.skinAbout[0].invincible!.Object.ActiveSelf) continue;
                Assert.False(fighter.GetIsCanReceive(new AttackParam()));
                visibleSteps++;
            }
        }
        Assert.True(visibleSteps > 0);
    }

    [Fact]
    public void The_energy_bar_shows_the_players_energy_not_the_rivals()
    {
        using var duel = new Duel(HeroId.Dawn, HeroId.Tide, PVPBrainLevel.新手, 0);
        var shownEnergy = new List<float>();
        duel.User.Listen<GasValueChange>(GasValueChange.EVENT_TAG, evt => shownEnergy.Add(evt.gasPercent));
        duel.Rival.AddGas(1);
        Assert.Empty(shownEnergy);
        duel.User.AddGas(1);
        Assert.True(Assert.Single(shownEnergy) > 0);
    }

    [Fact]
    public void A_full_energy_bar_starts_anew_and_pays_for_one_burst_with_a_cooldown()
    {
        using var duel = new Duel(HeroId.Dawn, HeroId.Tide, PVPBrainLevel.新手, 0);
        var cooldowns = new List<float>();
        duel.User.Listen<PlayerExplosiveGas>(PlayerExplosiveGas.EVENT_TAG, evt => cooldowns.Add(evt.cd));
        var chargesBefore = duel.User.GasPoint;
        duel.User.AddGas(101);
        Assert.Equal((chargesBefore + 1, 1), (duel.User.GasPoint, duel.User.CurGas));
        for (var presses = 0; presses < 2; presses++) duel.User.SetExplosiveGas();
        Assert.Equal((chargesBefore, true), (duel.User.GasPoint, duel.User.isExplosiveGas));
        Assert.Equal([duel.User.gasCD], cooldowns);
    }

    [Fact]
    public void A_master_is_harder_to_beat_than_a_beginner()
    {
        var (beginners, masters) = (LifeLeft(PVPBrainLevel.新手), LifeLeft(PVPBrainLevel.宗师));
        Assert.True(beginners > masters + 0.15f, $"{beginners:0.00} of his life is left by beginners, {masters:0.00} by masters");

        static float LifeLeft(PVPBrainLevel level) => Enumerable.Range(0, 8).Average(seed =>
        {
            using var duel = new Duel(HeroId.Tide, 500 + seed, level, seed, 1.1f);
            duel.FightFor(60);
            return Duel.HealthFraction(duel.User);
        });
    }
}
