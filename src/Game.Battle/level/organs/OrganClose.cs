namespace Game.Battle;

/// <summary>Whoever comes here has passed the mechanism: all of it goes.</summary>
public sealed class OrganClose : HeroZone
{
    protected override void Entered(Player hero) => GetInParents<Organ>(true)?.Object.Hide();
}
