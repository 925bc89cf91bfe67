using System.Numerics;

namespace Game.Tests;

/// <summary>Tests each kind of card passive by itself, through its effect on the numbers of a fight.</summary>
public sealed class CardPassiveTests : IDisposable
{
    private const int AnyAttack = 31;
    private const float Near = 1.2f;
    private const float More = 1.02f;
    private const float Any = float.PositiveInfinity;

    private readonly HeroStage stage = new("dawn");
    private readonly Enemy monster;

    private Player Hero => stage.Hero;

    /// <summary>The passive's values, the measured quantity, and the expected range of its change as a factor.</summary>
    private Dictionary<AtomicSkillEnum, (string Numbers, Func<float> Measure, float Least, float Most)> Cases => new()
    {
        [AtomicSkillEnum.属性点数加成伤害1] = ("2_50", Strike, More, Any),
        [AtomicSkillEnum.连击加成伤害2] = ("8_2_16", StrikeInLongCombo, 1.15f, 1.17f),
        [AtomicSkillEnum.属性最低增幅3] = ("2_50_10", Strike, More, Any),
        [AtomicSkillEnum.伤害转为属性伤害4] = ("12", StrikeFrozen, More, Any),
        [AtomicSkillEnum.属性伤害增幅5] = ("1_50", Strike, 1.47f, 1.53f),
        [AtomicSkillEnum.属性转换加成6] = ("2_1_50", Strike, More, Any),
        // Affects the rewards, not the fight.
        [AtomicSkillEnum.收益加成7] = ("50", Strike, 1, 1),
        [AtomicSkillEnum.怪物属性降低8] = ("1_50_0", LifeOfNextMonster, 0, 0.9f),
        [AtomicSkillEnum.属性加成攻击力9] = ("2_50", Strike, More, Any),
        [AtomicSkillEnum.血量改变属性10] = ("60_50_10_9", StrikeWhenHurt, More, Any),
        [AtomicSkillEnum.免疫Buff11] = ("", LostToPoison, 0, 0),
        [AtomicSkillEnum.召唤技能12] = ("100_5_AllyDart_50_1", LostSinceStrike, 1.5f, Any),
        [AtomicSkillEnum.伤害转生命13] = ("50", LifeSinceStrike, More, Any),
        [AtomicSkillEnum.怪物标签伤害加成14] = ("1_30", Strike, 1.27f, 1.33f),
        [AtomicSkillEnum.附加真实伤害15] = ("10_20", Strike, More, Any),
        [AtomicSkillEnum.触发buff16] = ("0_100_0", LostSinceStrike, More, Any),
        [AtomicSkillEnum.杀死怪物提升17] = ("30_2_0_1", StrikeAfterKill, 1.27f, 1.33f),
        [AtomicSkillEnum.吞噬怪物18] = ("100_SwallowBones", StrikeAfterKill, More, Any),
        [AtomicSkillEnum.PVP伤害加成19] = ("30", Strike, 1.27f, 1.33f),
        [AtomicSkillEnum.怪物类别伤害加成20] = ("0_30", Strike, 1.27f, 1.33f),
        [AtomicSkillEnum.百分比增加攻击力21] = ("30", Strike, 1.27f, Any),
        [AtomicSkillEnum.八尺镜状态22] = ("100_2", LostToBlow, 0, 0),
        // Only stored for reviving; it has no effect on a hit.
        [AtomicSkillEnum.自动复活23] = ("50", LostToBlow, 1, 1),
        [AtomicSkillEnum.时间回复生命24] = ("1_5", LifeSinceStrike, More, Any),
        [AtomicSkillEnum.掉血增加攻击力25] = ("50", StrikeWhenHurt, 1.2f, 1.35f),
        [AtomicSkillEnum.受到的伤害增加26] = ("-50", LostToBlow, 0.47f, 0.53f),
        [AtomicSkillEnum.免疫受伤27] = ("", PushedByBlow, 0, 0),
        [AtomicSkillEnum.召唤护盾28] = ("100_1_UmbrellaShield_1_3", LostSinceStrike, More, 4),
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
        monster = stage.Send("VULM", Near);
    }

