namespace Game.Battle;

/// <summary>A part of an attack that turns a monster to its target.</summary>
public sealed class FaceTarget : Component
{
    protected override void OnEnabled() => GetInParents<Enemy>(true)?.LookTarget();
}
