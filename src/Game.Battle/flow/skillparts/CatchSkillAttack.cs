namespace Game;

/// <summary>Draws the beaten monster to the hero who finishes it.</summary>
public sealed class CatchSkillAttack : Component
{
    public float disWithPlayer;

    protected override void OnEnabled()
    {
        if (GameControl.Instance is not { curPlayer: { } hero } battle) return;
        hero.IsGravity = true;
        battle.KOEnemy?.SetAdsorption(true, Reach.Beside(hero, battle.KOEnemy, disWithPlayer), true);
    }
}
