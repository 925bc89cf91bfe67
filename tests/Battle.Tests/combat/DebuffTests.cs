namespace Game.Tests;

public sealed class DebuffTests : IDisposable
{
    private readonly HeroStage stage = new("tide");

    private Player Hero => stage.Hero;

    public DebuffTests() => (DataManager.Instance.savePassChapterI, Hero.HP, Hero.curHp, Hero.dodgeRate) = (3, 1000, 1000, 0);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Poison_that_takes_the_last_life_ends_all_debuffs_and_the_hero_falls()
    {
        Hit(AttackBuff.中毒);
        Hit(AttackBuff.爆破);
        Hero.curHp = 1;
        stage.Run(40);

        Assert.Empty(stage.Errors);
        Assert.Empty(Hero.curDebuff);
        Assert.True(Hero.curHp <= 0);
    }

    [Fact]
    public void Whoever_leaves_frozen_is_no_ice_when_he_comes_back()
    {
        Hit(AttackBuff.冰冻);
        Assert.False(Hero.CtlPlayer);
        Hero.EndLastingEffects();

        Assert.Empty(Hero.curDebuff);
        Assert.Equal((Hero.gravity, 1, true), (Hero.curGravity, Hero.animator.speed, Hero.CtlPlayer));
    }

    private void Hit(AttackBuff kind, int level = 1) => Hero.SetDebuff(new AttackParam { attackbuff = kind, buffLevel = level, attackVal = 100 });
}
