using System.Numerics;

namespace Game.Tests;

/// <summary>Every kind of monster appears, attacks, gets hurt, dies and is counted.</summary>
public sealed class EveryMonsterTests
{
    private const float MinWarningSeconds = 0.4f;

    private static readonly EnemyType[] Harmless = [EnemyType.WoodMan, EnemyType.CryStal, EnemyType.ThessikCoin];

    public static TheoryData<EnemyType> Fighters
        => [.. Enum.GetValues<EnemyType>().Where(static type => type is >= 0 and not EnemyType.PVP).Except(Harmless)];

    [Theory]
    [MemberData(nameof(Fighters))]
    public void Every_monster_enters_attacks_can_be_hurt_and_counts_as_a_kill(EnemyType type)
    {
        using var arena = new Arena(DrawNumbers(new Random((int)type))).WithHero();
        var enemy = arena.Spawn(EnemyConfig.GetPrefabName(type), 4, config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        Assert.Equal(type, enemy.enemyType);
        // Only elites may request the finisher, or other monsters would use up its chances.
        Assert.Equal(enemy.category == EnemyCategory.Elite, enemy.hpPercentageForKO > 0);
        // A card is stronger against all monsters with this name.
        Assert.Equal(type.ToString().StartsWith("Zor"), enemy.CompareTag(EnemyTag.卡维兽));
        arena.RunUntil(() => enemy.IsBorned, 30);
        arena.RunUntil(() => enemy.curStateType is Enemy.StateType.Attack or Enemy.StateType.Skill, 30);
        // Zorcrennith's phases end with its legs and its tail.
        if (enemy is Boss boss and not Zorcrennith)
        {
            boss.ChangeCurHp(boss.HP / 3, isAssign: true);
            arena.RunUntil(() => boss.valueIndex == 1, 60);
        }

        Defeat(arena, enemy);
        Assert.Equal([type], arena.Killed);
        Assert.Empty(arena.Battle.LevelEnemys);
        Assert.True(arena.Errors.Count == 0, string.Join("\n", arena.Errors.Distinct()));
    }

    [Theory]
    [MemberData(nameof(Fighters))]
    public void A_hero_who_only_stands_there_is_hurt_by_every_monster_but_survives_half_a_minute(EnemyType type)
    {
        using var stage = new HeroStage("dawn", DrawNumbers(new Random((int)type)));
        CameraTests.NewRig(stage.Hero);
        // A new player's hero can't lose more than a fifth of his life.
        DataManager.Instance.savePassChapterI = 0;
        var enemy = stage.Spawn(EnemyConfig.GetPrefabName(type), 9, static config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        stage.RunUntil(() => enemy.IsBorned, 900);
        stage.Run(900);
        Assert.InRange(stage.Hero.curHp / stage.Hero.HP, 0.15f, 0.96f);
    }

    /// <summary>Uses many random numbers: with a few repeating ones, the result would depend on how often other code draws.</summary>
    private static float[] DrawNumbers(Random random) => [.. Enumerable.Range(0, 997).Select(_ => random.NextSingle())];

    /// <summary>Whatever combination of stun, freeze, launch, pull and knock-back it suffers, a monster fights on and can be defeated.</summary>
    [Theory]
    [MemberData(nameof(Fighters))]
    public void No_disturbance_keeps_a_monster_from_attacking_and_dying(EnemyType type)
    {
        var random = new Random((int)type);
        using var arena = new Arena(DrawNumbers(random)).WithHero();
        var enemy = arena.Spawn(EnemyConfig.GetPrefabName(type), 4, config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        arena.RunUntil(() => enemy.IsBorned, 30);
        for (var disturbancesLeft = 60; disturbancesLeft > 0; disturbancesLeft--)
        {
            Disturb(arena, enemy, random);
            enemy.ChangeCurHp(Math.Max(enemy.curHp, enemy.HP / 5), isAssign: true);
            arena.Run(random.NextSingle() * 1.5f);
        }

        arena.RunUntil(() => enemy.curStateType is Enemy.StateType.Attack or Enemy.StateType.Skill, 60);
        Defeat(arena, enemy);
        Assert.Equal([type], arena.Killed);
    }

    [Theory]
    [MemberData(nameof(Fighters))]
    public void Every_attack_of_a_monster_hurts_a_hero_who_stands_still(EnemyType type)
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        Dice.Source = new SystemDice((int)type);
        hero.HP = 1e6f;
        hero.curHp = 1e6f;
        hero.dodgeRate = 0;
        // Some attacks need to know how much room there is.
        new SceneObject("camera").Add<CameraManager>().SetMoveLimit(CameraTests.AddMarker(-30), CameraTests.AddMarker(30));
        var monster = stage.Spawn(EnemyConfig.GetPrefabName(type), 3, static config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        var (finishedAttacks, hurtingAttacks, currentAttack) = (new HashSet<string>(), new HashSet<string>(), "");
        var (isStriking, lastAttackStart) = (false, 0);
        for (var stepsLeft = 1200; stepsLeft > 0; stepsLeft--)
        {
            var life = hero.curHp;
            stage.Run();
            if (hero.curHp < life) hurtingAttacks.Add(currentAttack);
            var attackName = monster.curStateType switch
            {
                Enemy.StateType.Attack => $"attack {monster.CurAttack}",
                Enemy.StateType.Skill => $"skill {monster.CurSkill}",
                _ => currentAttack,
            };
            if (attackName != currentAttack && currentAttack != "") finishedAttacks.Add(currentAttack);
            currentAttack = attackName;
            var wasStriking = isStriking;
            isStriking = monster.curStateType is Enemy.StateType.Attack or Enemy.StateType.Skill;
            if (isStriking && !wasStriking) lastAttackStart = stepsLeft;
        }
        Assert.NotEmpty(hurtingAttacks);
        Assert.Empty(finishedAttacks.Except(hurtingAttacks));
        Assert.True(lastAttackStart < 600, $"its last attack begins {lastAttackStart} steps before the end");
        var usesSkill = finishedAttacks.Append(currentAttack).Any(static name => name.StartsWith("skill"));
        Assert.True(usesSkill || monster.skills.Length == 0, "it uses no skill");
    }

    [Theory]
    [MemberData(nameof(Fighters))]
    public void Every_attack_gives_the_player_time_to_react(EnemyType type)
    {
        using var arena = new Arena(0.4f, 0.1f, 0.7f, 0.9f).WithHero();
        var enemy = arena.Spawn(EnemyConfig.GetPrefabName(type), 3, config => config.enemyCome = EnemyComeAnimation.ComeAnimation);
        var hits = HitsIn(enemy.Object).ToArray();
        var (currentAttack, attackStart, hasStruck, strikeCount) = ("", 0f, false, 0);
        for (var endTime = Time.Now + 40; Time.Now < endTime; arena.Run(Time.FrameStep))
        {
            var attackName = enemy.curStateType switch
            {
                Enemy.StateType.Attack => $"attack {enemy.CurAttack}",
                Enemy.StateType.Skill => $"skill {enemy.CurSkill}",
                _ => "",
            };
            if (attackName != currentAttack) (currentAttack, attackStart, hasStruck) = (attackName, Time.Now, false);
            // Only the first hit of an attack needs a warning.
            if (currentAttack == "" || hasStruck || !Array.Exists(hits, static hit => hit.ActiveInTree)) continue;
            Assert.True(Time.Now - attackStart >= MinWarningSeconds, $"{currentAttack} strikes after {Time.Now - attackStart:0.00} s");
            hasStruck = true;
            strikeCount += 1;
        }
        Assert.True(strikeCount > 0 || enemy.attacks.Length == 0, "it never struck");
    }

    [Theory]
    [MemberData(nameof(Fighters))]
    public void Every_attack_is_announced_by_light_and_sound(EnemyType type)
    {
        using var arena = new Arena(0.4f).WithHero();
        var enemy = Content.Template("Prefab/Enemies/" + EnemyConfig.GetPrefabName(type))!.Copy().Get<Enemy>()!;

        var unannouncedAttacks = enemy.attacks.Where(static attack => !IsAnnounced(attack));
        var unannouncedSkills = enemy.skills.Where(static skill => !IsAnnounced(skill.PreSkill) && !IsAnnounced(skill.MidSkill));

        Assert.Empty(unannouncedAttacks.Select(static attack => attack.Name));
        Assert.Empty(unannouncedSkills.Select(static skill => skill.MidSkill!.Name));
    }

    /// <summary>A card is stronger against monsters in metal.</summary>
    [Fact]
    public void The_boss_form_of_an_armoured_monster_counts_as_armoured()
    {
        using var arena = new Arena();
        foreach (var bossName in Enum.GetNames<EnemyType>().Where(static name => name.EndsWith("Boss")))
        {
            if (Enum.TryParse<EnemyType>(bossName[..^4], out var kind))
            {
                Assert.True(IsArmored(kind) == IsArmored(Enum.Parse<EnemyType>(bossName)), bossName);
            }
        }

        static bool IsArmored(EnemyType type)
            => Content.Template("Prefab/Enemies/" + EnemyConfig.GetPrefabName(type))!.Get<Enemy>()!.CompareTag(EnemyTag.金属外壳);
    }

    [Fact]
    public void All_objects_that_monster_attacks_spawn_exist()
    {
        using var arena = new Arena(0.4f).WithHero();
        var parts = Fighters.SelectMany(static row
            => Content.Template("Prefab/Enemies/" + EnemyConfig.GetPrefabName(row.Data))!.GetAllInChildren<ColliderAttack>(true));

        var missing = parts.SelectMany(static part => part.attackCollidersIns).Distinct().Where(static name => !CanStrike(name));

        Assert.Empty(missing);
    }

    private static bool CanStrike(string name)
    {
        var mark = Spawn(name);
        if (mark == null) return false;
        var strike = mark.Object.Get<TelegraphedStrike>();
        return strike == null || (Spawn(strike.effectPrefab) != null && Spawn(strike.attackPrefab) != null);
    }

    private static Transform? Spawn(string name)
        => DataManager.Instance.fightPool.Spawn(name, default, Quaternion.Identity, parentTF: null, isAutoShow: false, isAdd: false);

    /// <summary>Whether the attack is visible or audible before its first hit.</summary>
    private static bool IsAnnounced(NormalSkill? part)
    {
        if (part == null) return false;
        var steps = part.SkillSteps.Select(static step => step.skillStepTF.Object);
        var stepsBeforeHit = steps.TakeWhile(static step => !HitsIn(step).Any()).ToArray();
        return Array.Exists(stepsBeforeHit, static step => step.GetInChildren<Effect>(true) != null)
            && Array.Exists(stepsBeforeHit, static step => step.GetInChildren<SoundPlayer>(true) != null);
    }

    /// <summary>Finds the hits in a part, except those that a mark announces.</summary>
    private static IEnumerable<SceneObject> HitsIn(SceneObject part)
    {
        var unmarkedHits = part.GetAllInChildren<ColliderAttack>(true).Where(static hit => hit.attackCollidersIns.Length == 0);
        return part.GetAllInChildren<DistanceAttack>(true).Concat<Component>(unmarkedHits).Select(static hit => hit.Object);
    }

    private static void Disturb(Arena arena, Enemy enemy, Random random)
    {
        var hit = new AttackParam { damage = enemy.HP / 40, penetrationValue = 200, force = new Vector3(0, 0, random.Next(-4, 5)) };
        switch (random.Next(7))
        {
            case 0: hit.attackbuff = AttackBuff.眩晕; break;
            case 1: hit.attackbuff = AttackBuff.冰冻; break;
            case 2: (hit.hurtType, hit.force) = (HurtType.Hurt2, new Vector3(0, 9, 0)); break;
            case 3: hit.hurtType = HurtType.Hurt3; break;
            case 4 when enemy.GetIsCanBeAdsorption():
                enemy.SetAdsorption(isStart: true, enemy.Transform.Position + Vector3.UnitZ, isShowEffect: false);
                return;
            case 5 when enemy.GetIsCanBeAdsorption():
                enemy.SetTriggerAdsorption(isStart: true, default, (int)Enemy.StateType.BoxCatch);
                arena.Run(0.5f);
                enemy.SetTriggerAdsorption(isStart: false, new Vector3(0, 3, 4), 0);
                return;
            case 6:
                arena.Battle.NoticeEnemy(Enemy.StopReason.QTE);
                arena.Run(2);
                arena.Battle.StopAttackPlayer = false;
                return;
        }
        enemy.ReceiveAttack(null, hit);
    }

    private static void Defeat(Arena arena, Enemy enemy)
    {
        for (var hitsLeft = 400; enemy.Object.ActiveSelf && hitsLeft > 0; hitsLeft--)
        {
            var lifeBefore = enemy.curHp;
            enemy.ReceiveAttack(null, new AttackParam { damage = enemy.HP / 20, hurtType = HurtType.Hurt1, force = new Vector3(0, 0, 2) });
            if (enemy is Zorcrennith crab) HitLegs(crab);
            arena.Run(lifeBefore > 0 ? 0.25f : 1);
        }
        Assert.False(enemy.Object.ActiveSelf);
    }

    private static void HitLegs(Zorcrennith crab)
    {
        if (Array.Find(crab.legs, static leg => !leg.isDead) is { } leg) leg.ReceiveAttack(null, new AttackParam { damage = crab.HP / 40 });
    }
}
