namespace Game.Battle;

/// <summary>The moment of a boss's change from which on its signs stay on him.</summary>
public sealed class ShowHpChangeEffects : Component
{
    protected override void OnEnabled() => GetInParents<Boss>(true)?.ShowEffectHpChange();
}
