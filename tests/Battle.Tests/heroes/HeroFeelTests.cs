using System.Numerics;

namespace Game.Tests;

public sealed class HeroFeelTests(ITestOutputHelper output)
{
    private const float Tolerance = 0.01f;

    /// <summary>Prints the hero's feel sheet: run it with -showLiveOutput.</summary>
    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void Attacks_hit_quickly_and_all_heroes_combos_are_balanced(string heroName)
    {
        var moves = FeelSheet.Measure(heroName);
        output.WriteLine(FeelSheet.Format(heroName, moves));

        Assert.All(moves, static move => Assert.True(move.HitCount > 0, $"{move.Name} meets nobody"));
        var combo = moves.Where(static move => move.Name.StartsWith("combo")).ToArray();
        Assert.InRange(combo.Length, 3, 5);
        Assert.All(combo, static move => Assert.InRange(move.FirstHit, 0.06f, 0.2f + Tolerance));
        Assert.All(combo, static move => Assert.InRange(move.Duration, 0.17f, 0.65f));
        Assert.InRange(combo.Sum(static move => move.Damage) / combo.Sum(static move => move.Duration), 2.6f, 3.4f);
    }

    [Fact]
    public void A_combo_launches_an_enemy_and_the_air_combo_slams_it_down()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        var monster = stage.Spawn("Drevon", hero.Transform.Position.Z + 1.5f);
        monster.HP = monster.curHp = 1e6f;
        stage.Battle.StopAttackPlayer = true;
        stage.Run(20);

