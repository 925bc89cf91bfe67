namespace Game.Battle;

/// <summary>Moves a marker along the path that the player should take.</summary>
public sealed class GuidingLine : PathBase
{
    public void SetGuide(Transform target) => SetPathMove(target, notAlong: true);
}
