using System.Numerics;

namespace Game.Tests;

/// <summary>Tests each kind of card passive by itself, through its effect on the numbers of a fight.</summary>
public sealed class CardPassiveTests : IDisposable
{
    private const int AnyAttack = 31;
    private const float NearDistance = 1.2f;
    private const float MinIncrease = 1.02f;
    private const float NoLimit = float.PositiveInfinity;

    private readonly HeroStage stage = new("dawn");
    private readonly Enemy monster;

    private Player Hero => stage.Hero;

    /// <summary>The passive's values, the measured quantity, and the expected range of its change as a factor.</summary>
    private Dictionary<AtomicSkillEnum, (string Values, Func<float> Measure, float MinFactor, float MaxFactor)> Cases => new()
    {
        [AtomicSkillEnum.属性点数加成伤害1] = ("2_50", MeasureHit, MinIncrease, NoLimit),
        [AtomicSkillEnum.连击加成伤害2] = ("8_2_16", MeasureHitInLongCombo, 1.15f, 1.17f),
        [AtomicSkillEnum.属性最低增幅3] = ("2_50_10", MeasureHit, MinIncrease, NoLimit),
        [AtomicSkillEnum.伤害转为属性伤害4] = ("12", MeasureHitOnFrozen, MinIncrease, NoLimit),
        [AtomicSkillEnum.属性伤害增幅5] = ("1_50", MeasureHit, 1.47f, 1.53f),
        [AtomicSkillEnum.属性转换加成6] = ("2_1_50", MeasureHit, MinIncrease, NoLimit),
        // Affects the rewards, not the fight.
        [AtomicSkillEnum.收益加成7] = ("50", MeasureHit, 1, 1),
        [AtomicSkillEnum.怪物属性降低8] = ("1_50_0", MeasureLifeOfNextMonster, 0, 0.9f),
        [AtomicSkillEnum.属性加成攻击力9] = ("2_50", MeasureHit, MinIncrease, NoLimit),
        [AtomicSkillEnum.血量改变属性10] = ("60_50_10_9", MeasureHitWhenHurt, MinIncrease, NoLimit),
        [AtomicSkillEnum.免疫Buff11] = ("", MeasureLifeLostToPoison, 0, 0),
        [AtomicSkillEnum.召唤技能12] = ("100_5_AllyDart_50_1", MeasureDamageAfterHit, 1.5f, NoLimit),
        [AtomicSkillEnum.伤害转生命13] = ("50", MeasureLifeAfterHit, MinIncrease, NoLimit),
        [AtomicSkillEnum.怪物标签伤害加成14] = ("1_30", MeasureHit, 1.27f, 1.33f),
        [AtomicSkillEnum.附加真实伤害15] = ("10_20", MeasureHit, MinIncrease, NoLimit),
        [AtomicSkillEnum.触发buff16] = ("0_100_0", MeasureDamageAfterHit, MinIncrease, NoLimit),
        [AtomicSkillEnum.杀死怪物提升17] = ("30_2_0_1", MeasureHitAfterKill, 1.27f, 1.33f),
        [AtomicSkillEnum.吞噬怪物18] = ("100_SwallowBones", MeasureHitAfterKill, MinIncrease, NoLimit),
        [AtomicSkillEnum.PVP伤害加成19] = ("30", MeasureHit, 1.27f, 1.33f),
        [AtomicSkillEnum.怪物类别伤害加成20] = ("0_30", MeasureHit, 1.27f, 1.33f),
        [AtomicSkillEnum.百分比增加攻击力21] = ("30", MeasureHit, 1.27f, NoLimit),
        [AtomicSkillEnum.八尺镜状态22] = ("100_2", MeasureLifeLostToHit, 0, 0),
        // Only stored for reviving; it has no effect on a hit.
        [AtomicSkillEnum.自动复活23] = ("50", MeasureLifeLostToHit, 1, 1),
        [AtomicSkillEnum.时间回复生命24] = ("1_5", MeasureLifeAfterHit, MinIncrease, NoLimit),
        [AtomicSkillEnum.掉血增加攻击力25] = ("50", MeasureHitWhenHurt, 1.2f, 1.35f),
        [AtomicSkillEnum.受到的伤害增加26] = ("-50", MeasureLifeLostToHit, 0.47f, 0.53f),
        [AtomicSkillEnum.免疫受伤27] = ("", MeasurePush, 0, 0),
        [AtomicSkillEnum.召唤护盾28] = ("100_1_UmbrellaShield_1_3", MeasureDamageAfterHit, MinIncrease, 4),
    };

    public static TheoryData<AtomicSkillEnum> Kinds => [.. Enum.GetValues<AtomicSkillEnum>()];

