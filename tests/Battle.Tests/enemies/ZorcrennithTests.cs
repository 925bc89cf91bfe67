using System.Numerics;

namespace Game.Tests;

/// <summary>The boss that fills the whole arena: three stages, and the transitions between them.</summary>
public sealed class ZorcrennithTests
{
    private static AttackParam Hit(float damage) => new() { damage = damage, hurtType = HurtType.Hurt1 };

    private static Zorcrennith SpawnCrab(Arena arena, float z = 4)
    {
        var crab = (Zorcrennith)arena.Spawn("Zorcrennith", z, config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        arena.RunUntil(() => crab.curStateType == Enemy.StateType.Move, 20);
        return crab;
    }

    private static void AttackUntil(Arena arena, Zorcrennith crab, Func<bool> condition)
    {
        var endTime = Time.Now + 60;
        while (!condition())
        {
            Assert.True(Time.Now < endTime, $"nothing hurts it in {crab.curStateType}, stage {crab.CurStageI}");
            if (crab.curStateType != Enemy.StateType.FallIdle) crab.ReceiveAttack(null, Hit(crab.HP * 0.04f));
            arena.Run(0.3f);
        }
    }

    [Fact]
    public void The_crabs_legs_shears_and_marks_appear_together_with_its_body()
    {
        using var arena = new Arena(0.4f).WithHero();
        var crab = (Zorcrennith)arena.Spawn("Zorcrennith", 4, config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        SceneObject[] parts = [.. crab.legs.SelectMany(static leg => new[] { leg.associatedLeg!, leg.markObj! }), crab.plier!];
        arena.RunUntil(() =>
        {
            Assert.All(parts, part => Assert.Equal(crab.bodyObjs[0].ActiveInTree, part.ActiveInTree));
            return crab.curStateType == Enemy.StateType.Move;
        });
    }

    [Theory]
    [InlineData(9), InlineData(-9)]
    public void Zorcrennith_follows_the_hero_to_either_side(float z)
    {
        using var arena = new Arena(0.4f).WithHero();
        var crab = SpawnCrab(arena, z);
        arena.RunUntil(() => MathF.Abs(crab.Transform.Position.Z - arena.Hero.Transform.Position.Z) < 4, 10);
    }

    [Fact]
    public void Zorcrennith_is_defeated_in_three_stages_legs_tail_and_face()
    {
        using var arena = new Arena(0.4f, 0.1f, 0.8f).WithHero();
        var crab = SpawnCrab(arena);
        crab.ReceiveAttack(null, Hit(100));
        Assert.Equal(crab.HP, crab.curHp);

        Assert.All(crab.legs, static leg => Assert.True(Effect.AnyAlive(leg.markObj!), "nothing shows where it can be hurt"));
        for (var i = 0; i < crab.legs.Length && crab.curStateType != Enemy.StateType.LegBreak; i++)
        {
            var (leg, lifeBefore) = (crab.legs[i], crab.curHp);
            leg.ReceiveAttack(null, Hit(leg.HP));
            Assert.Equal(lifeBefore - leg.HP, crab.curHp, 1);
            arena.RunUntil(() => leg.isDead, 10);
            Assert.False(leg.associatedLeg!.ActiveSelf);
        }
        arena.RunUntil(() => crab.CurStageI == 1, 40);
        arena.Run(2);
        Assert.True(Effect.AnyAlive(crab.tailMark!));
        arena.RunUntil(() => crab.curStateType == Enemy.StateType.Skill);
        Assert.Equal(1, crab.CurSkill);

        AttackUntil(arena, crab, () => crab.CurStageI == 2);
        arena.RunUntil(() => crab.curStateType == Enemy.StateType.Skill);
        Assert.InRange(crab.CurSkill, 2, Zorcrennith.Clamp);
        AttackUntil(arena, crab, () => crab.isPlierBreak);
        crab.ReceiveAttack(null, Hit(crab.HP * crab.hurtPercentStage2));
        Assert.Equal(Enemy.StateType.Hurt, crab.curStateType);
        arena.RunUntil(() => !crab.plier!.ActiveSelf, 10);
        AttackUntil(arena, crab, () => !crab.Object.ActiveSelf);
        Assert.Equal([EnemyType.Zorcrennith], arena.Killed);

        // In the next battle, the pool uses the same boss.
        crab.Object.Show();
        crab.SpawnInit(World.All<EnemyConfig>()[0]);
        arena.RunUntil(() => crab.curStateType == Enemy.StateType.Move, 20);
        crab.ReceiveAttack(null, Hit(100));
        Assert.Equal(crab.HP, crab.curHp);
    }

    [Fact]
    public void A_side_leg_can_be_broken_after_the_middle_one()
    {
        using var stage = new HeroStage("dawn");
        var crab = (Zorcrennith)stage.Spawn("Zorcrennith", 8, config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.Move, 900);
        stage.Battle.StopAttackPlayer = true;
        crab.legs[2].ReceiveAttack(null, Hit(crab.legs[2].HP));
        stage.RunUntil(() => crab.legs[2].isDead);
        stage.Hero.Transform.Position = crab.Transform.Position - new Vector3(0, 0, 2.6f);
        stage.RunUntil(() => stage.Hero.SetAttack() && crab.legs[0].isDead);
    }

    [Fact]
    public void A_black_hole_damages_the_crabs_legs()
    {
        using var stage = new HeroStage("dart");
        var crab = (Zorcrennith)stage.Spawn("Zorcrennith", 3, config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.Move, 900);
        stage.Battle.StopAttackPlayer = true;
        Assert.True(stage.Hero.SetSkill(2));
        stage.RunUntil(() => crab.curHp < crab.HP);
    }

    [Theory]
    [InlineData(0), InlineData(1)]
    public void A_shot_that_ends_at_its_first_target_hurts_the_crab(int stageIndex)
    {
        using var stage = new HeroStage("volt");
        var crab = SpawnInStage(stage, stageIndex, 0.6f);
        stage.Battle.StopAttackPlayer = true;
        Assert.True(stage.Hero.SetSkill(1));
        stage.RunUntil(() => crab.curHp < crab.HP, 60);
    }

    [Fact]
    public void After_a_stun_the_crab_still_shows_its_tail()
    {
        using var stage = new HeroStage("dawn");
        var crab = SpawnInStage(stage, 1, 2);
        crab.ReceiveAttack(stage.Hero, new AttackParam { attackbuff = AttackBuff.眩晕, buffLevel = 1 });
        Assert.Equal(Enemy.StateType.Dizziness, crab.curStateType);
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.Move);
        Assert.Equal(-1, crab.Transform.Forward.X, 3);
    }

    /// <summary>In each stage the boss stands differently beside the road.</summary>
    [Theory]
    [InlineData(0, 2), InlineData(2, 7)]
    public void The_waves_of_the_crabs_landing_run_along_the_road(int stageIndex, int landingAttack)
    {
        using var stage = new HeroStage("dawn");
        var crab = SpawnInStage(stage, stageIndex, 3.5f);
        stage.Hero.dodgeRate = 0;
        crab.CurAttack = landingAttack;
        crab.ChangeStateOut(Enemy.StateType.Attack);
        stage.RunUntil(() => stage.Hero.curHp < stage.Hero.HP, 90);
    }

    private static Zorcrennith SpawnInStage(HeroStage stage, int stageIndex, float z)
    {
        const float besideRoad = 1.4f;
        var crab = (Zorcrennith)stage.Spawn("Zorcrennith", z, config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        stage.RunUntil(() => crab.curStateType == Enemy.StateType.Move, 900);
        crab.Transform.Position = new Vector3(stageIndex == 0 ? 0 : -besideRoad, 0, z);
        if (stageIndex == 0) return crab;
        foreach (var leg in crab.legs) leg.ShowBrokenLeg();
        crab.CurStageI = stageIndex;
        crab.Rotate(stageIndex == 1 ? -Vector3.UnitX : Vector3.UnitX);
        return crab;
    }

    [Fact]
    public void Breaking_all_legs_starts_the_second_stage_at_any_life()
    {
        using var arena = new Arena(0.4f).WithHero();
        var crab = SpawnCrab(arena);
        crab.HPStages = [0.1f, 0.05f];
        foreach (var leg in crab.legs)
        {
            leg.ReceiveAttack(null, Hit(leg.curHp));
            arena.RunUntil(() => leg.isDead, 10);
        }
        arena.RunUntil(() => crab.CurStageI == 1, 40);
    }

    /// <summary>The boss's legs are gone by then, and nothing else of it could be hurt.</summary>
    [Theory]
    [InlineData(Enemy.StateType.LegBreak), InlineData(Enemy.StateType.Down), InlineData(Enemy.StateType.Slash)]
    public void A_stage_change_interrupted_by_the_heros_death_resumes_after_his_revival(Enemy.StateType state)
    {
        using var arena = new Arena(0.4f).WithHero();
        var crab = SpawnCrab(arena);
        crab.legs[0].ReceiveAttack(null, Hit(crab.HP * 0.4f));
        arena.RunUntil(() => crab.curStateType == state, 20);
        arena.Run(0.8f);
        arena.Battle.NoticeEnemy(Enemy.StopReason.游戏结束);
        arena.Run(2);
        Assert.DoesNotContain((SceneObject?[])[crab.downCamera1, crab.slashCamera], static camera => camera!.ActiveSelf);
        arena.Battle.StopAttackPlayer = false;
        arena.RunUntil(() => crab.CurStageI == 1, 40);
    }

    [Fact]
    public void The_dying_boss_stays_down_when_the_hero_falls()
    {
        using var arena = new Arena(0.4f).WithHero();
        var crab = SpawnCrab(arena);
        crab.CurStageI = 2;
        crab.ReceiveAttack(null, Hit(crab.HP * 2));
        arena.Run(0.5f);
        arena.Battle.NoticeEnemy(Enemy.StopReason.游戏结束);
        Assert.Equal(Enemy.StateType.Dead, crab.curStateType);
    }

    [Fact]
    public void One_very_strong_hit_cannot_skip_a_stage()
    {
        using var arena = new Arena(0.4f).WithHero();
        var crab = SpawnCrab(arena);
        crab.legs[0].ReceiveAttack(null, Hit(crab.HP * 3));
        Assert.True(crab.curHp > 0);
        arena.RunUntil(() => crab.CurStageI == 1, 40);
        AttackUntil(arena, crab, () => !crab.Object.ActiveSelf);
        Assert.Equal([EnemyType.Zorcrennith], arena.Killed);
    }
}