    [Theory, MemberData(nameof(Kinds))]
    public void Every_passive_changes_its_own_value(AtomicSkillEnum kind)
    {
        var (numbers, measure, least, most) = Cases[kind];
        var before = measure();
        var mode = DataManager.Instance.gameMode;
        if (kind == AtomicSkillEnum.PVP伤害加成19) DataManager.Instance.gameMode = GameMode.PVP;
        Arm(kind, numbers);
        DataManager.Instance.gameMode = mode;
        Hero.ConvertAttrToVal();
        var after = measure();
        Assert.True(before > 0 && after >= before * least && after <= before * most, $"{before} became {after}, {after / before} of it");
        // It ends when he enters without the card. Only these two last for the whole battle.
        if (kind is AtomicSkillEnum.怪物属性降低8 or AtomicSkillEnum.掉血增加攻击力25) return;
        Return();
        Assert.Equal(before, measure(), 0.02f * before);
    }

    [Fact]
    public void The_bonus_for_a_long_combo_ends_with_it()
    {
        var before = Strike();
        Arm(AtomicSkillEnum.连击加成伤害2, "8_2_16");
        Assert.True(StrikeInLongCombo() > 1.1f * before);
        stage.Run(90);
        Assert.Equal(before, Strike(), 0.02f * before);
    }

    [Fact]
    public void A_healthy_monster_cannot_be_swallowed()
    {
        Arm(AtomicSkillEnum.吞噬怪物18, "100_SwallowBones");
        Strike();
        Assert.True(monster.curHp > 0);
    }

    [Fact]
    public void The_bonus_for_lost_life_ends_after_its_duration()
    {
        Arm(AtomicSkillEnum.血量改变属性10, "60_50_10_2");
        var before = Hero.GetAttrVal(AttrEnum.力);
        LoseLife(0.5f);
        Assert.Equal(before * 1.5f + 10, Hero.GetAttrVal(AttrEnum.力), 1);
        stage.Run(70);
        Assert.Equal(before, Hero.GetAttrVal(AttrEnum.力), 1);
    }

    [Fact]
    public void The_passive_of_two_identical_cards_counts_once_at_every_entry()
    {
        const int lessHarm = 104;
        UDataSupport.Instance.AddItemCount(lessHarm, 2);
        for (var copy = 0; copy < 2; copy++) DataManager.Instance.SetCardEquiped((int)Hero.roleType, lessHarm, copy, copy, false);
        for (var times = 0; times < 2; times++)
        {
            Hero.Object.Hide();
            Hero.Object.Show();
            Assert.Equal(-0.03f, Hero.totalAddSelfDamage, 3);
        }
    }

    [Fact]
    public void Copies_of_a_card_with_different_passives_both_work()
    {
        const int cape = 130;
        Equip(cape, 0, isFirstPassive: true);
        Equip(cape, 1, isFirstPassive: false);
        Return();
        Assert.True(Hero.attrAddDamage.ContainsKey(AttrEnum.风) && Hero.immuneBuff);
    }

    [Fact]
    public void A_card_for_an_unequipped_skill_does_not_replace_another_card()
    {
        const int mirror = 155, mirrorOfFourthSkill = 172;
        Equip(mirror, 0, isFirstPassive: false);
        Equip(mirrorOfFourthSkill, 1, isFirstPassive: false);
        Return();
        Hero.baChiJing!.Release(1);
        Assert.True(Hero.baChiJing.IsReflecting);
    }

