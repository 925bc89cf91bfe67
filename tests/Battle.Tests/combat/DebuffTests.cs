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
    public void A_frozen_hero_who_is_switched_out_returns_unfrozen()
    {
        Hit(AttackBuff.冰冻);
        Assert.False(Hero.CtlPlayer);
        Hero.EndLastingEffects();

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

    private void Hit(AttackBuff kind, int level = 1) => Hero.SetDebuff(new AttackParam { attackbuff = kind, buffLevel = level, attackVal = 100 });
}