    public CardPassiveTests()
    {
        // In the very first battle the hero can't lose his last health, so mark it as won.
        DataManager.Instance.savePassChapterI = 0;
        // Only monsters that are in view can be swallowed.
        var camera = new SceneObject("Main Camera");
        camera.Transform.Position = new Vector3(20, 2, 0);
        camera.Add<Camera>();
        new SceneObject("camera").Add<CameraManager>();
        monster = stage.Spawn("VULM", NearDistance);
    }

    [Theory, MemberData(nameof(Kinds))]
    public void Every_passive_changes_its_own_value(AtomicSkillEnum kind)
    {
        var (values, measure, minFactor, maxFactor) = Cases[kind];
        var before = measure();
        var mode = DataManager.Instance.gameMode;
        if (kind == AtomicSkillEnum.PVP伤害加成19) DataManager.Instance.gameMode = GameMode.PVP;
        AddPassive(kind, values);
        DataManager.Instance.gameMode = mode;
        Hero.ConvertAttrToVal();
        var after = measure();
        Assert.True(before > 0 && after >= before * minFactor && after <= before * maxFactor, $"{before} became {after}, {after / before} of it");

        var lastsWholeBattle = kind is AtomicSkillEnum.怪物属性降低8 or AtomicSkillEnum.掉血增加攻击力25;
        if (lastsWholeBattle) return;
        // The others end when the hero enters without the card.
        ReenterBattle();
        Assert.Equal(before, measure(), 0.02f * before);
    }

    [Fact]
    public void The_bonus_for_a_long_combo_ends_with_it()
    {
        var before = MeasureHit();
        AddPassive(AtomicSkillEnum.连击加成伤害2, "8_2_16");
        Assert.True(MeasureHitInLongCombo() > 1.1f * before);
        stage.Run(90);
        Assert.Equal(before, MeasureHit(), 0.02f * before);
    }

    [Fact]
    public void A_healthy_monster_cannot_be_swallowed()
    {
        AddPassive(AtomicSkillEnum.吞噬怪物18, "100_SwallowBones");
        MeasureHit();
        Assert.True(monster.curHp > 0);
    }

    [Fact]
    public void The_bonus_for_lost_life_ends_after_its_duration()
    {
        AddPassive(AtomicSkillEnum.血量改变属性10, "60_50_10_2");
        var before = Hero.GetAttrVal(AttrEnum.力);
        LoseLife(0.5f);
        Assert.Equal(before * 1.5f + 10, Hero.GetAttrVal(AttrEnum.力), 1);
        stage.Run(70);
        Assert.Equal(before, Hero.GetAttrVal(AttrEnum.力), 1);
    }

    [Fact]
    public void The_passive_of_two_identical_cards_counts_once_at_every_entry()
    {
        const int lessHarmCard = 104;
        UDataSupport.Instance.AddItemCount(lessHarmCard, 2);
        for (var copy = 0; copy < 2; copy++) DataManager.Instance.SetCardEquiped((int)Hero.roleType, lessHarmCard, copy, copy, Issend: false);
        for (var round = 0; round < 2; round++)
        {
            Hero.Object.Hide();
            Hero.Object.Show();
            Assert.Equal(-0.03f, Hero.totalAddSelfDamage, 3);
        }
    }

    [Fact]
    public void Copies_of_a_card_with_different_passives_both_work()
    {
        const int capeCard = 130;
        Equip(capeCard, 0, isFirstPassive: true);
        Equip(capeCard, 1, isFirstPassive: false);
        ReenterBattle();
        Assert.True(Hero.attrAddDamage.ContainsKey(AttrEnum.风) && Hero.immuneBuff);
    }

    [Fact]
    public void A_card_for_an_unequipped_skill_does_not_replace_another_card()
    {
        const int mirrorCard = 155, fourthSkillMirrorCard = 172;
        Equip(mirrorCard, 0, isFirstPassive: false);
        Equip(fourthSkillMirrorCard, 1, isFirstPassive: false);
        ReenterBattle();
        Hero.baChiJing!.Release(1);
        Assert.True(Hero.baChiJing.IsReflecting);
    }

    [Fact]
    public void A_passive_that_works_once_per_level_stays_used_up_after_a_hero_switch()
    {
        const int overtimeCard = 115, homesickCard = 127, mirrorCard = 123;
        foreach (var (slot, card) in new[] { overtimeCard, homesickCard, mirrorCard }.Index())
        {
            UDataSupport.Instance.AddItemCount(card, 1);
            DataManager.Instance.SetCardEquiped((int)Hero.roleType, card, 0, slot, Issend: false);
        }
        ReenterBattle();
        Hero.EnemyDeadAddPlayer();
        var (killBonus, usualAgility) = (Hero.totalAddDamageWithKill, Hero.GetAttrVal(AttrEnum.敏));
        LoseLife(0.8f);
        Assert.True(killBonus > 0 && Hero.GetAttrVal(AttrEnum.敏) > 1.2f * usualAgility);
        Hero.baChiJing!.Release(1);
        Assert.True(Hero.baChiJing.IsReflecting);

        ReenterBattle();
        Assert.Equal(killBonus, Hero.totalAddDamageWithKill);
        LoseLife(0.8f);
        Assert.Equal(usualAgility, Hero.GetAttrVal(AttrEnum.敏), 1);
        Hero.baChiJing.Release(1);
        Assert.False(Hero.baChiJing.IsReflecting);
        // A boss gives it another use.
        stage.Battle.ResetMirrors();
        Hero.baChiJing.Release(1);
        Assert.True(Hero.baChiJing.IsReflecting);
    }

