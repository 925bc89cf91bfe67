using System.Numerics;

namespace Game.Tests;

/// <summary>Key presses and their effects, step by step.</summary>
public sealed class HeroVerbTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_hero_starts_moving_in_the_next_step_and_soon_runs_at_full_speed(float direction)
    {
        using var world = new HeroWorld();
        var start = world.Position.Z;
        world.Hero.SetMove(direction);
        Assert.Equal(direction > 0, world.Hero.IsLookRight);
        world.Run();
        Assert.True((world.Position.Z - start) * direction > 0.01f);
        world.Run(2);
        var previousZ = world.Position.Z;
        world.Run();
        Assert.Equal(6 / 30f, (world.Position.Z - previousZ) * direction, 3);

        world.Hero.StopMove();
        world.Run(4);
        var stoppedZ = world.Position.Z;
        world.Run();
        Assert.Equal(stoppedZ, world.Position.Z, 4);
    }

    [Fact]
    public void A_jump_has_the_intended_height_and_duration()
    {
        using var world = new HeroWorld();
        var ground = world.Position.Y;
        world.Hero.SetJump();
        world.Run(2);
        Assert.True(world.Position.Y > ground);
        var maxHeight = world.Position.Y;
        var risingSteps = 2 + world.RunUntil(() =>
        {
            var isRising = world.Position.Y >= maxHeight;
            maxHeight = Math.Max(maxHeight, world.Position.Y);
            return !isRising;
        });
        var fallingSteps = world.RunUntil(() => world.Hero.StateType == PlayerStateType.Move);
        Assert.InRange(maxHeight - ground, 1.2f * HeroWorld.Height, 1.4f * HeroWorld.Height);
        Assert.InRange(risingSteps, 10, 13);
        Assert.InRange(fallingSteps, 7, 10);
        Assert.Equal(ground, world.Position.Y, 0.05f);
    }

    [Fact]
    public void A_hero_can_jump_twice_but_not_three_times()
    {
        using var world = new HeroWorld();
        world.Hero.SetJump();
        world.Run(4);
        world.Hero.SetJump();
        world.RunUntil(() => world.Hero.JumpCount == 2);
        var secondJumpPosition = world.Position;
        world.Hero.SetJump();
        Assert.False(world.Hero.isNextJump);
        world.RunUntil(() => world.Hero.StateType == PlayerStateType.JumpFly);
        Assert.InRange(world.Position.Z - secondJumpPosition.Z, 1.2f, 2);
        Assert.InRange(world.Position.Y, secondJumpPosition.Y - 0.2f, secondJumpPosition.Y);
        world.Hero.SetJump();
        Assert.Equal(PlayerStateType.JumpFly, world.Hero.StateType);
        world.RunUntil(() => world.Hero.StateType == PlayerStateType.Move);
    }

    [Fact]
    public void A_combo_continues_wraps_around_and_restarts_after_a_pause()
    {
        using var world = new HeroWorld();
        var attackIndices = new List<int>();
        foreach (var pauseSteps in (int[])[0, 0, 0, 0, 35])
        {
            world.Run(pauseSteps);
            Assert.True(world.Hero.SetAttack());
            attackIndices.Add(world.Hero.CurAttack);
            world.RunUntil(() => world.Hero.StateType == PlayerStateType.Move);
        }
        Assert.Equal([0, 1, 2, 0, 0], attackIndices);
    }

    [Fact]
    public void An_attack_pressed_during_another_one_is_buffered()
    {
        using var world = new HeroWorld();
        world.Hero.SetAttack();
        world.Run(2);
        world.Hero.SetAttack();
        world.RunUntil(() => world.Hero.CurAttack == 1);
        Assert.Equal(PlayerStateType.Attack, world.Hero.StateType);
        world.RunUntil(() => world.Hero.StateType == PlayerStateType.Move);
        Assert.Equal(1, world.Hero.CurAttack);
    }

    /// <summary>Some heroes' last attack is over before half of its animation.</summary>
    [Theory]
    [InlineData("dawn")]
    [InlineData("dart")]
    public void A_press_in_the_second_half_of_the_last_attack_starts_the_combo_anew(string heroName)
    {
        using var stage = new HeroStage(heroName);
        var hero = stage.Hero;
        var last = hero.attacks.Length - 1;
        stage.RunUntil(() => hero.SetAttack() && hero.CurAttack == last);
        stage.RunUntil(() => hero.animaInfo.IsName($"Attack{last}") && hero.animaInfo.NormalisedTime >= 0.6f * hero.attacks[last].EndProgress);
        hero.SetAttack();
        stage.RunUntil(() => hero.CurAttack == 0);
        Assert.Equal(PlayerStateType.Attack, hero.StateType);
    }

    [Fact]
    public void A_hit_clears_the_buffered_attack()
    {
        using var world = new HeroWorld();
        world.Hero.SetAttack();
        world.Run(2);
        world.Hero.SetAttack();
        HitHero();
        world.Hero.SetAttack();
        var attackIndex = world.Hero.CurAttack;
        world.RunUntil(() => world.Hero.StateType == PlayerStateType.Move);
        Assert.Equal(attackIndex, world.Hero.CurAttack);

        world.Hero.SetJump();
        world.Run(4);
        world.Hero.SetJump();
        HitHero();
        world.Hero.SetJump();
        world.RunUntil(() => world.Hero.JumpCount != 1);
        Assert.Equal(PlayerStateType.JumpFly, world.Hero.StateType);

        void HitHero()
        {
            world.Hero.ReceiveAttack(null, new AttackParam { forceHurt = true, hurtType = HurtType.Hurt1 });
            world.RunUntil(() => world.Hero is { IsGround: true, StateType: PlayerStateType.Move });
        }
    }

    [Fact]
    public void Only_one_skill_can_be_queued_and_only_near_the_end_of_another()
    {
        using var world = new HeroWorld();
        // The attack ends long before its clip.
        world.Hero.skills[0].MidSkill!.SkillSteps[0].HideWithAnim = 0.5f;
        Assert.True(world.Hero.SetSkill(0));
        world.RunUntil(() => world.Hero.animaInfo.IsName("Skill0") && world.Hero.animaInfo.NormalisedTime > 0.2f);
        Assert.False(world.Hero.SetSkill(1));
        Assert.Equal(-1, world.Hero.willSkillI);
        world.RunUntil(() => world.Hero.animaInfo.NormalisedTime >= 0.4f);
        world.Hero.SetSkill(0);
        Assert.Equal(-1, world.Hero.willSkillI);
        world.Hero.SetSkill(1);
        Assert.Equal(1, world.Hero.willSkillI);
        world.RunUntil(() => world.Hero.CurSkill == 1);
        Assert.Equal((PlayerStateType.Skill, -1), (world.Hero.StateType, world.Hero.willSkillI));
    }

    [Theory]
    [InlineData(0, 1), InlineData(1, 0)]
    public void Only_the_strongest_skill_protects_the_hero_from_hits(int skill, float expectedLoss)
    {
        using var world = new HeroWorld();
        Assert.True(world.Hero.SetSkill(skill));
        world.Run(3);
        var life = world.Hero.curHp;
        world.Hero.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt3 });
        Assert.Equal(expectedLoss, life - world.Hero.curHp);
    }

    [Theory]
    [InlineData(true, 10)]
    [InlineData(false, 5)]
    public void A_rush_is_possible_during_a_dodge_and_for_a_second_after_it(bool isDuringDodge, int waitSteps)
    {
        using var world = new HeroWorld();
        world.Hero.SetAttack();
        world.Run(2);
        world.Hero.SetMoveControlDir(right: false, left: true);
        world.Hero.SetJump();
        Assert.Equal(PlayerStateType.BackJump, world.Hero.StateType);
        var start = world.Position.Z;
        if (!isDuringDodge)
        {
            world.RunUntil(() => world.Hero.StateType == PlayerStateType.Move);
            Assert.True(world.Position.Z < start - 0.3f);
        }
        world.Run(waitSteps);
        world.Hero.SetAttack();
        world.RunUntil(() => world.Hero.StateType == PlayerStateType.RushAttack, 10);
        world.RunUntil(() => world.Hero.StateType == PlayerStateType.Move);
    }

    [Fact]
    public void A_falling_hero_cannot_jump_and_one_without_control_ignores_input()
    {
        using var world = new HeroWorld();
        world.Hero.Transform.Position += new Vector3(0, 5, 0);
        world.RunUntil(() => world.Hero.StateType == PlayerStateType.JumpFly);
        world.Hero.SetJump();
        Assert.Equal(PlayerStateType.JumpFly, world.Hero.StateType);
        world.RunUntil(() => world.Hero.StateType == PlayerStateType.Move);

        world.Hero.CtlPlayer = false;
        Assert.False(world.Hero.SetAttack() || world.Hero.SetSkill(0));
        world.Hero.SetJump();
        Assert.Equal(PlayerStateType.Move, world.Hero.StateType);
    }

    [Fact]
    public void A_hero_whose_control_was_taken_while_running_does_not_run_on_by_himself()
    {
        using var world = new HeroWorld();
        for (var step = 0; step < 10; step++)
        {
            world.Hero.SetMove(1);
            world.Run(1);
        }
        world.Hero.CtlPlayer = false;
        world.Run(10);
        world.Hero.CtlPlayer = true;
        var stoppedZ = world.Hero.Transform.Position.Z;
        world.Run(10);
        Assert.Equal(stoppedZ, world.Hero.Transform.Position.Z);
    }

    /// <summary>Skills hand over to the animation by themselves, so each step is tested.</summary>
    [Fact]
    public void A_hero_can_die_at_any_moment_of_a_skill()
    {
        for (var steps = 0; steps < 6; steps++)
        {
            using var world = new HeroWorld();
            world.Hero.SetSkill(0);
            world.Run(steps);
            world.Hero.ReceiveAttack(null, new AttackParam { damage = 1e9f, hurtType = HurtType.Hurt1 });
            Assert.True(world.Hero.curHp <= 0);
            world.RunUntil(() => world.Hero.animaInfo.IsName("Dead"), 90);
        }
    }

    [Fact]
    public void Healing_does_not_revive_a_hero_who_is_about_to_die()
    {
        using var world = new HeroWorld();
        var hero = world.Hero;
        hero.ChangeCurHp(-2 * hero.HP, isAssign: false);
        hero.ChangeCurHp(3 * hero.HP, isAssign: false);
        world.RunUntil(() => hero.StateType == PlayerStateType.Dead);
        Assert.True(hero.curHp <= 0);
    }

    [Fact]
    public void A_hero_falls_when_the_platform_below_him_disappears()
    {
        using var world = new HeroWorld();
        var platform = HeroWorld.AddGround(new Vector3(0, 3, 0), new Vector3(20, 0.2f, 20));
        world.Hero.Transform.Position += new Vector3(0, 3.2f, 0);
        world.Run(10);
        Assert.InRange(world.Position.Y, 3, 3.3f);
        platform.Hide();
        world.RunUntil(() => world.Position.Y < 0.2f, 40);
    }

    [Fact]
    public void A_hero_who_falls_off_the_road_returns_to_his_last_position()
    {
        using var world = new HeroWorld();
        var lastPosition = world.Position;
        world.Hero.Transform.Position += new Vector3(1000, 0, 0);
        world.RunUntil(() => world.Position.Y < lastPosition.Y - 10);
        world.RunUntil(() => world.Hero is { IsGround: true, StateType: PlayerStateType.Move });
        Assert.InRange(Vector3.Distance(lastPosition, world.Position), 0, 0.1f);
    }

    /// <summary>The hero falls nearly one unit per step, and the platform is much thinner.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_fast_falling_hero_lands_on_a_thin_platform(bool canBeJumpedThrough)
    {
        // Just beyond the platform's edge, so that only the hero's toes are above it.
        const float edgeZ = 10.2f;
        using var world = new HeroWorld();
        HeroWorld.AddGround(new Vector3(0, 3, 0), new Vector3(20, 0.05f, 20)).Get<ContactBox>()!.isTrigger = canBeJumpedThrough;
        for (var height = 30; height < 40; height++)
        {
            world.Hero.Transform.Position = new Vector3(0, height, edgeZ);
            world.RunUntil(() => world.Hero.StateType == PlayerStateType.JumpFly);
            world.RunUntil(() => world.Hero.StateType == PlayerStateType.Move);
            world.Run(10);
            Assert.InRange(world.Position.Y, 2.9f, 3.2f);
        }
    }

    [Fact]
    public void A_hero_running_down_a_slope_stays_on_the_ground()
    {
        using var world = new HeroWorld();
        var slope = new SceneObject("slope") { Layer = ConstData.GroundLayer };
        slope.Transform.LocalScale = new Vector3(20, 1, 60);
        slope.Transform.LocalAngles = new Vector3(27, 0, 0);
        slope.Add<GroundBoard>();
        world.Hero.Transform.Position = new Vector3(0, 10, -15);
        world.RunUntil(() => world.Hero.curGroundBoard is { isTilt: true });
        var stepsInAir = 0;
        for (var step = 0; step < 40; step++)
        {
            world.Hero.SetMove(1);
            world.Run();
            if (!world.Hero.IsGround) stepsInAir++;
        }
        Assert.InRange(stepsInAir, 0, 3);
    }
}
