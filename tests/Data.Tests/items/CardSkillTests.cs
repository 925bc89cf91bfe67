namespace Game.Tests;

public sealed class CardSkillTests
{
    private const string Skills = """
        <Cards><Card CardId="105"><PassiveSkill Rate="30" /><PassiveSkill Rate="40" /></Card></Cards>
        """;

    [Theory]
    [InlineData(0.3f, 0)]
    [InlineData(0.31f, 1)]
    [InlineData(0.9f, -1)]
    public void A_card_draws_its_skill_once(float dice, int skill)
    {
        using var folder = new ContentFolder(("ConfigData/Card.xml", Skills));
        using var world = new TestWorld(folder.Path, dice: dice);
        var store = new UDataSupportImpl();
        Assert.Equal(skill, store.GetCardSkillIndex(105, 0));
        Dice.Source = new ScriptedDice(0);
        Assert.Equal(skill, store.GetCardSkillIndex(105, 0));
    }

    [Fact]
    public void A_card_of_an_older_save_gets_a_skill()
    {
        using var folder = new ContentFolder();
        using var world = new TestWorld(folder.Path);
        Assert.Equal(-1, new UDataSupportImpl().GetCardSkillIndex(105, 0));
        Assert.False(UPlayerUtils.HasKey("cardSkillIndex_105_0"));
    }
}
