namespace Game.Battle;

/// <summary>Puts the hero into his victory pose during his finisher.</summary>
public sealed class VictoryPose : Component
{
    private Player? hero;

    protected override void OnEnabled()
    {
        hero = GetInParents<Player>(true);
        hero?.animator.SetInt("TriumphI", 1);
    }

    protected override void OnDisabled() => hero.OrNull()?.animator.SetInt("TriumphI", 0);
}
