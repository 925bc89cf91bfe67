using System.Numerics;

namespace Game.Tests;

/// <summary>
/// Rules of single monster families where an error would spoil a fight: a monster that can't be hit any more, holds the hero forever, or is never
/// counted.
/// </summary>
public sealed class FamilyRulesTests
{
    private static AttackParam Hit(float damage, HurtType hurt = HurtType.Hurt1)
        => new() { damage = damage, hurtType = hurt, force = new Vector3(0, hurt == HurtType.Hurt2 ? 9 : 0, 1) };

    private static T SpawnReady<T>(Arena arena, string kind, float z = 4, Action<EnemyConfig>? configure = null) where T : Enemy
        => (T)arena.SpawnReady(kind, z, configure);

    [Fact]
    public void Thessik_can_be_knocked_out_of_the_ground_and_killed()
    {
        using var arena = new Arena(0.4f).WithHero();
        var burrower = SpawnReady<Thessik>(arena, "Thessik", 9, config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        arena.RunUntil(() => burrower.curStateType == Enemy.StateType.DownWalk);
        arena.RunUntil(() => burrower is { IsUnderground: true, curStateType: Enemy.StateType.Attack });
        arena.RunUntil(() => burrower.curStateType == Enemy.StateType.DownWalk);

        burrower.ReceiveAttack(null, Hit(burrower.HP * 0.2f, HurtType.Hurt3));
        Assert.Equal(Enemy.StateType.DownWalk, burrower.curStateType);
        burrower.ReceiveAttack(null, Hit(burrower.HP * 0.2f));
        Assert.Equal(Enemy.StateType.HurtDown, burrower.curStateType);
        arena.RunUntil(() => !burrower.IsUnderground, 5);

        burrower.IsUnderground = true;
        burrower.ChangeStateOut(Enemy.StateType.DownWalk);
        arena.Run(0.2f);
        burrower.ReceiveAttack(null, Hit(burrower.HP));
        arena.RunUntil(() => !burrower.Object.ActiveSelf, 10);
        Assert.Equal([EnemyType.Thessik], arena.Killed);
    }

    [Fact]
    public void A_coin_thief_that_reaches_the_wall_escapes_without_counting_as_a_kill()
    {
        using var arena = new Arena(0.4f).WithHero();
        var wall = new SceneObject("wall") { Layer = ConstData.GroundLayer };
        wall.Transform.Position = new Vector3(0, 2, 12);
        wall.Add<ContactBox>().size = new Vector3(6, 4, 0.4f);
        var thief = SpawnReady<ThessikCoin>(arena, "ThessikCoin", 6, config => config.lookRight = true);

        arena.RunUntil(() => !thief.Object.ActiveSelf, 10);
        Assert.Empty(arena.Killed);
        Assert.Empty(arena.Battle.LevelEnemys);
    }

    [Fact]
    public void A_coin_thief_that_was_knocked_out_of_the_ground_can_be_hit_before_it_flees_again()
    {
        using var arena = new Arena(0.4f).WithHero();
        var thief = SpawnReady<ThessikCoin>(arena, "ThessikCoin", 6, config => config.lookRight = true);
        arena.RunUntil(() => thief.curStateType == Enemy.StateType.DownWalk);
        thief.ReceiveAttack(null, Hit(thief.HP / 2));
        arena.RunUntil(() => thief.curStateType == Enemy.StateType.Move, 5);

        arena.Run(0.8f);
        var life = thief.curHp;
        thief.ReceiveAttack(null, Hit(1));
        Assert.Equal(life - 1, thief.curHp);
        arena.RunUntil(() => thief.curStateType == Enemy.StateType.DownWalk, 10);
    }

    [Theory]
    [InlineData("BrakmorEX"), InlineData("BrakmorBoss")]
    public void A_grab_releases_the_hero_however_it_ends(string kind)
    {
        using var arena = new Arena(0.4f).WithHero();
        var boxer = SpawnReady<Enemy>(arena, kind);
        var grab = (IBoxing)boxer;
        var endCount = 0;
        UGameEventDispatcher.addListener(EventTags.EndPunch, (_, _) => endCount++);
        grab.IsCrash = true;
        boxer.ChangeStateOut(Enemy.StateType.Boxing);
        arena.Run(0.5f);

        var lifeBefore = boxer.curHp;
        boxer.ReceiveAttack(null, Hit(5));
        Assert.Equal(lifeBefore, boxer.curHp);
        grab.IsBreakAway = true;
        boxer.ReceiveAttack(null, Hit(boxer.HP * 2));
        arena.RunUntil(() => !boxer.Object.ActiveSelf, 15);

        Assert.Equal((1, false), (endCount, grab.IsCrash));
    }

    [Fact]
    public void Escaping_from_a_grab_stuns_even_an_armoured_boxer()
    {
        using var arena = new Arena(0.4f).WithHero();
        var boxer = SpawnReady<BrakmorEX>(arena, "BrakmorEX");
        boxer.IsCrash = true;
        boxer.tyrantsState = TyrantsState.霸体;
        boxer.immuneBuff = true;
        boxer.ChangeStateOut(Enemy.StateType.Boxing);
        arena.Run(1);
        UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.ClickToEscapeStampede));
        arena.RunUntil(() => boxer.curStateType == Enemy.StateType.Dizziness, 6);
        arena.RunUntil(() => boxer.curStateType is Enemy.StateType.Move or Enemy.StateType.Back, 15);
        Assert.False(boxer.IsCrash);
    }

    [Fact]
    public void Zor_Hulvar_explodes_even_if_killed_in_the_air()
    {
        using var arena = new Arena(0.4f).WithHero();
        var furnace = SpawnReady<ZorHulvar>(arena, "ZorHulvar");
        // The pool uses a monster again.
        for (var round = 1; round <= 2; round++)
        {
            furnace.ReceiveAttack(null, Hit(1, HurtType.Hurt2));
            arena.RunUntil(() => furnace.curStateType == Enemy.StateType.Floating, 3);
            furnace.ReceiveAttack(null, Hit(furnace.HP));
            arena.RunUntil(() => furnace.hurtObj!.ActiveSelf, 12);
            arena.RunUntil(() => !furnace.Object.ActiveSelf, 3);
            Assert.Equal(round, arena.Killed.Count);
            furnace.Object.Show();
            furnace.SpawnInit(World.All<EnemyConfig>()[0]);
            arena.RunUntil(() => furnace.IsBorned);
        }
    }

    [Fact]
    public void Hyper_Drevon_dodges_a_frontal_hit_by_appearing_behind_the_hero()
    {
        using var arena = new Arena(0.1f).WithHero();
        var blade = SpawnReady<HyperDrevon>(arena, "HyperDrevon", 2);
        blade.flashCD = 0;
        arena.RunUntil(() => blade.curStateType == Enemy.StateType.Move);
        var (heroPosition, fullLife) = (arena.Hero.Transform.Position, blade.curHp);
        blade.ReceiveAttack(null, Hit(10));
        Assert.Equal((fullLife, Enemy.StateType.Flash), (blade.curHp, blade.curStateType));

        arena.RunUntil(() => blade.curStateType == Enemy.StateType.Attack, 5);
        var position = blade.Transform.Position;
        Assert.Equal((heroPosition.X, true), (position.X, position.Z < heroPosition.Z));
        blade.ReceiveAttack(null, Hit(10));
        Assert.Equal(fullLife - 10, blade.curHp);

        // A defeated monster must not escape and attack again.
        blade.ReceiveAttack(null, Hit(fullLife));
        blade.ReceiveAttack(null, Hit(10));
        Assert.Equal(Enemy.StateType.Hurt, blade.curStateType);
    }

    [Theory]
    [InlineData("HyperDrevon"), InlineData("ZorDrusk")]
    public void Every_monster_that_waits_for_the_finisher_is_hit_by_it(string template)
    {
        using var arena = new Arena(0.1f).WithHero();
        var enemy = SpawnReady<Enemy>(arena, template, 2);
        arena.Battle.KOEnemy = enemy;
        enemy.ChangeStateOut(Enemy.StateType.WaitKO);
        // Enough time for a healer to become active.
        arena.Run(25);
        enemy.ChangeStateOut(Enemy.StateType.Back);
        arena.Run(0.1f);
        enemy.ReceiveAttack(null, new AttackParam { isPercentDamage = true, isAddHp = true, damage = 1, hurtType = HurtType.Hurt2 });
        Assert.True(enemy.curHp < enemy.HP, $"it is in {enemy.curStateType}");
    }

    [Fact]
    public void The_low_life_phase_of_Hyper_Drevon_pauses_while_attacks_are_held_back()
    {
        using var arena = new Arena(0.9f).WithHero();
        var boss = SpawnReady<HyperDrevonBoss>(arena, "HyperDrevonBoss");
        arena.RunUntil(() => boss.curStateType == Enemy.StateType.Move);
        boss.ChangeCurHp(boss.HP * 0.2f, isAssign: true);
        arena.RunUntil(() => boss.lowHpEffect!.ActiveSelf);
        arena.Battle.StopAttackPlayer = true;
        arena.Run(boss.lowHpTm);
        Assert.True(boss.lowHpEffect!.ActiveSelf);

        // Until the phase ends, the boss evades one hit after the other.
        arena.Battle.StopAttackPlayer = false;
        for (var dodgesLeft = 2; dodgesLeft > 0; dodgesLeft--)
        {
            arena.RunUntil(() => boss.curStateType is Enemy.StateType.Move or Enemy.StateType.Back, 5);
            boss.LookTarget();
            boss.ReceiveAttack(null, Hit(1));
            Assert.Equal(Enemy.StateType.Flash, boss.curStateType);
        }
    }

    [Fact]
    public void Ice_copies_appear_once_and_disappear_with_their_boss()
    {
        using var arena = new Arena(0.9f).WithHero();
        ResourcePool.InitDic();
        var boss = SpawnReady<HyperDrevonBoss>(arena, "HyperDrevonBoss");
        arena.RunUntil(() => boss.curStateType == Enemy.StateType.Move);
        boss.ChangeCurHp(boss.HP * 0.5f, isAssign: true);
        arena.RunUntil(() => arena.Battle.LevelEnemys.Count == 4, 15);
        arena.Run(3);

        boss.ChangeCurHp(boss.HP * 0.2f, isAssign: true);
        arena.Run(0.2f);
        // Late hits must not revive them.
        foreach (var copy in arena.Battle.LevelEnemys.OfType<HyperDrevonAvatar>().ToArray()) copy.ReceiveAttack(null, Hit(1));
        arena.Battle.NoticeEnemy(Enemy.StopReason.佐尔凯勒踩踏);
        arena.RunUntil(() => arena.Battle.LevelEnemys.Count == 1, 10);
        Assert.Empty(arena.Killed);
    }

    [Fact]
    public void A_healer_does_not_revive_the_dead_and_heals_again_after_a_hit()
    {
        using var arena = new Arena(0.4f).WithHero();
        var healer = SpawnReady<ZorDrusk>(arena, "ZorDrusk");
        var (hurt, dead) = (SpawnReady<Enemy>(arena, "Drevon", 5), SpawnReady<Enemy>(arena, "Drevon", 6));
        arena.RunUntil(() => healer.curStateType == Enemy.StateType.BloodReturn, 30);
        hurt.curHp = hurt.HP / 2;
        dead.curHp = 0;
        arena.RunUntil(() => hurt.curHp > hurt.HP / 2, 30);
        Assert.True(dead.curHp <= 0);

        healer.ReceiveAttack(null, Hit(1, HurtType.Hurt3));
        Assert.Equal(Enemy.StateType.Hurt, healer.curStateType);
        arena.RunUntil(() => healer.curStateType == Enemy.StateType.BloodReturn, 30);
    }

    [Fact]
    public void Plessor_is_stunned_after_enough_hits_as_a_ball()
    {
        using var arena = new Arena(0.4f).WithHero();
        var roller = SpawnReady<Plessor>(arena, "Plessor");
        arena.RunUntil(() => roller.qiu!.ActiveSelf, 30);
        roller.HP = roller.curHp = 1000;
        for (var hit = 0; hit < roller.maxHurtTimesForQiu; hit++) roller.ReceiveAttack(null, Hit(10));

        Assert.InRange(roller.curHp, 985, 990);
        Assert.Equal(Enemy.StateType.Dizziness, roller.curStateType);
        arena.Run(0.1f);
        Assert.False(roller.qiu!.ActiveSelf);
        arena.RunUntil(() => roller.curStateType is Enemy.StateType.Move or Enemy.StateType.Back, 15);
    }

    [Fact]
    public void Plessor_strikes_back_after_enough_hits_on_its_guard_and_leaves_it_down_for_a_while()
    {
        using var arena = new Arena(0.1f).WithHero();
        var roller = SpawnReady<Plessor>(arena, "Plessor");
        roller.ReceiveAttack(null, Hit(1));
        Assert.Equal(Enemy.StateType.Defense, roller.curStateType);
        arena.Run(0.1f);
        for (var hit = 0; hit < roller.maxHurtTimesForDefending; hit++) roller.ReceiveAttack(null, Hit(1));
        Assert.Equal(Enemy.StateType.Skill, roller.curStateType);
        arena.RunUntil(() => roller.curStateType is Enemy.StateType.Move or Enemy.StateType.Back, 5);
        roller.ReceiveAttack(null, Hit(1));
        Assert.Equal(Enemy.StateType.Hurt, roller.curStateType);
    }

    [Fact]
    public void A_hit_between_two_reflecting_fighters_is_reflected_only_once()
    {
        using var arena = new Arena(0.4f).WithHero();
        var roller = SpawnReady<Plessor>(arena, "Plessor");
        roller.HP = roller.curHp = 1000;
        arena.Hero.HP = 100;
        arena.Hero.curHp = 100;
        arena.Hero.SetBCJData(1, 5, new PassiveSkill { SkillIndex = 1 });
        arena.Hero.baChiJing!.Release(0);
        roller.ChangeStateOut(Enemy.StateType.Defense);
        roller.ReceiveAttack(arena.Hero, Hit(1));
        Assert.Equal(2, roller.curHurtTimesForDefending);
    }

    [Fact]
    public void A_shielded_boss_survives_a_lost_laser_duel()
    {
        using var arena = new Arena(0.4f).WithHero();
        var boss = SpawnReady<CommonBoss>(arena, "Tolvek");
        arena.RunUntil(() => boss.curStateType == Enemy.StateType.Move);
        boss.ChangeCurHp(boss.HP * 0.1f, isAssign: true);
        boss.HpChange();
        boss.ChangeStateOut(Enemy.StateType.Laser);
        arena.Run(1);

        UGameEventDispatcher.dispatcherEvent(null, new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.Success }));

        Assert.Equal((boss.HP * 0.1f, Enemy.StateType.Provocative), (boss.curHp, boss.curStateType));
    }

    /// <summary>A late hit from a pet or a flame doesn't interrupt the scene; only the final one ends it.</summary>
    [Fact]
    public void The_attack_in_the_sky_ends_early_only_if_the_boss_dies()
    {
        using var arena = new Arena(0.4f).WithHero();
        var boss = SpawnReady<CommonBoss>(arena, "Fennrask");
        boss.SetTyrantsState(TyrantsState.无霸体);
        arena.RunUntil(() => boss.curStateType == Enemy.StateType.Move);
        var isEnded = false;
        UGameEventDispatcher.addListener(BossQTEEvent.EVENT_TAG, (_, evt) => isEnded |= ((BossQTEEvent)evt).step == BossQTEStep.End);
        foreach (var step in (BossQTEStep[])[BossQTEStep.Start, BossQTEStep.MidStart])
        {
            UGameEventDispatcher.dispatcherEvent(null, new BossQTEEvent(step));
            arena.Run(0.2f);
        }

        boss.ReceiveAttack(null, Hit(1, HurtType.Hurt2));
        Assert.Equal((Enemy.StateType.QTE, false), (boss.curStateType, isEnded));
        boss.ReceiveAttack(null, Hit(boss.HP * 2, HurtType.Hurt2));
        Assert.Equal((Enemy.StateType.QTE, true), (boss.curStateType, isEnded));
    }

    [Fact]
    public void A_boss_can_be_juggled_only_for_a_limited_time()
    {
        using var arena = new Arena(0.4f).WithHero();
        var boss = SpawnReady<CommonBoss>(arena, "Fennrask");
        boss.SetTyrantsState(TyrantsState.无霸体);
        boss.HP = boss.curHp = 100000;
        arena.RunUntil(() => boss.curStateType == Enemy.StateType.Move);
        boss.ReceiveAttack(null, Hit(1, HurtType.Hurt2));
        arena.RunUntil(() => boss.curStateType == Enemy.StateType.Floating, 3);
        var endTime = Time.Now + 12;
        while (boss.curStateType == Enemy.StateType.Floating)
        {
            Assert.True(Time.Now < endTime, "it never comes down");
            boss.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt1, weights = 1, force = new Vector3(0, 4, 0) });
            arena.Run(0.1f);
        }
        Assert.Equal(Enemy.StateType.WakeUp, boss.curStateType);
    }

    [Fact]
    public void The_wingmen_of_Tavelos_disappear_with_him()
    {
        using var arena = new Arena(0.4f).WithHero();
        ResourcePool.InitDic();
        var boss = SpawnReady<Tavelos>(arena, "Tavelos", 4, config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        arena.Run(1);
        var wingmen = World.All<Wingman>().ToArray();
        Assert.Equal(2, wingmen.Length);
        arena.RunUntil(() => wingmen.Any(static wingman
            => wingman is { curStateType: Wingman.StateType.Attack, ChosenAttack.Object.ActiveSelf: true }), 20);

        boss.ReceiveAttack(null, Hit(boss.HP * 2));
        Assert.All(wingmen, static wingman => Assert.False(wingman.Object.ActiveSelf));
    }
}