    [Fact]
    public void Swallowed_attributes_do_not_grow_with_a_hero_switch()
    {
        const int anyCard = 104;
        Equip(anyCard, 0, isFirstPassive: true);
        ReenterBattle();
        Hero.SwallowEnemy(new() { [AttrEnum.体] = 900, [AttrEnum.敏] = 900 });
        var (life, agility) = (Hero.HP, Hero.GetAttrVal(AttrEnum.敏));
        ReenterBattle();
        Assert.Equal((life, agility), (Hero.HP, Hero.GetAttrVal(AttrEnum.敏)));
    }

    [Fact]
    public void A_deadly_hit_does_not_use_up_the_bonus_for_lost_life()
    {
        const int homesickCard = 127;
        UDataSupport.Instance.AddItemCount(homesickCard, 1);
        DataManager.Instance.SetCardEquiped((int)Hero.roleType, homesickCard, 0, 0, Issend: false);
        ReenterBattle();
        LoseLife(2);
        Hero.SetRelive();
        stage.RunUntil(() => Hero.StateType == PlayerStateType.Move);
        var usualAgility = Hero.GetAttrVal(AttrEnum.敏);
        LoseLife(0.8f);
        Assert.True(Hero.GetAttrVal(AttrEnum.敏) > 1.2f * usualAgility);
    }

    [Fact]
    public void A_summoned_shield_ends_when_the_hero_is_switched_out()
    {
        AddPassive(AtomicSkillEnum.召唤护盾28, "100_50_UmbrellaShield_9_3");
        Assert.Equal((0, 0), (MeasureLifeLostToHit(), LoseLife(0.1f)));
        Hero.Object.Hide();
        Hero.Object.Show();
        AddPassive(AtomicSkillEnum.召唤护盾28, "100_50_UmbrellaShield_9_3");
        stage.RunUntil(() => Hero.StateType == PlayerStateType.Move);
        Assert.True(LoseLife(0.1f) > 0);
    }

    [Fact]
    public void Every_helper_that_a_card_summons_hits_the_enemy_ahead_and_none_far_away()
    {
        var farMonster = stage.Spawn("VULM", 50);
        var summons = GameGlobal.cardDic.Values.SelectMany(static variants => variants).SelectMany(static passive => passive.atomicSkills)
            .Where(static part => part.SkillEnum == AtomicSkillEnum.召唤技能12).Select(static part => (Helper: part.Normal[2], Distance: part.Normal[4]));
        foreach (var (helper, distance) in summons.Distinct())
        {
            stage.Run(30);
            ResetFighters();
            AddPassive(AtomicSkillEnum.召唤技能12, $"100_99_{helper}_0_{distance}");
            Hero.ReleaseCallSkill(0);
            stage.Run(120);
            Assert.True(monster.HP - monster.curHp > 2 * Hero.attackVal, $"{helper} takes {monster.HP - monster.curHp}");
            Assert.True(farMonster.curHp == farMonster.HP, $"{helper} hits a monster far away");
        }
    }

