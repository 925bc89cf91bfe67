namespace Game.Battle;

/// <summary>While it is shown, the hero whose finisher it belongs to stands there as after a victory.</summary>
public sealed class Triumph : Component
{
    private Player? hero;

    protected override void OnEnabled()
    {
        hero = GetInParents<Player>(true);
        hero?.animator.SetInt("TriumphI", 1);
    }

    protected override void OnDisabled() => hero.OrNull()?.animator.SetInt("TriumphI", 0);
}
