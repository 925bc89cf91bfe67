namespace Game.Battle;

/// <summary>Part of an attack: turns a monster to whom it fights, whichever way it looked before.</summary>
public sealed class FaceTarget : Component
{
    protected override void OnEnabled() => GetInParents<Enemy>(true)?.LookTarget();
}
