namespace Game.Tests;

public sealed class ElementTests
{
    [Fact]
    public void A_card_adds_damage_of_its_element_to_the_attacks_of_any_hero()
    {
        const int fireCard = 100;
        using var stage = new HeroStage("dawn");
        var dummy = stage.AddDummy(1);
        Dice.Source = new SystemDice(1);
        Assert.Equal([AttrEnum.光], Elements());

        UDataSupport.Instance.AddItemCount(fireCard, 1);
        DataManager.Instance.SetCardEquiped((int)stage.Hero.roleType, fireCard, 0, 0, Issend: false);
        stage.Hero.Object.Hide();
        stage.Hero.Object.Show();
        Assert.Equal([AttrEnum.光, AttrEnum.火], Elements());

        // Each hit adds an element only sometimes.
        IEnumerable<AttrEnum> Elements() => Enumerable.Range(0, 100)
            .SelectMany(_ => stage.Hero.AnimaPoint2AttackParam(NewElementHit(), dummy).additionalAttrList)
            .Select(static damage => damage.attrEnum).Distinct().Order();
    }

    [Fact]
    public void Magic_resistance_lowers_the_damage_of_an_additional_element()
    {
        using var stage = new HeroStage("dawn");
        var dummy = stage.AddDummy(1);
        var baseline = ElementDamage(0);
        Assert.InRange(ElementDamage(1000), 1, 0.5f * baseline);

        float ElementDamage(float resistance)
        {
            Dice.Source = new SystemDice(1);
            dummy.magicVal = resistance;
            return Enumerable.Range(0, 100)
                .SelectMany(_ => stage.Hero.AnimaPoint2AttackParam(NewElementHit(), dummy).additionalAttrList)
                .Sum(static damage => damage.damageNum);
        }
    }

    [Theory]
    [InlineData(AttrEnum.寒冰, 0, true), InlineData(AttrEnum.寒冰, 0.99f, false), InlineData(AttrEnum.闪电, 0, true)]
    public void A_rune_of_an_element_adds_damage_only_when_it_triggers(AttrEnum element, float dice, bool triggers)
    {
        using var stage = new HeroStage("dawn");
        var dummy = stage.AddDummy(1);
        Dice.Source = new ScriptedDice(dice);
        var baseline = Damage();
        stage.Hero.runeIndirectBuff[(int)element] = 1;
        Assert.Equal(triggers, Damage() > baseline);

        float Damage() => stage.Hero.AnimaPoint2AttackParam(new AnimaPoint { AttackArgument = 1 }, dummy).damage;
    }

    private static AnimaPoint NewElementHit() => new() { AttackArgument = 1, additionalElement = true };
}
