using System.Numerics;

namespace Game.Tests;

/// <summary>A monster's values and decisions.</summary>
public sealed class EnemyRulesTests
{
    [Fact]
    public void The_level_of_a_monster_depends_on_the_game_mode()
    {
        using var arena = new Arena(0.4f);
        var profile = DataManager.Instance;
        (GameMode Mode, GameDiffculty Difficulty, int Player, int Entry, int Expected)[] cases =
        [
            (GameMode.剧情, GameDiffculty.easy, 1, 5, 5), (GameMode.剧情, GameDiffculty.easy, 1, 120, 100),
            (GameMode.元素试炼, GameDiffculty.easy, 20, 5, 8), (GameMode.元素试炼, GameDiffculty.hard, 20, 5, 28),
            (GameMode.元素试炼, GameDiffculty.easy, 21, 5, 16), (GameMode.BOSS, GameDiffculty.easy, 40, 5, 46),
        ];
        profile.curBossChallengeType = ChallengeType.噩梦;
        foreach (var (mode, difficulty, player, configuredLevel, expected) in cases)
        {
            profile.gameMode = mode;
            profile.gameDiffculty = difficulty;
            UDataSupport.Instance!.UpgradeItemLevel((int)ItemIdEnum.角色等级, player);
            Assert.Equal(expected, arena.Spawn("Drevon", 5, config => config.enemyLevel = configuredLevel).level);
        }
        // Later levels have stronger debuffs too.
        int[] debuffs = [.. new[] { 1, 3 }
            .Select(configuredLevel => arena.Spawn("Drevon", 5, config => config.enemyBuffLevel = configuredLevel).buffLevel)];
        Assert.True(debuffs[0] < debuffs[1]);
    }

    [Fact]
    public void Monsters_of_the_final_challenge_hit_harder_but_have_no_more_life()
    {
        using var arena = new Arena(0.4f);
        var profile = DataManager.Instance;
        profile.gameMode = GameMode.终极试炼;
        var challengeEnemy = arena.Spawn("Drevon", 5);
        profile.finalAddtin = [];
        var normalEnemy = arena.Spawn("Drevon", 5);
        Assert.InRange(challengeEnemy.attackVal / normalEnemy.attackVal, 1.5f, 2);
        Assert.Equal(normalEnemy.HP, challengeEnemy.HP);
    }

    [Fact]
    public void Armour_breaks_after_enough_hits_and_regenerates()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.SpawnReady("Drevon", 3, life: 10000);
        enemy.haveTyrants = true;
        enemy.shieldValue = 100;
        enemy.notTyrantsTm = 1;
        enemy.restoreTyrantsValue = 50;
        enemy.restoreTyrantsInterval = 0.2f;
        enemy.InitTyrants();

        foreach (var expectedShield in (int[])[70, 40, 10, -20])
        {
            enemy.ReceiveAttack(null, new AttackParam { damage = 1, penetrationValue = 30, hurtType = HurtType.Hurt1, force = new Vector3(0, 5, 9) });
            Assert.Equal(expectedShield, enemy.CurShieldValue);
            Assert.Equal(expectedShield < 0, enemy.curStateType == Enemy.StateType.Hurt);
            if (expectedShield == 70) Assert.Equal((0, 3), (enemy.curSpeedY, enemy.curSpeedZ));
            // A player's pause between two hits doesn't restore it.
            if (expectedShield > 0) arena.Run(0.5f);
        }
        var breakTime = Time.Now;
        arena.RunUntil(() => enemy.tyrantsState == TyrantsState.霸体, 5);
        Assert.Equal(100, enemy.CurShieldValue);
        Assert.True(Time.Now - breakTime > enemy.notTyrantsTm + enemy.restoreTyrantsInterval, "it is back at once");

