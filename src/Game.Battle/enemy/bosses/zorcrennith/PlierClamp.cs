namespace Game.Battle;

/// <summary>One edge of the shears: whoever it touches is between them.</summary>
public sealed class PlierClamp : GrabTrigger<Zorcrennith>
{
    /// <summary>The other edge, which has nothing to do then.</summary>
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
