namespace Game.Tests;

/// <summary>What a hero's runes do by themselves in a fight.</summary>
public sealed class RuneTests : IDisposable
{
    private readonly HeroStage stage = new("dawn");

    private Player Hero => stage.Hero;

    public RuneTests() => (DataManager.Instance.savePassChapterI, Hero.HP, Hero.curHp) = (3, 1000, 500);

    [Fact]
    public void The_regeneration_rune_heals_once_in_each_interval()
    {
        const int twoIntervalSteps = 330;
        Hero.runeBuff[(int)AttrEnum.恢复] = 0.05f;
        stage.RunUntil(() => Hero.curHp > 500);
        stage.Run(twoIntervalSteps);
        Assert.Equal(500 + 3 * 50, Hero.curHp, 0.1f);
    }

    /// <summary>Battle will works only with little life.</summary>
    [Theory]
    [InlineData(AttackBuff.符文灼烧, 500), InlineData(AttackBuff.符文狂怒, 500), InlineData(AttackBuff.符文战意, 100)]
    public void A_monster_loses_more_life_to_a_hit_with_a_rune(AttackBuff rune, float life)
    {
        var monster = stage.SpawnReady("VULM", 20);
        Dice.Source = new ScriptedDice(0);
        Hero.curHp = life;
        var baseline = LifeLostToHit(monster);
        Hero.runeIndirectBuff[(int)rune] = 1;
        stage.Run();
        Assert.True(LifeLostToHit(monster) > baseline);
    }

    [Fact]
    public void An_armoured_monster_loses_more_life_to_a_hit_with_the_armour_break_rune()
    {
        var monster = stage.SpawnReady("VULM", 20);
        Dice.Source = new ScriptedDice(0);
        monster.defenseVal = 0.1f * Hero.GetAttackVal();
        var baseline = LifeLostToHit(monster);
        Hero.runeBuff[(int)AttrEnum.破甲] = 0.5f;
        Assert.True(LifeLostToHit(monster) > 1.1f * baseline);
    }

    private float LifeLostToHit(Enemy monster)
    {
        monster.HP = monster.curHp = 1e5f;
        monster.ReceiveAttack(Hero, Hero.AnimaPoint2AttackParam(new AnimaPoint { AttackArgument = 1 }, monster));
        stage.Run(60);
        return monster.HP - monster.curHp;
    }

    public void Dispose() => stage.Dispose();
}
