namespace Game.Battle;

/// <summary>One blade of the crab boss's shears. A hero whom it touches is caught between them.</summary>
public sealed class PlierClamp : GrabTrigger<Zorcrennith>
{
    /// <summary>The other blade, which is hidden after a catch.</summary>
    public PlierClamp? otherPlierClamp;

    protected override bool HasCaught(Zorcrennith boss) => boss.IsClamp;

    protected override void Catch(Zorcrennith boss, Player hero)
    {
        SlowMotion.BeginStruggle(this);
        hero.SetPlierClamp(boss, Transform);
        boss.IsClamp = true;
        otherPlierClamp?.Object.Hide();
    }
}
