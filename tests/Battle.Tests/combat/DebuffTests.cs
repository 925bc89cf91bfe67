namespace Game.Tests;

public sealed class DebuffTests : IDisposable
{
    private readonly HeroStage stage = new("tide");

    private Player Hero => stage.Hero;

    public DebuffTests() => (DataManager.Instance.savePassChapterI, Hero.HP, Hero.curHp, Hero.dodgeRate) = (3, 1000, 1000, 0);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Poison_can_kill_a_hero_which_ends_all_debuffs()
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
    public void Poison_hurts_once_in_each_interval()
    {
        Hit(AttackBuff.中毒);
        var poison = Hero.curDebuff[AttackBuff.中毒];
        stage.Run((int)(2.5f * poison.interval / Time.FrameStep));
        Assert.Equal(1000 - 2 * poison.reducingValue, Hero.curHp, 0.1f);
    }

    [Fact]
    public void An_explosive_debuff_hurts_once_and_only_at_its_end()
    {
        Hit(AttackBuff.爆破);
        var steps = (int)(Hero.curDebuff[AttackBuff.爆破].duration / Time.FrameStep);
        stage.Run(steps - 10);
        Assert.Equal(1000, Hero.curHp);
        stage.Run(20);
        var remainingLife = Hero.curHp;
        Assert.InRange(remainingLife, 1, 999);
        stage.Run(steps);
        Assert.Equal(remainingLife, Hero.curHp);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_frozen_hero_who_leaves_returns_unfrozen(bool quitsBattle)
    {
        Hit(AttackBuff.冰冻);
        Assert.False(Hero.CtlPlayer);
        if (quitsBattle) stage.Dispatch(new UGameEvent(EventTags.ClickExitGame));
        else Hero.EndLastingEffects();

        Assert.Empty(Hero.curDebuff);
        Assert.Equal((Hero.gravity, 1, true), (Hero.curGravity, Hero.animator.speed, Hero.CtlPlayer));
    }

    [Fact]
    public void A_frozen_hero_ends_his_attack_and_stays_still_even_if_a_scene_gives_back_control()
    {
        Hero.SetAttack();
        stage.Run(3);
        Hit(AttackBuff.冰冻);
        Hero.CtlPlayer = true;
        stage.Run(3);
        Assert.Equal((0, false), (Hero.animator.speed, Hero.CtlPlayer));
        Assert.DoesNotContain(Hero.attacks, static attack => attack.Object.ActiveSelf);
    }

    [Fact]
    public void A_hero_who_thaws_during_a_scene_does_not_obey_before_its_end()
    {
        Hero.CtlPlayer = false;
        Hit(AttackBuff.冰冻);
        Hero.RemoveBuff(AttackBuff.冰冻);
        Assert.False(Hero.CtlPlayer);
    }

    private void Hit(AttackBuff debuff, int level = 1) => Hero.SetDebuff(new AttackParam { attackbuff = debuff, buffLevel = level, attackVal = 100 });
}