    [Fact]
    public void A_passive_that_works_once_per_level_stays_used_up_after_a_hero_switch()
    {
        const int overtime = 115, homesick = 127, mirror = 123;
        foreach (var (place, card) in new[] { overtime, homesick, mirror }.Index())
        {
            UDataSupport.Instance.AddItemCount(card, 1);
            DataManager.Instance.SetCardEquiped((int)Hero.roleType, card, 0, place, false);
        }
        Return();
        Hero.EnemyDeadAddPlayer();
        var (better, calm) = (Hero.totalAddDamageWithKill, Hero.GetAttrVal(AttrEnum.敏));
        LoseLife(0.8f);
        Assert.True(better > 0 && Hero.GetAttrVal(AttrEnum.敏) > 1.2f * calm);
        Hero.baChiJing!.Release(1);
        Assert.True(Hero.baChiJing.IsReflecting);

        Return();
        Assert.Equal(better, Hero.totalAddDamageWithKill);
        LoseLife(0.8f);
        Assert.Equal(calm, Hero.GetAttrVal(AttrEnum.敏), 1);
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
        Return();
        Hero.SwallowEnemy(new() { [AttrEnum.体] = 900, [AttrEnum.敏] = 900 });
        var (life, speed) = (Hero.HP, Hero.GetAttrVal(AttrEnum.敏));
        Return();
        Assert.Equal((life, speed), (Hero.HP, Hero.GetAttrVal(AttrEnum.敏)));
    }

    [Fact]
    public void A_deadly_hit_does_not_use_up_the_bonus_for_lost_life()
    {
        const int homesick = 127;
        UDataSupport.Instance.AddItemCount(homesick, 1);
        DataManager.Instance.SetCardEquiped((int)Hero.roleType, homesick, 0, 0, false);
        Return();
        LoseLife(2);
        Hero.SetRelive();
        stage.RunUntil(() => Hero.StateType == PlayerStateType.Move);
        var calm = Hero.GetAttrVal(AttrEnum.敏);
        LoseLife(0.8f);
        Assert.True(Hero.GetAttrVal(AttrEnum.敏) > 1.2f * calm);
    }

    [Fact]
    public void A_summoned_shield_ends_when_the_hero_is_switched_out()
    {
        Arm(AtomicSkillEnum.召唤护盾28, "100_50_UmbrellaShield_9_3");
        Assert.Equal((0, 0), (LostToBlow(), LoseLife(0.1f)));
        Hero.Object.Hide();
        Hero.Object.Show();
        Arm(AtomicSkillEnum.召唤护盾28, "100_50_UmbrellaShield_9_3");
        stage.RunUntil(() => Hero.StateType == PlayerStateType.Move);
        Assert.True(LoseLife(0.1f) > 0);
    }

