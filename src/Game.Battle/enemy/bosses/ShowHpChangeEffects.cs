namespace Game.Battle;

/// <summary>Shows the effects of a boss's second phase, which then stay on it.</summary>
public sealed class ShowHpChangeEffects : Component
{
    protected override void OnEnabled() => GetInParents<Boss>(true)?.ShowEffectHpChange();
}
