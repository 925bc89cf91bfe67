namespace Game.Battle;

/// <summary>The tail of the serpent boss. It wraps up any hero it sweeps over, whatever his size.</summary>
public sealed class Wind : GrabTrigger<ZorSylth>
{
    protected override bool HasCaught(ZorSylth boss) => boss.IsWind;

    protected override bool CanCatch(Player hero) => hero.GetCanBeInterrupt();

    protected override void Catch(ZorSylth boss, Player hero)
    {
        SlowMotion.BeginStruggle(this);
        hero.SetTailWind(boss);
        boss.IsWind = true;
    }
}
