using System.Numerics;

namespace Game.Tests;

/// <summary>Rules for bosses: second phase, shield, shared scenes, and changing between sky and ground.</summary>
public sealed class BossRulesTests
{
    private static AttackParam Hit(float damage, HurtType hurt = HurtType.Hurt1)
        => new() { damage = damage, hurtType = hurt, force = new Vector3(0, 0, 1) };

    private static T SpawnBoss<T>(Arena arena, string kind) where T : Boss
    {
        var boss = (T)arena.Spawn(kind, 4);
        arena.RunUntil(() => boss.curStateType == Enemy.StateType.Move, 30);
        boss.HP = boss.curHp = 1000;
        boss.SetTyrantsState(TyrantsState.无霸体);
        return boss;
    }

    [Theory]
    [InlineData("Drommok"), InlineData("Zorcrennith")]
    public void A_boss_finishes_its_entrance_even_if_the_hero_dies(string kind)
    {
        using var arena = new Arena(0.4f).WithHero();
        var boss = arena.Spawn(kind, 4, config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        arena.RunUntil(() => boss.Transform.Position.Y > 900, 2);
        arena.Battle.NoticeEnemy(Enemy.StopReason.游戏结束);
        arena.Run(1);
        arena.Battle.StopAttackPlayer = false;
        arena.RunUntil(() => boss.IsBorned && boss.Transform.Position.Y < 1, 20);
    }

    [Theory]
    [InlineData(GameMode.剧情, 1), InlineData(GameMode.组队, 0)]
    public void A_boss_offers_the_laser_duel_once_after_entering_its_second_phase(GameMode mode, int offers)
    {
        using var arena = new Arena(0.4f).WithHero();
        var boss = SpawnBoss<CommonBoss>(arena, "Drommok");
        DataManager.Instance.gameMode = mode;
        boss.qteType = Boss.QTEType.Laser;
        boss.shieldHPPercent = 0;
        var offerPhases = new List<int>();
        UGameEventDispatcher.addListener(BossLaserQTEEvent.EVENT_TAG, (_, _) => offerPhases.Add(boss.valueIndex));

        boss.ReceiveAttack(null, Hit(900));
        arena.RunUntil(() => boss.curStateType == Enemy.StateType.HPChange, 5);
        boss.ReceiveAttack(null, Hit(50));
        Assert.Equal((100, 0), ((int)boss.curHp, offerPhases.Count));

        arena.RunUntil(() => boss.curStateType == Enemy.StateType.Move, 10);
        arena.Run(8);
        Assert.Equal(Enumerable.Repeat(1, offers), offerPhases);
    }

    [Fact]
    public void A_hit_during_the_laser_duel_does_not_interrupt_the_boss()
    {
        using var arena = new Arena(0.4f).WithHero();
        var boss = SpawnBoss<CommonBoss>(arena, "Drommok");
        UGameEventDispatcher.dispatcherEvent(null, new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.ClickUI }));
        boss.ReceiveAttack(null, Hit(10));
        arena.Run(0.5f);
        Assert.Equal(Enemy.StateType.Laser, boss.curStateType);
    }

    [Fact]
    public void A_boss_can_be_hit_again_if_the_hero_dies_as_the_laser_duel_begins()
    {
        using var arena = new Arena(0.4f).WithHero();
        var boss = SpawnBoss<CommonBoss>(arena, "Drommok");
        UGameEventDispatcher.dispatcherEvent(null, new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.ClickUI }));
        arena.Battle.NoticeEnemy(Enemy.StopReason.游戏结束);
        boss.ReceiveAttack(null, Hit(10));
        Assert.Equal(990, boss.curHp);
    }

    [Fact]
    public void In_the_laser_duel_a_boss_is_drawn_in_the_lane_only_during_its_own_shot()
    {
        using var arena = new Arena(0.4f).WithHero();
        var figure = SpawnBoss<CommonBoss>(arena, "Drommok").animator.Object.GetInChildren<Figure>(true)!;
        var usualDepth = figure.behind;
        Dispatch(LaserQTEStep.ClickUI);
        Assert.Equal(0, figure.behind);
        Dispatch(LaserQTEStep.ShowPlayerCamera);
        Assert.Equal((true, usualDepth), (usualDepth > 0, figure.behind));

        static void Dispatch(LaserQTEStep step)
            => UGameEventDispatcher.dispatcherEvent(null, new BossLaserQTEEvent(new LaserStepInfo { step = step }));
    }

    [Fact]
    public void Traps_do_not_hurt_the_hero_while_a_boss_enters()
    {
        using var arena = new Arena(0.4f).WithHero();
        var boss = arena.Spawn("Drommok", 4, static config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        var trap = new SceneObject("trap").Add<OrganDamage>();
        trap.animaPoint.AttackArgument = 0.1f;
        arena.RunUntil(() => boss.curStateType == Enemy.StateType.EarlyWarning, 2);
        const float life = 1000;
        arena.Hero.HP = arena.Hero.curHp = life;
        trap.AttackToTarget(arena.Hero);
        Assert.Equal(life, arena.Hero.curHp);
        arena.RunUntil(() => boss.curStateType is not (Enemy.StateType.EarlyWarning or Enemy.StateType.Come), 20);
        trap.AttackToTarget(arena.Hero);
        Assert.True(arena.Hero.curHp < life);
    }

    [Fact]
    public void The_camera_shot_of_a_bosss_entrance_ends_when_the_hero_dies()
    {
        using var arena = new Arena(0.4f).WithHero();
        arena.Hero.curHp = 1000;
        arena.Spawn("Drommok", 4, static config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        arena.RunUntil(IsShown, 10);
        arena.Hero.curHp = 0;
        arena.Run(0.1f);
        Assert.False(IsShown());

        static bool IsShown() => World.All<ComeInCamera>().Any(static shot => shot.Object.ActiveInTree);
    }

    [Fact]
    public void The_hit_that_breaks_a_bosss_shield_costs_it_no_life()
    {
        using var arena = new Arena(0.4f).WithHero();
        var boss = SpawnBoss<CommonBoss>(arena, "Drommok");
        boss.shieldHPPercent = 0.5f;
        boss.HpChange();
        arena.RunUntil(() => boss.curStateType == Enemy.StateType.Move, 10);

        boss.ReceiveAttack(null, Hit(499));
        boss.ReceiveAttack(null, Hit(5000));
        Assert.Equal(1000, boss.curHp);
        boss.ReceiveAttack(null, Hit(100));
        Assert.Equal(900, boss.curHp);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_pull_releases_a_boss_that_its_last_hit_does_not_move(bool isFrozen)
    {
        using var arena = new Arena(0.4f).WithHero();
        var boss = SpawnBoss<CommonBoss>(arena, "Drommok");
        if (isFrozen) boss.ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt1, attackbuff = AttackBuff.冰冻 });
        else boss.HpChange();
        arena.RunUntil(() => boss.curStateType is Enemy.StateType.Move or Enemy.StateType.Idle, 10);

        var startPosition = boss.Transform.Position;
        boss.SetAdsorption(isStart: true, startPosition - Vector3.UnitZ, isShowEffect: false);
        Assert.Equal(Enemy.StateType.Adsorption, boss.curStateType);
        arena.RunUntil(() => boss.curStateType is Enemy.StateType.Move or Enemy.StateType.Back, 10);
        Assert.Equal(startPosition.Z - 1, boss.Transform.Position.Z, 0.2f);
    }

    [Fact]
    public void The_attack_in_the_sky_ends_after_a_time_limit()
    {
        using var arena = new Arena(0.4f).WithHero();
        var boss = SpawnBoss<CommonBoss>(arena, "Fennrask");
        var endCount = 0;
        UGameEventDispatcher.addListener(BossQTEEvent.EVENT_TAG, (_, evt) => endCount += ((BossQTEEvent)evt).step == BossQTEStep.End ? 1 : 0);
        // A stun that ended in the sky would take the boss out of the scene.
        boss.ReceiveAttack(null, new AttackParam { attackbuff = AttackBuff.眩晕, buffLevel = 1 });
        UGameEventDispatcher.dispatcherEvent(null, new BossQteRemoveRuneEvent(false));
        foreach (var step in (BossQTEStep[])[BossQTEStep.Start, BossQTEStep.StartUp, BossQTEStep.MidStart])
        {
            UGameEventDispatcher.dispatcherEvent(null, new BossQTEEvent(step));
            arena.Run(0.2f);
        }
        var runeHit = Hit(10);
        runeHit.attackbuff = AttackBuff.符文眩晕;
        runeHit.buffLevel = 1;
        boss.ReceiveAttack(null, runeHit);
        Assert.Equal((990, Enemy.StateType.QTE), ((int)boss.curHp, boss.curStateType));

        arena.RunUntil(() => endCount > 0, 11);
        boss.ReceiveAttack(null, Hit(10));
        arena.RunUntil(() => boss.IsGravity, 10);
        Assert.InRange(boss.animator.State().NormalisedTime, 0.5f, 0.95f);
        // The other monsters wait until the scene is over.
        arena.Battle.StopAttackPlayer = true;
        UGameEventDispatcher.dispatcherEvent(null, new BossQTEEvent(BossQTEStep.MoveToGround));
        Assert.False(arena.Battle.StopAttackPlayer);
        arena.RunUntil(() => boss.curStateType != Enemy.StateType.QTE, 10);
        Assert.Equal((1, 990, Enemy.StateType.WakeUp, true), (endCount, (int)boss.curHp, boss.curStateType, DrawWorld.Fog));
    }

    [Fact]
    public void Zor_Kelb_falls_after_enough_damage_and_flies_again_after_more()
    {
        using var arena = new Arena(0.4f).WithHero();
        var giant = (ZorKelb)arena.Spawn("ZorKelb", 4, config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        arena.RunUntil(() => giant.curStateType == Enemy.StateType.Fly, 20);
        giant.HP = giant.curHp = 1000;
        giant.SetTyrantsState(TyrantsState.无霸体);

        giant.ReceiveAttack(null, Hit(10));
        Assert.Equal(Enemy.StateType.SkyHurt, giant.curStateType);
        arena.RunUntil(() => giant.curStateType == Enemy.StateType.Fly, 3);
        giant.ReceiveAttack(null, Hit(1000 * giant.flyHurtPercent[0]));
        Assert.Equal(Enemy.StateType.HurtDown, giant.curStateType);
        giant.ReceiveAttack(null, Hit(500));
        Assert.Equal(990 - 1000 * giant.flyHurtPercent[0], giant.curHp, 1);
        arena.RunUntil(() => giant.curStateType == Enemy.StateType.DownDizziness, 5);

        giant.ReceiveAttack(null, Hit(1000 * giant.groundHurtPercent[0], HurtType.Hurt3));
        Assert.Equal((Enemy.StateType.DownDizziness, true), (giant.curStateType, giant.isCanSetFly));
        // Its other skills belong to the air, or to the second phase.
        Assert.Equal(0, giant.CurSkill);
        arena.RunUntil(() => giant.curStateType == Enemy.StateType.Fly, 20);
        Assert.False(giant.isCanSetFly);
        arena.Run(1);
        Assert.False(giant.IsGravity);
        // After a stun in the air it flies on.
        giant.ChangeStateOut(Enemy.StateType.Move);
        arena.RunUntil(() => giant.curStateType == Enemy.StateType.Fly, 2);
    }

    [Fact]
    public void Zor_Kelb_climbs_after_its_take_off_and_hovers_within_the_picture()
    {
        using var stage = new HeroStage("dawn", 0.1f);
        World.Find("floor")!.Add<GroundBoard>();
        stage.Hero.isInvincibleInQTE = true;
        var giant = (ZorKelb)stage.Spawn("ZorKelb", 4);
        stage.RunUntil(() => giant.curStateType == Enemy.StateType.Move);
        giant.maxSearchTargetDistance = 10;
        giant.BeginFlight();
        stage.RunUntil(() => giant.Transform.Position.Y > 1, 60);
        stage.RunUntil(() =>
        {
            Assert.InRange(giant.Transform.Position.Y, 0, 2);
            return giant.curStateType == Enemy.StateType.FlyDown;
        }, 900);
    }

    [Fact]
    public void Zor_Kelb_lands_on_the_place_that_its_leap_aimed_at()
    {
        using var arena = new Arena(0.4f).WithHero();
        var giant = SpawnBoss<ZorKelb>(arena, "ZorKelb");
        giant.SetTyrantsState(TyrantsState.霸体);
        Tool.SetPositionZ(giant.Transform, 6);
        giant.CurSkill = ZorKelb.StampedeSkill;
        giant.ChangeStateOut(Enemy.StateType.Skill);
        arena.RunUntil(() => giant.curStateType != Enemy.StateType.Skill);
        arena.Run(0.5f);
        Assert.InRange(giant.Transform.Position.Z, -2.5f, 2.5f);
    }

    [Fact]
    public void A_hit_during_the_phase_change_does_not_cancel_the_second_phase()
    {
        using var arena = new Arena(0.4f).WithHero();
        var boxer = SpawnBoss<BrakmorBoss>(arena, "BrakmorBoss");
        boxer.CurSkill = 2;
        boxer.HpChange();
        arena.Run(0.2f);
        boxer.ReceiveAttack(null, Hit(10));
        arena.Run(0.1f);
        Assert.Equal(Enemy.StateType.Hurt, boxer.curStateType);
        Assert.True(boxer.CurSkill is 1 or 3);
        Assert.All(boxer.effectsHpChange, static sign => Assert.True(sign.ActiveInTree));
    }

    [Theory]
    [InlineData(1, 1), InlineData(2, 0)]
    public void The_first_flying_boss_shows_the_hint_for_jump_attacks_and_flies_up_to_the_hero(int passedChapter, int hints)
    {
        using var arena = new Arena(0.4f).WithHero();
        DataManager.Instance.savePassChapterI = passedChapter;
        var hintCount = 0;
        UGameEventDispatcher.addListener(GuideEvent.EVENT_TAG, (_, _) => hintCount++);
        var giant = arena.Spawn("ZorKelb", 9, config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        arena.RunUntil(() => giant.curStateType == Enemy.StateType.Fly, 20);
        Assert.Equal(hints, hintCount);
        // A wall behind it holds it up only for a moment.
        var wall = new SceneObject("wall") { Layer = ConstData.GroundLayer };
        wall.Transform.Position = new Vector3(0, 5, giant.Transform.Position.Z + giant.characterControllerRadius + 1.1f);
        wall.Add<ContactBox>().size = new Vector3(20, 10, 2);
        arena.RunUntil(() => giant.isCollideWall, 1);
        arena.RunUntil(() => giant.curStateType == Enemy.StateType.Skill, 5);
        Assert.InRange(MathF.Abs(giant.DistanceToPlayer), 0, giant.skillRadius);
    }

    [Fact]
    public void Zor_Kelb_strikes_with_its_wings_and_grabs_in_its_second_phase()
    {
        using var arena = new Arena(0.9f, 0.2f, 0.6f).WithHero();
        var giant = SpawnBoss<ZorKelb>(arena, "ZorKelb");
        giant.HpChange();
        arena.RunUntil(() => giant is { curStateType: Enemy.StateType.Attack, CurAttack: 1 }, 60);
        arena.RunUntil(() => giant is { curStateType: Enemy.StateType.Skill, CurSkill: ZorKelb.StampedeSkill }, 60);
    }

    [Theory]
    [InlineData(0, 0), InlineData(1, 1)]
    public void Sorvida_blocks_hits_and_has_a_second_phase_only_in_later_levels(int chapter, int phase)
    {
        using var arena = new Arena(0.4f).WithHero();
        DataManager.Instance.selectChapterI = chapter;
        var duellist = SpawnBoss<Sorvida>(arena, "Sorvida");
        duellist.CurSkill = 3;
        duellist.ChangeStateOut(Enemy.StateType.Skill);
        duellist.ReceiveAttack(null, Hit(600, HurtType.Hurt3));
        Assert.Equal((700, Enemy.StateType.Skill), ((int)duellist.curHp, duellist.curStateType));

        duellist.ReceiveAttack(null, Hit(600));
        arena.RunUntil(() => duellist.curStateType == Enemy.StateType.Move, 20);
        arena.Run(0.1f);
        Assert.Equal(phase, duellist.valueIndex);
    }

    [Fact]
    public void A_phase_change_frees_Vael_Sylth_from_a_black_hole()
    {
        using var arena = new Arena(0.4f).WithHero();
        var serpent = SpawnBoss<VaelSylth>(arena, "VaelSylth");
        var hole = new SceneObject("hole").Add<BlackHole>();
        (hole.MiddleCenterTF, hole.Transform.Position) = (hole.Transform, serpent.Transform.Position + new Vector3(0, 2, 0));
        serpent.SetAttract(hole, attract: true, 0.5f, 5, isUniformSpeed: false);
        serpent.ChangeState(Enemy.StateType.Follow);
        arena.RunUntil(() => !serpent.IsGravity, 1);

        serpent.HpChange();
        arena.Run(0.5f);
        Assert.True(serpent.IsGravity);
    }
}
