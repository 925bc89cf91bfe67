namespace Game;

/// <summary>The hero begins to gather strength.</summary>
public sealed class StartCharge : Component
{
    protected override void OnEnabled()
    {
        if (GetInParents<Player>(true) is { } hero) (hero.isCharge, hero.chargeLevel) = (true, 0);
    }
}
