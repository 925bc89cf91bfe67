using System.Numerics;

namespace Game.Tests;

public sealed class HeroFeelTests(ITestOutputHelper output)
{
    private const float Slack = 0.01f;

    /// <summary>Prints the hero's feel sheet: run it with -showLiveOutput.</summary>
    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void Attacks_hit_quickly_and_all_heroes_combos_are_balanced(string hero)
    {
        var moves = FeelSheet.Measure(hero);
        output.WriteLine(FeelSheet.Write(hero, moves));

        Assert.All(moves, static move => Assert.True(move.Blows > 0, $"{move.Name} meets nobody"));
        var combo = moves.Where(static move => move.Name.StartsWith("combo")).ToArray();
        Assert.InRange(combo.Length, 3, 5);
        Assert.All(combo, static move => Assert.InRange(move.First, 0.06f, 0.2f + Slack));
        Assert.All(combo, static move => Assert.InRange(move.Over, 0.17f, 0.65f));
        Assert.InRange(combo.Sum(static move => move.Deals) / combo.Sum(static move => move.Over), 2.6f, 3.4f);
    }

    [Fact]
    public void A_combo_launches_an_enemy_and_the_air_combo_slams_it_down()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        var monster = stage.Send("Drevon", he.Transform.Position.Z + 1.5f);
        monster.HP = monster.curHp = 1e6f;
        stage.Battle.StopAttackPlayer = true;
        stage.Run(20);

