namespace Game.Battle;

/// <summary>Starts charging the hero's skill.</summary>
public sealed class StartCharge : Component
{
    protected override void OnEnabled() => GetInParents<Player>(true)?.BeginCharge();
}