        enemy.SetDebuff(new AttackParam { attackbuff = AttackBuff.中毒, buffLevel = 5 });
        enemy.RemoveBuff(AttackBuff.中毒);
        Assert.Equal((TyrantsState.无霸体, 0), (enemy.tyrantsState, enemy.CurShieldValue));
    }

    [Fact]
    public void The_next_skill_is_the_one_that_is_ready_first_except_the_last_used()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.Spawn("VULM", 3);
        enemy.skills = [.. Enumerable.Range(0, 3).Select(_ => new CommonSkill { MidSkill = new NormalSkill() })];
        enemy.skills[0].MidSkill!.cdTm = 1;
        enemy.skills[1].MidSkill!.cdTm = 5;
        enemy.skills[2].MidSkill!.cdTm = 3;
        enemy.CurSkill = 2;
        Assert.Equal(0, enemy.GetSkillI([0, 1, 2]));
        enemy.CurSkill = 0;
        Assert.Equal(2, enemy.GetSkillI([0, 1, 2]));
    }

    [Fact]
    public void Drag_slows_down_a_pushed_enemy()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.Spawn("Drevon", 3);
        enemy.curDrag = 10;
        enemy.AddForce(new Vector3(5, 0, -3));
        var startZ = enemy.Transform.Position.Z;
        enemy.ForceMove();
        var speedAfterStep = 3 - 10 * Time.FrameStep;
        Assert.Equal(-speedAfterStep, enemy.curSpeedZ, 4);
        Assert.Equal(-(3 + speedAfterStep) / 2 * Time.FrameStep, enemy.Transform.Position.Z - startZ, 3);
        enemy.curSpeedZ = 0.5f;
        enemy.ForceMove();
        Assert.Equal(0, enemy.curSpeedZ);
    }

    [Fact]
    public void An_enemy_frozen_at_the_end_of_a_pull_can_be_pulled_again()
    {
        using var arena = new Arena(0.4f).WithHero();
        var enemy = arena.Spawn("Drevon", 3);
        arena.RunUntil(() => enemy.curStateType == Enemy.StateType.Move);
        enemy.ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt1, attackbuff = AttackBuff.冰冻 });
        enemy.SetAdsorption(isStart: true, enemy.Transform.Position + Vector3.UnitZ, isShowEffect: false);
        arena.Run(0.5f);
        Assert.True(enemy.IsFrozen);
        enemy.SetAdsorption(isStart: true, enemy.Transform.Position + Vector3.UnitZ, isShowEffect: false);
        arena.RunUntil(() => enemy.curStateType == Enemy.StateType.Attack, 20);
    }

    [Fact]
    public void An_enemy_walks_back_to_its_lane_and_ends_its_retreat()
    {
        using var arena = new Arena(0.4f).WithHero();
        var enemy = arena.Spawn("Drevon", 4);
        arena.RunUntil(() => enemy.curStateType == Enemy.StateType.Move);
        arena.Run(0.1f);
        enemy.isRetreat = true;
        var lastX = enemy.trackX + 1.5f;
        Tool.SetPositionX(enemy.Transform, lastX);
        enemy.ChangeState(Enemy.StateType.MoveToTrack);
        arena.RunUntil(() =>
        {
            Assert.InRange(lastX - enemy.Transform.Position.X, 0, 0.3f);
            lastX = enemy.Transform.Position.X;
            return enemy.curStateType == Enemy.StateType.Move;
        }, 5);
        Assert.Equal(enemy.trackX, lastX);
        Assert.False(enemy.isRetreat);
    }

    [Fact]
    public void A_flyer_shot_down_inside_a_platform_lands_on_top_of_it()
    {
        using var arena = new Arena(0.4f).WithHero();
        var platform = new SceneObject("board") { Layer = ConstData.GroundLayer };
        platform.Transform.Position = new Vector3(0, 1.4f, 4);
        var box = platform.Add<ContactBox>();
        box.size = new Vector3(3, 0.2f, 4);
        box.isTrigger = true;
        var flyer = arena.Spawn("Ombrel", 4);
        flyer.IsGravity = false;
        flyer.Transform.Position = flyer.Transform.Position with { Y = 1.3f };
        arena.Run(0.1f);
        flyer.IsGravity = true;
        arena.Run(0.1f);
        Assert.Equal(1.5f, flyer.Transform.Position.Y, 0.02f);
        Assert.InRange(flyer.shadowTf!.Position.Y, 1.5f, 1.6f);
    }

    /// <summary>A hit that the hero reflects costs life, but doesn't push the flyer.</summary>
    [Fact]
    public void A_flyer_brought_down_by_a_hit_without_a_push_walks_until_it_takes_off_again()
    {
        using var arena = new Arena(0.4f).WithHero();
        var flyer = arena.Spawn("Ombrel", 4);
        arena.RunUntil(() => flyer.curStateType == Enemy.StateType.Fly && flyer.Transform.Position.Y > 0.3f);

        flyer.ReceiveAttack(null, new AttackParam { damage = 1 });

        arena.RunUntil(() => flyer.IsGround);
        arena.Run(0.1f);
        Assert.Equal(Enemy.StateType.Move, flyer.curStateType);
        arena.RunUntil(() => flyer is { curStateType: Enemy.StateType.Fly, IsGravity: false });
    }

    [Fact]
    public void A_frozen_flyer_falls_and_takes_off_again_after_the_thaw()
    {
        using var arena = new Arena(0.4f).WithHero();
        var flyer = arena.Spawn("Ombrel", 4);
        arena.RunUntil(() => flyer.curStateType == Enemy.StateType.Fly && flyer.Transform.Position.Y > 0.3f);
        flyer.ReceiveAttack(null, new AttackParam { damage = 1, attackbuff = AttackBuff.冰冻 });
        arena.RunUntil(() => flyer is { IsFrozen: true, IsGround: true }, 2);
        arena.RunUntil(() => flyer is { curStateType: Enemy.StateType.Fly, IsGravity: false });
        arena.RunUntil(() => flyer.curStateType == Enemy.StateType.Skill);
    }

    [Fact]
    public void The_sparks_of_a_hit_from_behind_stay_in_front_of_the_monster_that_turns_round()
    {
        using var arena = new Arena(0.4f).WithHero();
        var enemy = arena.Spawn("Drevon", 4);
        arena.RunUntil(() => enemy.curStateType == Enemy.StateType.Move);
        enemy.Rotate(Vector3.UnitZ);

        enemy.ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt1, hurtEffectType = HurtEffectType.Hack });
        arena.Run(0.1f);

        Assert.False(enemy.IsLookRight);
        var sparks = Assert.Single(enemy.spawnParentTF.Object.GetAllInChildren<HurtEffectCount>());
        Assert.True(sparks.Transform.Position.X > enemy.Transform.Position.X);
    }
}
