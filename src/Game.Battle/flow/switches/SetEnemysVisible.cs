namespace Game.Battle;

/// <summary>Hides all monsters but the bosses for a while.</summary>
public sealed class SetEnemysVisible : Component
{
    public float delay;

    protected override void OnEnabled()
    {
        if (GameControl.Instance is not { } battle) return;
        battle.SetEnemysVisible(false);
        if (battle.curPlayer is { } hero) Tool.RunDelayed(hero, () => battle.SetEnemysVisible(true), delay, isIgnoreTimeScale: false);
    }

    protected override void OnDisabled() => GameControl.Instance?.SetEnemysVisible(true);
}