    [Fact]
    public void Every_helper_that_a_card_summons_hits_the_enemy_ahead_and_none_far_away()
    {
        var far = stage.Send("VULM", 50);
        var calls = GameGlobal.cardDic.Values.SelectMany(static variants => variants).SelectMany(static passive => passive.atomicSkills)
            .Where(static part => part.SkillEnum == AtomicSkillEnum.召唤技能12).Select(static part => (Who: part.Normal[2], Ahead: part.Normal[4]));
        foreach (var (who, ahead) in calls.Distinct())
        {
            stage.Run(30);
            Prepare();
            Arm(AtomicSkillEnum.召唤技能12, $"100_99_{who}_0_{ahead}");
            Hero.ReleaseCallSkill(0);
            stage.Run(120);
            Assert.True(monster.HP - monster.curHp > 2 * Hero.attackVal, $"{who} takes {monster.HP - monster.curHp}");
            Assert.True(far.curHp == far.HP, $"{who} hits a monster far away");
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
                    Assert.True(DataManager.Instance.fightPool.Spawn(name, default, Quaternion.Identity, null, false, false) != null, name);
                }
            }
        }
        Assert.Empty(stage.Errors);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>Lets the hero leave and return, which applies his cards.</summary>
    private void Return()
    {
        Hero.Object.Hide();
        Hero.Object.Show();
        stage.RunUntil(() => Hero.StateType == PlayerStateType.Move);
    }

    /// <summary>Equips a new card with the first or the last of its passives.</summary>
    private void Equip(int card, int slot, bool isFirstPassive)
    {
        var dice = Dice.Source;
        Dice.Source = new ScriptedDice(isFirstPassive ? 0 : 0.99f);
        UDataSupport.Instance.AddItemCount(card, 1);
        Dice.Source = dice;
        DataManager.Instance.SetCardEquiped((int)Hero.roleType, card, DataManagerExternal.cardIndexDic[card][^1], slot, false);
    }

    private void Arm(AtomicSkillEnum kind, string numbers)
    {
        var passive = new PassiveSkill { SkillIndex = AnyAttack, atomicSkills = [new AtomicSkill { SkillEnum = kind, Normal = numbers.Split('_') }] };
        if (!passive.CheckEnemySkill()) stage.Battle.AddPassiveSkillForEnemy(passive);
        passive.Execute(Hero, null);
    }

    /// <summary>Resets both fighters to their positions, with the hero at half health.</summary>
    private void Prepare()
    {
        stage.Battle.StopAttackPlayer = true;
        stage.RunUntil(() => Hero.StateType == PlayerStateType.Move && Hero.curAtkTime <= 0);
        Hero.Transform.Position = new Vector3(0, 0.05f, 0);
        Hero.ChangeRotation(true);
        Hero.ChangeCurHp(Hero.HP / 2, true);
        monster.Transform.Position = new Vector3(0, 0.02f, Near);
        monster.HP = 1e6f;
        monster.curHp = 1e6f;
        foreach (var kind in (AttackBuff[])[AttackBuff.冰冻, AttackBuff.中毒]) monster.RemoveBuff(kind);
        Hero.RemoveBuff(AttackBuff.中毒);
    }

    private float Strike()
    {
        Prepare();
        return Blow();
    }

    private float Blow()
    {
        var life = monster.curHp;
        Hero.SetAttack();
        stage.RunUntil(() => monster.curHp < life);
        return life - monster.curHp;
    }

    private float StrikeInLongCombo()
    {
        Prepare();
        for (var hits = 0; hits < 200; hits++) stage.Battle.SetAddCombo();
        return Blow();
    }

    /// <summary>Frozen monsters take more elemental damage.</summary>
    private float StrikeFrozen()
    {
        Prepare();
        monster.ReceiveAttack(null, new AttackParam { attackbuff = AttackBuff.冰冻 });
        return Blow();
    }

    private float StrikeWhenHurt()
    {
        Prepare();
        Hero.ChangeCurHp(Hero.HP, true);
        LoseLife(0.4f);
        LoseLife(0.1f);
        return Blow();
    }

    private float StrikeAfterKill()
    {
        var weak = stage.Send("VULM", 4);
        stage.Run(5);
        weak.ReceiveAttack(Hero, new AttackParam { damage = weak.HP * 0.9f });
        weak.ReceiveAttack(Hero, new AttackParam { damage = weak.HP });
        stage.Battle.StopAttackPlayer = false;
        stage.RunUntil(() => !weak.Object.ActiveSelf);
        return Strike();
    }

    private float LifeOfNextMonster() => stage.Send("VULM", 10).HP;

    private float LostSinceStrike()
    {
        Prepare();
        Blow();
        stage.Battle.StopAttackPlayer = false;
        stage.Run(75);
        return 1e6f - monster.curHp;
    }

    private float LifeSinceStrike()
    {
        Prepare();
        Blow();
        stage.Run(35);
        return Hero.curHp;
    }

    private float LostToBlow()
    {
        Prepare();
        Hero.SetAttack();
        stage.Run(3);
        return LoseLife(0.1f);
    }

    private float LostToPoison()
    {
        Prepare();
        var life = Hero.curHp;
        Hero.ReceiveAttack(monster, new AttackParam { attackbuff = AttackBuff.中毒, attackVal = Hero.attackVal });
        stage.Run(75);
        return life - Hero.curHp;
    }

    private float PushedByBlow()
    {
        Prepare();
        Hero.ReceiveAttack(monster, new AttackParam { hurtType = HurtType.Hurt1, force = new Vector3(0, 0, -5) });
        stage.Run(5);
        return -Hero.Transform.Position.Z;
    }

    /// <summary>Takes a hit for a share of the hero's health; returns the health lost.</summary>
    private float LoseLife(float share)
    {
        var life = Hero.curHp;
        Hero.ReceiveAttack(monster, new AttackParam { damage = share * Hero.HP });
        return life - Hero.curHp;
    }
}
