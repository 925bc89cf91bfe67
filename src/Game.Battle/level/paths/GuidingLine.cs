namespace Game.Battle;

/// <summary>Leads a marker along the way that the player shall go.</summary>
public sealed class GuidingLine : PathBase
{
    public void SetGuide(Transform target) => SetPathMove(target, true);
}
