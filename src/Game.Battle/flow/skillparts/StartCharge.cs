namespace Game.Battle;

/// <summary>The hero begins to gather strength.</summary>
public sealed class StartCharge : Component
{
    protected override void OnEnabled() => GetInParents<Player>(true)?.BeginCharge();
}