    /// <summary>Every passive that a card names exists, and its values are valid.</summary>
    [Fact]
    public void Every_card_applies_without_an_error()
    {
        Assert.Equal(97, GameGlobal.cardDic.Count);
        foreach (var passive in GameGlobal.cardDic.Values.SelectMany(static variants => variants))
        {
            foreach (var isCore in (bool[])[false, true])
            {
                passive.SetCore(isCore);
                passive.Execute(Hero, null);
                passive.Execute(null, monster);
                foreach (var name in passive.atomicSkills.SelectMany(static part => part.Normal.Concat(part.Core))
                    .Where(static word => word.Any(char.IsLetter)))
                {
                    var pool = DataManager.Instance.fightPool;
                    Assert.True(pool.Spawn(name, default, Quaternion.Identity, parentTF: null, isAutoShow: false, isAdd: false) != null, name);
                }
            }
        }
        Assert.Empty(stage.Errors);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>Lets the hero leave and return, which applies his cards.</summary>
    private void ReenterBattle()
    {
        Hero.Object.Hide();
        Hero.Object.Show();
        stage.RunUntil(() => Hero.StateType == PlayerStateType.Move);
    }

    /// <summary>Equips a new card with the first or the last of its passives.</summary>
    private void Equip(int card, int slot, bool isFirstPassive)
    {
        var originalDice = Dice.Source;
        Dice.Source = new ScriptedDice(isFirstPassive ? 0 : 0.99f);
        UDataSupport.Instance.AddItemCount(card, 1);
        Dice.Source = originalDice;
        DataManager.Instance.SetCardEquiped((int)Hero.roleType, card, DataManagerExternal.cardIndexDic[card][^1], slot, Issend: false);
    }

    private void AddPassive(AtomicSkillEnum kind, string values)
    {
        var passive = new PassiveSkill { SkillIndex = AnyAttack, atomicSkills = [new AtomicSkill { SkillEnum = kind, Normal = values.Split('_') }] };
        if (!passive.CheckEnemySkill()) stage.Battle.AddPassiveSkillForEnemy(passive);
        passive.Execute(Hero, null);
    }

    /// <summary>Resets both fighters to their positions, with the hero at half health.</summary>
    private void ResetFighters()
    {
        stage.Battle.StopAttackPlayer = true;
        stage.RunUntil(() => Hero.StateType == PlayerStateType.Move && Hero.curAtkTime <= 0);
        Hero.Transform.Position = new Vector3(0, 0.05f, 0);
        Hero.ChangeRotation(isRight: true);
        Hero.ChangeCurHp(Hero.HP / 2, isAssign: true);
        monster.Transform.Position = new Vector3(0, 0.02f, NearDistance);
        monster.HP = 1e6f;
        monster.curHp = 1e6f;
        foreach (var kind in (AttackBuff[])[AttackBuff.冰冻, AttackBuff.中毒]) monster.RemoveBuff(kind);
        Hero.RemoveBuff(AttackBuff.中毒);
    }

    private float MeasureHit()
    {
        ResetFighters();
        return AttackOnce();
    }

    private float AttackOnce()
    {
        var life = monster.curHp;
        Hero.SetAttack();
        stage.RunUntil(() => monster.curHp < life);
        return life - monster.curHp;
    }

    private float MeasureHitInLongCombo()
    {
        ResetFighters();
        for (var hits = 0; hits < 200; hits++) stage.Battle.SetAddCombo();
        return AttackOnce();
    }

    /// <summary>Frozen monsters take more elemental damage.</summary>
    private float MeasureHitOnFrozen()
    {
        ResetFighters();
        monster.ReceiveAttack(null, new AttackParam { attackbuff = AttackBuff.冰冻 });
        return AttackOnce();
    }

    private float MeasureHitWhenHurt()
    {
        ResetFighters();
        Hero.ChangeCurHp(Hero.HP, isAssign: true);
        LoseLife(0.4f);
        LoseLife(0.1f);
        return AttackOnce();
    }

    private float MeasureHitAfterKill()
    {
        var victim = stage.Spawn("VULM", 4);
        stage.Run(5);
        victim.ReceiveAttack(Hero, new AttackParam { damage = victim.HP * 0.9f });
        victim.ReceiveAttack(Hero, new AttackParam { damage = victim.HP });
        stage.Battle.StopAttackPlayer = false;
        stage.RunUntil(() => !victim.Object.ActiveSelf);
        return MeasureHit();
    }

    private float MeasureLifeOfNextMonster() => stage.Spawn("VULM", 10).HP;

    private float MeasureDamageAfterHit()
    {
        ResetFighters();
        AttackOnce();
        stage.Battle.StopAttackPlayer = false;
        stage.Run(75);
        return 1e6f - monster.curHp;
    }

    private float MeasureLifeAfterHit()
    {
        ResetFighters();
        AttackOnce();
        stage.Run(35);
        return Hero.curHp;
    }

    private float MeasureLifeLostToHit()
    {
        ResetFighters();
        Hero.SetAttack();
        stage.Run(3);
        return LoseLife(0.1f);
    }

    private float MeasureLifeLostToPoison()
    {
        ResetFighters();
        var life = Hero.curHp;
        Hero.ReceiveAttack(monster, new AttackParam { attackbuff = AttackBuff.中毒, attackVal = Hero.attackVal });
        stage.Run(75);
        return life - Hero.curHp;
    }

    private float MeasurePush()
    {
        ResetFighters();
        Hero.ReceiveAttack(monster, new AttackParam { hurtType = HurtType.Hurt1, force = new Vector3(0, 0, -5) });
        stage.Run(5);
        return -Hero.Transform.Position.Z;
    }

    /// <summary>Takes a hit for a share of the hero's health; returns the health lost.</summary>
    private float LoseLife(float fraction)
    {
        var life = Hero.curHp;
        Hero.ReceiveAttack(monster, new AttackParam { damage = fraction * Hero.HP });
        return life - Hero.curHp;
    }
}
