using System.Numerics;

namespace Game.Tests;

/// <summary>What bosses and pulling effects do to the hero.</summary>
public sealed class HeroHoldTests
{
    [Fact]
    public void A_lost_laser_duel_costs_a_fifth_of_the_heros_life()
    {
        using var world = new HeroWorld(0.99f);
        world.Hero.HP = 1000;
        world.Hero.curHp = 1000;
        world.Hero.isInvincibleInQTE = true;
        world.Dispatch(new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.Fail }));
        Assert.Equal(800, world.Hero.curHp, 1);
    }

    /// <summary>Released attacks with life steal and healing lights may still take effect.</summary>
    [Fact]
    public void A_dead_hero_cannot_be_healed()
    {
        using var world = new HeroWorld();
        world.Hero.ReceiveAttack(null, new AttackParam { damage = 2 * world.Hero.HP });
        world.Hero.ChangeCurHp(3 * world.Hero.HP, isAssign: false);
        Assert.True(world.Hero.curHp <= 0);
    }

    [Fact]
    public void In_the_attack_in_the_sky_the_hero_does_not_fall_even_without_a_boss()
    {
        using var world = new HeroWorld();
        world.Hero.qteDamage = new AnimaPoint();
        world.Dispatch(new BossQTEEvent(BossQTEStep.Start));
        Assert.Equal((PlayerStateType.QTE, null), (world.Hero.StateType, world.Hero.qteBoss));
        world.Dispatch(new UGameEvent(EventTags.ClickQTEHurtSky));
        world.Dispatch(new BossQTEEvent(BossQTEStep.StartUp));
        var skyHeight = world.Position.Y;
        world.Run(10);
        Assert.True(skyHeight > 900);
        Assert.Equal(skyHeight, world.Position.Y, 1);
        world.Dispatch(new BossQTEEvent(BossQTEStep.MoveToGround));
        // The boss would restore the fog, but there is no boss.
        Assert.True(world.Hero.IsGravity && !DrawWorld.Fog);
    }

    [Fact]
    public void A_hit_that_ends_a_pull_before_its_animation_gives_back_control()
    {
        using var world = new HeroWorld();
        world.Hero.SetAdsorption(isStart: true, new Vector3(0, 0, 3), isShowEffect: true);
        world.Hero.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt3 });
        world.Run(5);
        Assert.Equal((PlayerStateType.Hurt, true), (world.Hero.StateType, world.Hero.CtlPlayer));
    }

    [Fact]
    public void A_pull_takes_control_of_the_hero_but_not_during_an_uninterruptible_skill()
    {
        using var world = new HeroWorld();
        var hero = world.Hero;
        Assert.True(hero.GetIsCanBeAdsorption());
        hero.SetAdsorption(isStart: true, new Vector3(0, 0, 3), isShowEffect: true);
        Assert.Equal((PlayerStateType.Adsorption, false), (hero.StateType, hero.CtlPlayer));
        hero.SetAdsorption(isStart: false, Vector3.Zero, isShowEffect: true);
        Assert.True(hero.CtlPlayer);

        hero.SetAnimation(PlayerStateType.Move);
        hero.SetSkill(0);
        hero.skills[0].isCanBeBreak = false;
        Assert.False(hero.GetIsCanBeAdsorption());
        hero.SetAdsorption(isStart: true, new Vector3(0, 0, 3), isShowEffect: true);
        Assert.Equal((PlayerStateType.Skill, true), (hero.StateType, hero.CtlPlayer));
    }

    [Fact]
    public void A_hero_can_be_dragged_for_two_seconds_in_total()
    {
        using var world = new HeroWorld();
        Drag();
        world.Run(40);
        Assert.Equal(PlayerStateType.Adsorption, world.Hero.StateType);
        world.Hero.SetTriggerAdsorption(isStart: false, default, 0);
        world.RunUntil(() => world.Hero.StateType == PlayerStateType.Move);
        Drag();
        Assert.InRange(world.RunUntil(() => world.Hero.StateType == PlayerStateType.Move), 15, 25);

        void Drag() => world.Hero.SetTriggerAdsorption(isStart: true, default, (int)PlayerStateType.Adsorption);
    }

    [Fact]
    public void A_hero_immune_to_hurt_states_is_released_from_a_bubble()
    {
        using var world = new HeroWorld();
        world.Hero.SetImmuneHurt();
        world.Hero.SetTriggerAdsorption(isStart: true, default, (int)PlayerStateType.BoxCatch);
        world.Run(10);
        world.Hero.SetTriggerAdsorption(isStart: false, new Vector3(0, 3, 5), 0);
        Assert.Equal(PlayerStateType.Move, world.Hero.StateType);
    }

    /// <summary>Only heroes that still resist are knocked down when a black hole ends.</summary>
    [Theory]
    [InlineData(PlayerStateType.WindRun, PlayerStateType.Hurt)]
    [InlineData(PlayerStateType.Move, PlayerStateType.Move)]
    public void A_black_hole_releases_the_hero(PlayerStateType initialState, PlayerStateType finalState)
    {
        using var world = new HeroWorld();
        world.Hero.SetAnimation(initialState);
        world.Hero.attractSpeedRate = 1;
        world.Hero.SetAttract(null, attract: false, 0, 0, isUniformSpeed: false);
        Assert.Equal((finalState, 0f), (world.Hero.StateType, world.Hero.attractSpeedRate));
    }

    [Theory]
    [InlineData(1), InlineData(-1)]
    public void A_hero_can_run_out_of_the_pull_of_a_black_hole(int direction)
    {
        using var world = new HeroWorld();
        var blackHole = new SceneObject("hole").Add<BlackHole>();
        (blackHole.MiddleCenterTF, blackHole.Transform.Position) = (blackHole.Transform, world.Position - direction * 3 * Vector3.UnitZ);
        world.Hero.SetAttract(blackHole, attract: true, 1, 4, isUniformSpeed: false);
        world.RunUntil(() =>
        {
            world.Hero.SetMove(direction);
            return world.Hero.StateType == PlayerStateType.Move;
        });
        Assert.True((world.Position.Z - blackHole.Transform.Position.Z) * direction > 4, $"he is at {world.Position.Z}");
    }

    [Fact]
    public void A_hero_released_from_a_whirlwind_faces_along_the_lane()
    {
        using var world = new HeroWorld();
        var whirlwind = new SceneObject("whirl").Add<BlackHole>();
        whirlwind.MiddleCenterTF = whirlwind.Transform;
        whirlwind.Transform.Position = world.Position;
        whirlwind.Transform.LocalAngles = new Vector3(0, 100, 0);
        world.Hero.SetAttract(whirlwind, attract: true, 1, 6, isUniformSpeed: false);
        world.RunUntil(() => world.Hero.StateType == PlayerStateType.WindMiddle);
        world.Run(5);
        world.Hero.SetAttract(whirlwind, attract: false, 0, 0, isUniformSpeed: false);
        world.RunUntil(() => world.Hero.StateType == PlayerStateType.Move);
        Assert.Equal(0, world.Hero.Transform.Forward.X, 0.001f);
    }
}