        stage.RunUntil(() =>
        {
            hero.SetAttack();
            return monster.curStateType == Enemy.StateType.Floating;
        });
        Assert.Equal(hero.attacks.Length - 1, hero.CurAttack);
        stage.RunUntil(() => hero.StateType == PlayerStateType.Move);
        hero.SetJump();
        stage.RunUntil(() => hero.SetAttack() && hero.StateType == PlayerStateType.JumpAttack);
        stage.RunUntil(() =>
        {
            hero.SetAttack();
            Assert.Equal(Enemy.StateType.Floating, monster.curStateType);
            return hero.jumpAttackI == hero.Jumpattacks.Length - 1;
        });
        var height = hero.Transform.Position.Y;
        stage.RunUntil(() =>
        {
            Assert.True(hero.Transform.Position.Y <= height + 0.1f, "the slam carries him up");
            return hero.StateType == PlayerStateType.Move;
        });
        Assert.True(hero.IsGround);
        Assert.True(monster.Transform.Position.Y < 0.5f);
    }

    [Theory]
    [InlineData(2.7f)]
    [InlineData(-2.2f)]
    public void An_attack_reaches_an_enemy_slightly_too_far_away_or_behind_the_hero(float offset)
    {
        using var stage = new HeroStage("dawn");
        var monster = stage.Spawn("Drevon", offset);
        stage.Battle.StopAttackPlayer = true;
        stage.Run(20);
        var life = monster.curHp;

        stage.Hero.SetAttack();
        stage.RunUntil(() => monster.curHp < life, 12);
    }

    [Fact]
    public void Combo_steps_do_not_carry_the_hero_past_a_close_enemy()
    {
        using var stage = new HeroStage("umbra");
        var monster = stage.Spawn("Drevon", 0.4f);
        monster.HP = monster.curHp = 1e6f;
        stage.Battle.StopAttackPlayer = true;
        stage.Run(20);
        stage.RunUntil(() =>
        {
            stage.Hero.SetAttack();
            return stage.Hero.CurAttack == stage.Hero.attacks.Length - 1;
        });
        stage.RunUntil(() => monster.curStateType == Enemy.StateType.Floating, 20);
    }

    [Fact]
    public void A_crystal_blocks_the_attacking_hero_on_either_side()
    {
        using var stage = new HeroStage("dawn");
        stage.Spawn("CryStal", 0);
        var hero = stage.Hero;
        foreach (var side in (int[])[-1, 1])
        {
            hero.Transform.Position = new Vector3(0, 0.05f, side * 1.5f);
            hero.SetMove(-side);
            hero.StopMove();
            for (var attackCount = 0; attackCount < 4; attackCount++)
            {
                hero.SetAttack();
                stage.Run(8);
            }
            stage.RunUntil(() => hero.StateType == PlayerStateType.Move);
            Assert.InRange(hero.Transform.Position.Z * side, 0.5f, 1.5f);
        }
    }

    [Theory]
    [InlineData(0, 9, true)]
    [InlineData(2.5f, 9, true)]
    [InlineData(5, 9, false)]
    [InlineData(2.5f, 1.2f, false)]
    [InlineData(2.5f, 3.5f, false)]
    public void An_attack_turns_to_an_enemy_who_stands_or_flies_behind_if_none_is_ahead(float height, float aheadZ, bool isTurning)
    {
        using var stage = new HeroStage("dawn");
        stage.Battle.StopAttackPlayer = true;
        var enemyBehind = stage.Spawn("Drevon", -1.2f);
        stage.Spawn("Drevon", aheadZ);
        stage.Run(20);
        enemyBehind.Transform.Position = new Vector3(0, height, -1.2f);
        stage.Hero.SetAttack();
        stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.Attack);
        stage.Run(2);
        Assert.Equal(isTurning, !stage.Hero.IsLookRight);
    }

    [Fact]
    public void An_attack_aimed_at_something_ahead_does_not_turn_to_an_enemy_behind()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        stage.Spawn("Drevon", -1.3f);
        stage.Battle.StopAttackPlayer = true;
        var crystal = stage.Spawn("CryStal", 1.5f);
        stage.Run(20);
        AttackAndCheck(PlayerStateType.Attack, isRight: true);

        crystal.Object.Hide();
        foreach (var direction in (int[])[-1, 1])
        {
            hero.SetMove(direction);
            hero.StopMove();
            AttackAndCheck(PlayerStateType.Attack, direction > 0);
        }

        stage.RunUntil(() => hero.StateType == PlayerStateType.Move);
        hero.SetWaitRushAttack(true);
        AttackAndCheck(PlayerStateType.RushAttack, isRight: true);

        void AttackAndCheck(PlayerStateType kind, bool isRight)
        {
            var previousAttack = hero.CurAttack;
            hero.SetAttack();
            stage.RunUntil(() => hero.StateType == kind);
            // The hero may still be in the previous attack of the same kind.
            if (kind == PlayerStateType.Attack) stage.RunUntil(() => hero.StateType == kind && hero.CurAttack != previousAttack);
            stage.Run(2);
            Assert.Equal((kind, isRight), (hero.StateType, hero.IsLookRight));
        }
    }

    [Fact]
    public void Attacking_an_enemy_beyond_a_gap_does_not_move_the_hero_off_his_platform()
    {
        const float height = 2, enemyZ = 2.7f;
        using var stage = new HeroStage("dawn");
        foreach (var centerZ in new[] { -1, enemyZ + 0.7f })
        {
            var platform = new SceneObject("board") { Layer = ConstData.GroundLayer };
            platform.Transform.Position = new Vector3(0, height - 0.1f, centerZ);
            platform.Add<ContactBox>().size = new Vector3(3.3f, 0.2f, 2.4f);
        }
        stage.AddDummy(enemyZ, height);
        stage.Hero.Transform.Position = new Vector3(0, height + 0.05f, 0);
        stage.Run(10);

        for (var steps = 0; steps < 60; steps++)
        {
            stage.Hero.SetAttack();
            stage.Run();
        }
        Assert.InRange(stage.Hero.Transform.Position.Y, height - 0.1f, height + 0.5f);
    }

    [Fact]
    public void A_hero_shouts_only_at_some_of_his_attacks()
    {
        using var stage = new HeroStage("dawn");
        var voice = Content.Template("Objects/Sound")!.Copy().Get<SoundManager>()!.speakAS;
        var (shoutTimes, attackCount, lastAttack) = (new List<float>(), 0, -1);
        for (var steps = 0; steps < 300; steps++)
        {
            stage.Hero.SetAttack();
            stage.Run();
            if (stage.Hero.CurAttack != lastAttack) attackCount++;
            lastAttack = stage.Hero.CurAttack;
            // A shout lasts for several steps.
            var isNewShout = shoutTimes.Count == 0 || Time.Now - shoutTimes[^1] > 1;
            if (voice.IsPlaying && isNewShout) shoutTimes.Add(Time.Now);
        }
        Assert.InRange(shoutTimes.Count, 3, attackCount / 4);
        Assert.All(shoutTimes.Zip(shoutTimes.Skip(1)), static pair => Assert.True(pair.Second - pair.First > 1.5f));
    }

    [Fact]
    public void An_enemy_juggled_from_the_ground_stays_within_reach()
    {
        using var stage = new HeroStage("tide");
        var hero = stage.Hero;
        var monster = stage.Spawn("Drevon", 1.5f);
        monster.HP = monster.curHp = 1e6f;
        stage.Battle.StopAttackPlayer = true;
        stage.Run(20);
        stage.RunUntil(() =>
        {
            hero.SetAttack();
            return monster.curStateType == Enemy.StateType.Floating;
        });

        var (hitHeights, hitCount) = (new List<float>(), monster.curFloatingValue);
        while (monster.curStateType == Enemy.StateType.Floating)
        {
            hero.SetAttack();
            if (monster.curFloatingValue > hitCount) hitHeights.Add(monster.Transform.Position.Y);
            hitCount = monster.curFloatingValue;
            stage.Run();
        }
        Assert.True(hitHeights.Count > 3);
        Assert.All(hitHeights.Skip(1), static height => Assert.InRange(height, 0, 1.2f));
    }

    [Theory]
    [InlineData(8)]
    [InlineData(25)]
    public void An_attack_during_or_soon_after_a_dodge_becomes_a_rush(int steps)
    {
        using var stage = new HeroStage("tide");
        var hero = stage.Hero;
        hero.SetAttack();
        stage.Run(2);
        hero.SetMoveControlDir(right: false, left: true);
        hero.SetJump();
        hero.SetMoveControlDir(right: false, left: false);
        Assert.Equal(PlayerStateType.BackJump, hero.StateType);
        stage.Run(steps);
        var startZ = hero.Transform.Position.Z;
        Assert.True(startZ < -1);

        hero.SetAttack();
        stage.RunUntil(() => hero.StateType == PlayerStateType.RushAttack, 12);
        stage.RunUntil(() => hero.StateType == PlayerStateType.Move);
        Assert.InRange(hero.Transform.Position.Z - startZ, 1, 2.6f);
    }

    [Theory]
    [InlineData("caldera", 1.1f)]
    [InlineData("volt", 1.7f)]
    public void The_rush_after_a_dodge_hits_the_dodged_enemy(string heroName, float distance)
    {
        using var stage = new HeroStage(heroName);
        var hero = stage.Hero;
        var monster = stage.AddDummy(distance);
        stage.Battle.RegisterEnemysBorned(monster);
        hero.SetAttack();
        stage.Run(2);
        hero.SetMoveControlDir(right: false, left: true);
        hero.SetJump();
        hero.SetMoveControlDir(right: false, left: false);
        stage.Run(9);
        monster.Hits.Clear();

        hero.SetAttack();
        stage.RunUntil(() => hero.StateType == PlayerStateType.RushAttack, 12);
        stage.RunUntil(() => hero.StateType == PlayerStateType.Move);
        Assert.Single(monster.Hits);
    }
}
