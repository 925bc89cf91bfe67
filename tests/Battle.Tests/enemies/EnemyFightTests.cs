using System.Numerics;

namespace Game.Tests;

/// <summary>A monster's life, from its entrance to its end.</summary>
public sealed class EnemyFightTests
{
    private static AttackParam Hit(float damage, HurtType hurt = HurtType.Hurt1, Vector3 force = default)
        => new() { damage = damage, hurtType = hurt, force = force };

    [Theory]
    [InlineData("Drevon"), InlineData("Quarnoid"), InlineData("VULM"), InlineData("ZorTobrak"), InlineData("SarkunNormal"), InlineData("Plessor")]
    public void An_enemy_approaches_and_warns_before_it_attacks(string kind)
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.Spawn(kind, 9);
        arena.RunUntil(() => enemy.curStateType == Enemy.StateType.Attack);

        Assert.InRange(MathF.Abs(enemy.Transform.Position.Z), 0.2f, enemy.attackRadius);
        Assert.False(enemy.IsLookRight);
        var attack = enemy.attacks[enemy.CurAttack];
        var attackStart = Time.Now;
        var hitObject = attack.SkillSteps[^1].skillStepTF.Object;
        arena.RunUntil(() => attack.SkillSteps[0].skillStepTF.Object.ActiveSelf);
        var warningTime = Time.Now;
        arena.RunUntil(() => hitObject.ActiveSelf);
        // The wind-up pose comes first, then the light, which leaves time to get away.
        Assert.InRange(Time.Now - attackStart, 0.4f, 1.2f);
        Assert.InRange(Time.Now - warningTime, 0.25f, 1);
        arena.RunUntil(() => enemy.curStateType != Enemy.StateType.Attack);
        Assert.False(attack.Object.ActiveSelf);
        Assert.Empty(arena.Errors);
    }

    [Fact]
    public void Brakmors_stomp_sends_waves_along_the_ground()
    {
        using var arena = new Arena(0.4f).WithHero();
        var enemy = arena.SpawnReady("Brakmor", 3);
        enemy.CurSkill = 0;
        enemy.ChangeState(Enemy.StateType.Skill);

        arena.RunUntil(() => World.All<EffectCollider>().Any(wave => MathF.Abs(wave.Transform.Position.Z - enemy.Transform.Position.Z) > 3), 5);
    }

    [Theory]
    [InlineData("Quarnoid", 2), InlineData("ZorHulvar", 1.2f), InlineData("ZorHulvar", 2.6f), InlineData("Plessor", -2.6f)]
    public void A_wave_a_landing_and_a_rolling_monster_hit_the_hero_once_each(string kind, float offset)
    {
        using var arena = new Arena(0.4f).WithHero();
        var hero = arena.Hero;
        hero.Object.Show();
        arena.RunUntil(() => hero.StateType == PlayerStateType.Move);
        hero.HP = hero.curHp = 1e6f;
        var enemy = arena.SpawnReady(kind, hero.Transform.Position.Z + offset);
        enemy.CurSkill = 0;
        enemy.ChangeState(Enemy.StateType.Skill);

        var (hitTimes, endTime) = (new List<float>(), Time.Now + 3);
        while (Time.Now < endTime)
        {
            var life = hero.curHp;
            arena.Run(Time.FrameStep);
            if (hero.curHp < life) hitTimes.Add(Time.Now);
        }
        Assert.NotEmpty(hitTimes);
        Assert.All(hitTimes.Zip(hitTimes.Skip(1)), static pair => Assert.True(pair.Second - pair.First > 0.5f));
    }

    [Fact]
    public void A_hit_interrupts_the_attack_of_an_enemy()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.Spawn("Drevon", 3);
        arena.RunUntil(() => enemy.curStateType == Enemy.StateType.Attack);
        arena.Run(0.2f);
        var lifeBefore = enemy.curHp;

        enemy.ReceiveAttack(null, Hit(5, force: new Vector3(0, 0, 6)));
        arena.Run(0.1f);

        Assert.Equal((lifeBefore - 5, Enemy.StateType.Hurt), (enemy.curHp, enemy.curStateType));
        Assert.All(enemy.attacks, attack => Assert.False(attack.Object.ActiveSelf));
        arena.RunUntil(() => enemy.curStateType is Enemy.StateType.Move or Enemy.StateType.Back, 3);
    }

    [Fact]
    public void An_enemy_killed_during_its_rush_is_thrown_as_far_as_usual()
    {
        using var arena = new Arena(0.4f).WithHero();
        arena.Battle.StopAttackPlayer = true;
        Assert.Equal(MeasureThrow(isRushing: false), MeasureThrow(isRushing: true), 0.1f);

        float MeasureThrow(bool isRushing)
        {
            var vulture = arena.Spawn("SkullVaskor", 4);
            arena.RunUntil(() => vulture.curStateType == Enemy.StateType.Move);
            if (isRushing)
            {
                var rush = vulture.Object.GetInChildren<SkillMove>(true)!;
                vulture.CurSkill = Array.FindIndex(vulture.skills, skill => skill.MidSkill == rush.GetInParents<NormalSkill>(true));
                vulture.ChangeStateOut(Enemy.StateType.Skill);
                arena.RunUntil(() => rush.Object.ActiveInTree);
            }
            var startZ = vulture.Transform.Position.Z;
            vulture.ReceiveAttack(null, new AttackParam { damage = vulture.HP, hurtType = HurtType.Hurt3, force = new Vector3(0, 2, 9) });
            arena.Run(0.4f);
            return vulture.Transform.Position.Z - startZ;
        }
    }

    [Fact]
    public void The_walking_speed_of_an_enemy_does_not_change_its_hurt_animation()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.Spawn("Drevon", 6);
        arena.RunUntil(() => enemy.curStateType == Enemy.StateType.Move && MathF.Abs(enemy.animator.speed - 1) > 0.1f);

        enemy.ReceiveAttack(null, Hit(5));
        arena.Run(0.1f);

        Assert.Equal((Enemy.StateType.Hurt, 1f), (enemy.curStateType, enemy.animator.speed));
    }

    [Fact]
    public void An_enemy_that_is_frozen_while_walking_stops_its_animation()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.Spawn("Drevon", 6);
        arena.RunUntil(() => enemy.curStateType == Enemy.StateType.Move && MathF.Abs(enemy.animator.speed - 1) > 0.1f);
        enemy.SetDebuff(new AttackParam { attackbuff = AttackBuff.冰冻, buffLevel = 1 });
        arena.Run(0.2f);
        Assert.Equal((true, 0f), (enemy.IsFrozen, enemy.animator.speed));
    }

    [Fact]
    public void An_enemy_that_is_stunned_while_a_skill_pulls_it_reacts_to_hits_afterwards()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.SpawnReady("Drevon", 4, life: 10000);
        enemy.SetAdsorption(isStart: true, new Vector3(0, 0, 1), isShowEffect: true);
        arena.Run(0.1f);
        enemy.ReceiveAttack(null, new AttackParam { damage = 1, attackbuff = AttackBuff.眩晕, buffLevel = 1 });
        Assert.Equal(Enemy.StateType.Dizziness, enemy.curStateType);
        arena.RunUntil(() => enemy.curStateType == Enemy.StateType.Move);

        enemy.ReceiveAttack(null, Hit(1));
        Assert.Equal(Enemy.StateType.Hurt, enemy.curStateType);
    }

    [Fact]
    public void An_enemy_that_poison_kills_on_a_spring_does_not_attack_after_landing()
    {
        using var arena = new Arena(0.4f).WithHero();
        var enemy = arena.SpawnReady("Drevon", 1.5f);
        enemy.ReceiveAttack(null, new AttackParam { damage = 1, attackVal = 100, attackbuff = AttackBuff.中毒, buffLevel = 1 });
        enemy.curHp = 0.01f;
        enemy.isGuiding = true;
        enemy.ChangeState(Enemy.StateType.Guide);
        arena.RunUntil(() => enemy.curHp <= 0);
        enemy.isGuiding = false;
        arena.RunUntil(() => enemy.curStateType != Enemy.StateType.Guide);
        Assert.Equal(Enemy.StateType.Dead, enemy.curStateType);
    }

    [Fact]
    public void An_enemy_thrown_against_a_wall_bounces_off()
    {
        using var arena = new Arena(0.4f).WithHero();
        var rig = CameraTests.NewRig(arena.Hero);
        var wall = new SceneObject("wall") { Layer = ConstData.GroundLayer };
        wall.Transform.Position = new Vector3(0, 2, 3);
        wall.Add<ContactBox>().size = new Vector3(3, 4, 1);
        var enemy = arena.SpawnReady("Drevon", 2, life: 10000);
        enemy.Transform.Position = enemy.Transform.Position with { Z = 2.1f };
        enemy.ReceiveAttack(null, new AttackParam
        {
            hurtType = HurtType.Hurt2, force = new Vector3(0, 4.8f, 8), isbounded = true, boundForce = new Vector3(0, 5, -4),
        });

        arena.RunUntil(() => enemy.cameraShark!.ActiveSelf, 1);
        Assert.True(rig.isShake);
        var startZ = enemy.Transform.Position.Z;
        arena.RunUntil(() => enemy.Transform.Position.Z < startZ - 1, 2);
    }

    /// <summary>Without drag, an enemy that a hit pushes would slide along the road without end and never fight again.</summary>
    [Fact]
    public void An_enemy_interrupted_while_it_bounces_off_a_wall_has_drag_again()
    {
        using var arena = new Arena(0.4f).WithHero();
        CameraTests.NewRig(arena.Hero);
        var enemy = arena.SpawnReady("Drevon", 2, life: 10000);
        enemy.ReceiveAttack(null, new AttackParam
        {
            hurtType = HurtType.Hurt3, force = new Vector3(0, 9, 40), isbounded = true, boundForce = new Vector3(0, 9, -4),
        });
        arena.RunUntil(() => enemy.curDrag == 0, 2);

        enemy.ChangeState(Enemy.StateType.GoAway);
        Assert.Equal(enemy.drag, enemy.curDrag);
    }

    [Fact]
    public void A_juggled_enemy_falls_after_a_limited_number_of_hits()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.SpawnReady("Drevon", 3, life: 10000);
        enemy.ReceiveAttack(null, Hit(1, HurtType.Hurt2, new Vector3(0, 9, 0)));
        arena.RunUntil(() => enemy.curStateType == Enemy.StateType.Floating && enemy.Transform.Position.Y > 0.5f, 2);

        var hits = 0;
        for (; hits < 50; hits++)
        {
            var life = enemy.curHp;
            enemy.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt1, weights = 1, force = new Vector3(0, 5, 0) });
            if (enemy.curHp == life) break;
            arena.Run(0.1f);
        }

        Assert.Equal(enemy.maxFloatingValue, hits);
        arena.RunUntil(() => enemy.curStateType == Enemy.StateType.WakeUp, 5);
        Assert.Equal(0, enemy.curFloatingValue);
    }

    [Fact]
    public void Low_blows_cannot_hold_an_enemy_down_forever()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.SpawnReady("Drevon", 3, life: 10000);
        enemy.ReceiveAttack(null, Hit(1, HurtType.Hurt2, new Vector3(0, 2, 0)));
        arena.RunUntil(() => enemy.curStateType == Enemy.StateType.Floating, 2);
        var endTime = Time.Now + 10;
        while (enemy.curStateType == Enemy.StateType.Floating)
        {
            Assert.True(Time.Now < endTime, "it never gets up");
            enemy.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt1, weights = 1, force = new Vector3(0, 2, 0) });
            arena.Run(0.2f);
        }
        Assert.Equal(Enemy.StateType.WakeUp, enemy.curStateType);
    }

    [Fact]
    public void Fast_hits_flash_an_enemy_at_most_three_times_a_second()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.SpawnReady("Drevon", 3, life: 10000);
        var body = enemy.Object.GetAllInChildren<Figure>().Single();
        var (flashes, wasWhite) = (0, false);
        for (var step = 0; step < 60; step++)
        {
            if (step % 3 == 0) enemy.ReceiveAttack(null, Hit(1, HurtType.Hurt1, default));
            var isWhite = body.DrawnLook.Flash > 0.5f;
            if (isWhite && !wasWhite) flashes++;
            wasWhite = isWhite;
            arena.Run(Time.FrameStep);
        }
        Assert.InRange(flashes, 4, 6);
    }

    [Theory]
    [InlineData("Zorcrennith"), InlineData("HyperDrevonAvatar")]
    public void Very_large_and_ice_enemies_do_not_flash_when_hit(string kind)
    {
        using var arena = new Arena(0.4f).WithHero();
        var enemy = arena.SpawnReady(kind, 3, static config => config.enemyCome = EnemyComeAnimation.ComeAnimation, life: 10000);
        (enemy as Zorcrennith)?.CurStageI = 1;
        for (var step = 0; step < 30; step++)
        {
            var hit = Hit(1, HurtType.Hurt1, default);
            hit.hurtEffectType = HurtEffectType.Hack;
            enemy.ReceiveAttack(null, hit);
            Assert.All(enemy.Object.GetAllInChildren<Figure>(), static body => Assert.Equal(0, body.DrawnLook.Flash));
            arena.Run(Time.FrameStep);
        }
        Assert.True(enemy.curHp < enemy.HP);
    }

    [Theory]
    [InlineData("Drevon", Enemy.StateType.Attack), InlineData("ZorDrusk", Enemy.StateType.Skill)]
    public void An_enemy_has_a_red_outline_before_it_attacks(string kind, Enemy.StateType attackState)
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.Spawn(kind, 1.5f);
        var body = enemy.Object.GetAllInChildren<Figure>().Single();
        arena.RunUntil(() => enemy.curStateType == attackState);
        arena.RunUntil(() => body.DrawnLook.Halo.A > 0.5f, 0.5f);
        Assert.True(body.DrawnLook.Halo is { R: > 0.9f, G: < 0.5f, B: < 0.5f }, $"{body.DrawnLook.Halo}");
        arena.RunUntil(() => body.DrawnLook.Halo.A == 0, 3);
    }

    [Fact]
    public void An_enemy_killed_in_the_air_falls_to_the_ground_and_disappears()
    {
        using var arena = new Arena(0.4f).WithHero();
        var enemy = arena.SpawnReady("Drevon", 3);
        enemy.ReceiveAttack(null, Hit(enemy.HP, HurtType.Hurt2, new Vector3(0, 9, 3)));
        arena.Battle.CurGameState = GameState.Win;
        arena.RunUntil(() => enemy.animator.State().Name == "DeadInAir", 1);

        arena.RunUntil(() => enemy.IsGround, 3);
        Assert.InRange(enemy.animator.State().NormalisedTime, 0, 0.2f);
        arena.RunUntil(() => !enemy.Object.ActiveSelf, 3);
    }

    [Fact]
    public void A_frozen_last_enemy_disappears_after_the_victory()
    {
        using var arena = new Arena(0.4f).WithHero();
        var enemy = arena.SpawnReady("ZorHulvar", 3);
        enemy.ReceiveAttack(null, new AttackParam { attackbuff = AttackBuff.冰冻, buffLevel = 1 });
        arena.Run(0.2f);
        enemy.ReceiveAttack(null, Hit(enemy.HP));
        Assert.True(enemy.IsFrozen);
        arena.Battle.CurGameState = GameState.Win;

        arena.RunUntil(() => !enemy.Object.ActiveSelf, 4);
    }

    [Fact]
    public void A_dead_enemy_that_is_hit_again_still_disappears()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.SpawnReady("Drevon", 3);
        enemy.ReceiveAttack(null, Hit(enemy.HP, HurtType.Hurt2, new Vector3(0, 9, 3)));
        arena.RunUntil(() => enemy.Transform.Position.Y > 0.5f, 2);
        enemy.ChangeState(Enemy.StateType.Dead);
        arena.RunUntil(() => enemy.animator.speed == 0, 1);

        enemy.ReceiveAttack(null, Hit(1));
        Assert.Equal(Enemy.StateType.Hurt, enemy.curStateType);
        arena.RunUntil(() => !enemy.Object.ActiveSelf, 8);
    }

    [Fact]
    public void A_dying_enemy_doesnt_get_up_to_taunt_a_fallen_hero()
    {
        using var arena = new Arena(0.4f);
        var (dying, otherEnemy) = (arena.Spawn("Drevon", 3), arena.Spawn("Drevon", 6));
        arena.RunUntil(() => dying.IsBorned && otherEnemy.IsBorned);
        dying.ReceiveAttack(null, Hit(dying.HP));
        arena.RunUntil(() => dying.curStateType == Enemy.StateType.Dead, 8);

        arena.Battle.NoticeEnemy(Enemy.StopReason.游戏结束);
        Assert.Equal((Enemy.StateType.Dead, Enemy.StateType.Provocative), (dying.curStateType, otherEnemy.curStateType));
    }

    [Fact]
    public void A_killed_enemy_is_counted_once_and_returns_to_the_pool()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.SpawnReady("Drevon", 3);

        enemy.ReceiveAttack(null, Hit(enemy.HP));
        enemy.ReceiveAttack(null, Hit(enemy.HP));
        Assert.Equal([EnemyType.Drevon], arena.Killed);
        arena.RunUntil(() => !enemy.Object.ActiveSelf, 8);

        Assert.Empty(arena.Battle.LevelEnemys);
        Assert.Equal([EnemyType.Drevon], arena.Killed);
        Assert.Empty(arena.Errors);
    }

    [Fact]
    public void Deaths_by_a_fall_poison_or_a_throw_count_as_kills()
    {
        using var arena = new Arena(0.4f);
        var (fallen, poisoned, thrown) = (arena.Spawn("Drevon", 3), arena.Spawn("Drevon", 6), arena.Spawn("Drevon", 9));
        arena.RunUntil(() => thrown.IsBorned && fallen.IsBorned && poisoned.IsBorned);

        fallen.Transform.Position = new Vector3(50, -45, 0);
        poisoned.ReceiveAttack(null, new AttackParam { damage = 1, attackVal = 100, attackbuff = AttackBuff.中毒, buffLevel = 5 });
        poisoned.curHp = 0.01f;
        thrown.SetTriggerAdsorption(isStart: true, Vector3.Zero, (int)Enemy.StateType.BoxCatch);
        thrown.SetTriggerAdsorption(isStart: false, new Vector3(0, 3, 8), 0);
        thrown.ReceiveAttack(null, Hit(thrown.HP * 2, HurtType.Hurt3));
        arena.RunUntil(() => arena.Battle.LevelEnemys.Count == 0, 20);

        Assert.Equal(3, arena.Killed.Count);
    }

    [Fact]
    public void A_stun_ends_by_itself_or_by_a_strong_hit_and_can_be_repeated()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.SpawnReady("Drevon", 3, life: 10000);
        for (var round = 0; round < 2; round++)
        {
            enemy.ReceiveAttack(null, new AttackParam { damage = 1, attackbuff = AttackBuff.眩晕, buffLevel = 5, hurtType = HurtType.Hurt1 });
            Assert.Equal(Enemy.StateType.Dizziness, enemy.curStateType);
            enemy.ReceiveAttack(null, Hit(1));
            Assert.Equal(Enemy.StateType.Dizziness, enemy.curStateType);
            if (round == 0) enemy.ReceiveAttack(null, Hit(1, HurtType.Hurt3));
            else arena.RunUntil(() => enemy.curDebuff.Count == 0, 15);
            Assert.Equal(round == 0 ? Enemy.StateType.Hurt : Enemy.StateType.DizzinessOver, enemy.curStateType);
            arena.RunUntil(() => enemy.curStateType is Enemy.StateType.Move or Enemy.StateType.Back, 8);
            enemy.ReceiveAttack(null, Hit(1));
            Assert.Equal(Enemy.StateType.Hurt, enemy.curStateType);
            arena.RunUntil(() => enemy.curStateType is Enemy.StateType.Move or Enemy.StateType.Back, 8);
        }
    }

    [Theory]
    [InlineData(AttackBuff.冰冻), InlineData(AttackBuff.符文冰冻)]
    public void A_frozen_enemy_stands_still_until_the_debuff_ends(AttackBuff debuff)
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.SpawnReady("Drevon", 6);
        enemy.ReceiveAttack(null, new AttackParam { damage = 1, attackbuff = debuff, buffLevel = 5 });
        arena.Run(0.1f);
        var position = enemy.Transform.Position;

        arena.Run(1);
        Assert.Equal((position, 0f, Enemy.StateType.Idle), (enemy.Transform.Position, enemy.animator.speed, enemy.curStateType));
        arena.RunUntil(() => enemy.curDebuff.Count == 0, 15);
        arena.Run(1);
        Assert.NotEqual(position, enemy.Transform.Position);
    }

    [Fact]
    public void Of_two_stuns_on_an_enemy_both_have_to_end()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.SpawnReady("Drevon", 3);
        foreach (var debuff in (AttackBuff[])[AttackBuff.眩晕, AttackBuff.符文眩晕])
        {
            enemy.ReceiveAttack(null, new AttackParam { damage = 1, attackbuff = debuff, buffLevel = 5 });
        }
        enemy.RemoveBuff(AttackBuff.眩晕);
        arena.Run(0.1f);
        Assert.Equal(Enemy.StateType.Dizziness, enemy.curStateType);
        enemy.RemoveBuff(AttackBuff.符文眩晕);
        Assert.Equal(Enemy.StateType.DizzinessOver, enemy.curStateType);
    }

    [Theory]
    [InlineData(AttackBuff.眩晕)]
    [InlineData(AttackBuff.符文眩晕)]
    [InlineData(AttackBuff.中毒)]
    public void A_debuff_neither_delays_nor_repeats_the_death_of_an_enemy(AttackBuff debuff)
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.SpawnReady("Drevon", 3);
        enemy.SetDebuff(new AttackParam { attackbuff = debuff, buffLevel = 5, attackVal = 100 });
        arena.Run(0.1f);
        enemy.curHp = 1;
        enemy.ReceiveAttack(null, Hit(10));
        arena.RunUntil(() => enemy.curStateType == Enemy.StateType.Dead, 0.8f);
        arena.RunUntil(() =>
        {
            Assert.Equal(Enemy.StateType.Dead, enemy.curStateType);
            return !enemy.Object.ActiveSelf;
        });
    }

    [Fact]
    public void A_pooled_enemy_starts_with_its_original_values()
    {
        using var arena = new Arena(0.4f);
        var enemy = arena.SpawnReady("Drevon", 3, config => (config.isElite, config.eliteScale) = (true, new Vector3(1.4f)));
        Assert.Equal(EnemyCategory.SuperElite, enemy.category);
        enemy.ReceiveAttack(null, new AttackParam { damage = 1, attackbuff = AttackBuff.冰冻, buffLevel = 5 });
        Tween.Position(enemy.Transform, new Vector3(0, 0, 90), 5);

        enemy.SetDisappear();
        enemy.Object.Show();
        arena.Run(0.5f);

        Assert.Equal((EnemyCategory.Normal, Vector3.One, 0, 1f),
            (enemy.category, enemy.Transform.LocalScale, enemy.curDebuff.Count, enemy.animator.speed));
        Assert.InRange(enemy.Transform.Position.Z, 0, 10);
    }

    /// <summary>The player can leave a battle at any moment, and the next one uses the same monsters.</summary>
    [Theory]
    [InlineData("Drevon", Enemy.StateType.Attack), InlineData("Thessik", Enemy.StateType.Attack), InlineData("Thessik", Enemy.StateType.DownUp)]
    [InlineData("Drommok", Enemy.StateType.Attack), InlineData("ZorKelb", Enemy.StateType.Attack)]
    public void An_enemy_removed_during_an_attack_returns_without_it(string kind, Enemy.StateType state)
    {
        using var arena = new Arena(0.4f).WithHero();
        var enemy = arena.SpawnReady(kind, 1.5f);
        enemy.ChangeStateOut(state);
        arena.RunUntil(IsAttacking, 2);

        UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.ClickExitGame));
        Assert.False(enemy.Object.ActiveSelf);
        enemy.Object.Show();
        Assert.False(IsAttacking());

        bool IsAttacking() => enemy.Object.GetAllInChildren<NormalSkill>(true).Exists(static part => part.Object.ActiveSelf);
    }

    [Fact]
    public void A_fast_falling_enemy_lands_on_a_thin_platform()
    {
        using var arena = new Arena(0.4f);
        var platform = new SceneObject("board") { Layer = ConstData.GroundLayer };
        platform.Transform.Position = new Vector3(0, 3, 3);
        var box = platform.Add<ContactBox>();
        box.size = new Vector3(4, 0.05f, 6);
        box.isTrigger = true;
        var enemy = arena.Spawn("Drevon", 3);
        enemy.Transform.Position = new Vector3(0, 9, 3);
        enemy.AddForce(new Vector3(0, -28, 0));

        arena.Run(1);

        Assert.InRange(enemy.Transform.Position.Y, 3, 3.2f);
    }

    [Fact]
    public void An_elite_with_little_life_waits_once_for_the_finisher()
    {
        using var arena = new Arena(0.1f).WithHero();
        CameraTests.NewRig(arena.Hero);
        var enemy = arena.SpawnReady("Drevon", 2);
        enemy.category = EnemyCategory.Elite;
        enemy.hpPercentageForKO = 20;
        enemy.HP = 1000;
        enemy.curHp = 250;

        enemy.ReceiveAttack(null, Hit(70));
        Assert.Equal((Enemy.StateType.WaitKO, enemy), (enemy.curStateType, arena.Battle.KOEnemy));
        enemy.ReceiveAttack(null, Hit(500));
        Assert.Equal(1, enemy.curHp);
        foreach (var kind in (AttackBuff[])[AttackBuff.中毒, AttackBuff.冰冻])
        {
            enemy.SetDebuff(new AttackParam { attackbuff = kind, buffLevel = 5, attackVal = 1000 });
        }
        arena.RunUntil(() => enemy.curStateType == Enemy.StateType.WaitKO, 3);

        arena.RunUntil(() => arena.Battle.KOEnemy == null, arena.Battle.keepKOBtnTm);
        Assert.Equal(Enemy.StateType.Back, enemy.curStateType);
        Assert.Empty(arena.Killed);
        enemy.ReceiveAttack(null, new AttackParam { damage = 500, isAddHp = true });
        enemy.ReceiveAttack(null, Hit(1));
        Assert.Equal([EnemyType.Drevon], arena.Killed);
        Assert.True(enemy.isKilledByKo);
    }

    [Fact]
    public void Idle_enemies_wake_up_with_their_group_or_after_their_wave()
    {
        using var arena = new Arena(0.4f);
        var nearEnemy = SpawnIdle(2.5f, group: 3);
        var groupMember = SpawnIdle(12, group: 3);
        var laterEnemy = SpawnIdle(1, wave: 2);
        arena.Run(0.2f);
        laterEnemy.ReceiveAttack(null, Hit(10));
        UGameEventDispatcher.dispatcherEvent(this, new WaveEnemyDead(1));
        arena.Run(0.2f);

        Assert.All([nearEnemy, groupMember], enemy => Assert.NotEqual(Enemy.StateType.ComeIdle, enemy.curStateType));
        Assert.Same(nearEnemy, TurnToEnemy.FindTarget(arena.Hero));
        Assert.Equal((Enemy.StateType.ComeIdle, laterEnemy.HP), (laterEnemy.curStateType, laterEnemy.curHp));
        UGameEventDispatcher.dispatcherEvent(this, new WaveEnemyDead(2));
        arena.Run(0.2f);
        Assert.NotEqual(Enemy.StateType.ComeIdle, laterEnemy.curStateType);
        laterEnemy.ReceiveAttack(null, Hit(10));
        Assert.Equal(laterEnemy.HP - 10, laterEnemy.curHp);

        // In the next battle, the pool uses the same monster.
        nearEnemy.SetDisappear();
        nearEnemy.Transform.Position = new Vector3(0, 0, 2.5f);
        nearEnemy.Object.Show();
        nearEnemy.SpawnInit(World.All<EnemyConfig>()[0]);
        Assert.Equal(Enemy.StateType.ComeIdle, nearEnemy.curStateType);
        arena.Run(0.2f);
        Assert.NotEqual(Enemy.StateType.ComeIdle, nearEnemy.curStateType);

        Enemy SpawnIdle(float z, int group = -1, int wave = -1) => arena.Spawn("Drevon", z, config =>
            (config.enemyCome, config.searchRadius, config.groupIndex, config.waveIndex) = (EnemyComeAnimation.DefaultIdle, 3, group, wave));
    }
}