        stage.RunUntil(() =>
        {
            he.SetAttack();
            return monster.curStateType == Enemy.StateType.Floating;
        });
        Assert.Equal(he.attacks.Length - 1, he.CurAttack);
        stage.RunUntil(() => he.StateType == PlayerStateType.Move);
        he.SetJump();
        stage.RunUntil(() => he.SetAttack() && he.StateType == PlayerStateType.JumpAttack);
        stage.RunUntil(() =>
        {
            he.SetAttack();
            Assert.Equal(Enemy.StateType.Floating, monster.curStateType);
            return he.jumpAttackI == he.Jumpattacks.Length - 1;
        });
        var height = he.Transform.Position.Y;
        stage.RunUntil(() =>
        {
            Assert.True(he.Transform.Position.Y <= height + 0.1f, "the slam carries him up");
            return he.StateType == PlayerStateType.Move;
        });
        Assert.True(he.IsGround);
        Assert.True(monster.Transform.Position.Y < 0.5f);
    }

    [Theory]
    [InlineData(2.7f)]
    [InlineData(-2.2f)]
    public void An_attack_reaches_an_enemy_slightly_too_far_away_or_behind_the_hero(float away)
    {
        using var stage = new HeroStage("dawn");
        var monster = stage.Send("Drevon", away);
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
        var monster = stage.Send("Drevon", 0.4f);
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
        stage.Send("CryStal", 0);
        var he = stage.Hero;
        foreach (var side in (int[])[-1, 1])
        {
            he.Transform.Position = new Vector3(0, 0.05f, side * 1.5f);
            he.SetMove(-side);
            he.StopMove();
            for (var blows = 0; blows < 4; blows++)
            {
                he.SetAttack();
                stage.Run(8);
            }
            stage.RunUntil(() => he.StateType == PlayerStateType.Move);
            Assert.InRange(he.Transform.Position.Z * side, 0.5f, 1.5f);
        }
    }

    [Theory]
    [InlineData(0, 9, true)]
    [InlineData(2.5f, 9, true)]
    [InlineData(5, 9, false)]
    [InlineData(2.5f, 1.2f, false)]
    [InlineData(2.5f, 3.5f, false)]
    public void An_attack_turns_to_an_enemy_who_stands_or_flies_behind_if_none_is_ahead(float height, float ahead, bool turns)
    {
        using var stage = new HeroStage("dawn");
        stage.Battle.StopAttackPlayer = true;
        var behind = stage.Send("Drevon", -1.2f);
        stage.Send("Drevon", ahead);
        stage.Run(20);
        behind.Transform.Position = new Vector3(0, height, -1.2f);
        stage.Hero.SetAttack();
        stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.Attack);
        stage.Run(2);
        Assert.Equal(turns, !stage.Hero.IsLookRight);
    }

    [Fact]
    public void An_attack_aimed_at_something_ahead_does_not_turn_to_an_enemy_behind()
    {
        using var stage = new HeroStage("dawn");
        var he = stage.Hero;
        stage.Send("Drevon", -1.3f);
        stage.Battle.StopAttackPlayer = true;
        var crystal = stage.Send("CryStal", 1.5f);
        stage.Run(20);
        Strike(PlayerStateType.Attack, true);

        crystal.Object.Hide();
        foreach (var way in (int[])[-1, 1])
        {
            he.SetMove(way);
            he.StopMove();
            Strike(PlayerStateType.Attack, way > 0);
        }

        stage.RunUntil(() => he.StateType == PlayerStateType.Move);
        he.SetWaitRushAttack(true);
        Strike(PlayerStateType.RushAttack, true);

        void Strike(PlayerStateType kind, bool isRight)
        {
            var blow = he.CurAttack;
            he.SetAttack();
            stage.RunUntil(() => he.StateType == kind && (kind != PlayerStateType.Attack || he.CurAttack != blow));
            stage.Run(2);
            Assert.Equal((kind, isRight), (he.StateType, he.IsLookRight));
        }
    }

    [Fact]
    public void Attacking_an_enemy_beyond_a_gap_does_not_move_the_hero_off_his_platform()
    {
        const float height = 2, far = 2.7f;
        using var stage = new HeroStage("dawn");
        foreach (var middle in new[] { -1, far + 0.7f })
        {
            var board = new SceneObject("board") { Layer = ConstData.GroundLayer };
            board.Transform.Position = new Vector3(0, height - 0.1f, middle);
            board.Add<ContactBox>().size = new Vector3(3.3f, 0.2f, 2.4f);
        }
        stage.Put(far, height);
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
        var (cries, blows, blow) = (new List<float>(), 0, -1);
        for (var steps = 0; steps < 300; steps++)
        {
            stage.Hero.SetAttack();
            stage.Run();
            if (stage.Hero.CurAttack != blow) (blow, blows) = (stage.Hero.CurAttack, blows + 1);
            if (voice.IsPlaying && (cries.Count == 0 || Time.Now - cries[^1] > 1)) cries.Add(Time.Now);
        }
        Assert.InRange(cries.Count, 3, blows / 4);
        Assert.All(cries.Zip(cries.Skip(1)), static pair => Assert.True(pair.Second - pair.First > 1.5f));
    }

    [Fact]
    public void An_enemy_juggled_from_the_ground_stays_within_reach()
    {
        using var stage = new HeroStage("tide");
        var he = stage.Hero;
        var monster = stage.Send("Drevon", 1.5f);
        monster.HP = monster.curHp = 1e6f;
        stage.Battle.StopAttackPlayer = true;
        stage.Run(20);
        stage.RunUntil(() =>
        {
            he.SetAttack();
            return monster.curStateType == Enemy.StateType.Floating;
        });

        var met = new List<float>();
        for (var blows = monster.curFloatingValue; monster.curStateType == Enemy.StateType.Floating; stage.Run())
        {
            he.SetAttack();
            if (monster.curFloatingValue > blows) met.Add(monster.Transform.Position.Y);
            blows = monster.curFloatingValue;
        }
        Assert.True(met.Count > 3);
        Assert.All(met.Skip(1), static height => Assert.InRange(height, 0, 1.2f));
    }

    [Theory]
    [InlineData(8)]
    [InlineData(25)]
    public void An_attack_during_or_soon_after_a_dodge_becomes_a_rush(int steps)
    {
        using var stage = new HeroStage("tide");
        var he = stage.Hero;
        he.SetAttack();
        stage.Run(2);
        he.SetMoveControlDir(right: false, left: true);
        he.SetJump();
        he.SetMoveControlDir(false, false);
        Assert.Equal(PlayerStateType.BackJump, he.StateType);
        stage.Run(steps);
        var from = he.Transform.Position.Z;
        Assert.True(from < -1);

        he.SetAttack();
        stage.RunUntil(() => he.StateType == PlayerStateType.RushAttack, 12);
        stage.RunUntil(() => he.StateType == PlayerStateType.Move);
        Assert.InRange(he.Transform.Position.Z - from, 1, 2.6f);
    }

    [Theory]
    [InlineData("caldera", 1.1f)]
    [InlineData("volt", 1.7f)]
    public void The_rush_after_a_dodge_hits_the_dodged_enemy(string hero, float away)
    {
        using var stage = new HeroStage(hero);
        var he = stage.Hero;
        var monster = stage.Put(away);
        stage.Battle.RegisterEnemysBorned(monster);
        he.SetAttack();
        stage.Run(2);
        he.SetMoveControlDir(right: false, left: true);
        he.SetJump();
        he.SetMoveControlDir(false, false);
        stage.Run(9);
        monster.Hits.Clear();

        he.SetAttack();
        stage.RunUntil(() => he.StateType == PlayerStateType.RushAttack, 12);
        stage.RunUntil(() => he.StateType == PlayerStateType.Move);
        Assert.Single(monster.Hits);
    }
}
