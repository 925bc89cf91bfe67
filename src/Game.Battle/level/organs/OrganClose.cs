namespace Game.Battle;

/// <summary>Hides the mechanism once a hero has passed it.</summary>
public sealed class OrganClose : HeroZone
{
    protected override void OnHeroEntered(Player hero) => GetInParents<Organ>(true)?.Object.Hide();
}
