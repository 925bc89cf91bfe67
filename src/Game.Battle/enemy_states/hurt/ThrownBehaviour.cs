namespace Game.Battle;

/// <summary>Thrown by a blow: walls and the edges of the picture may throw it back.</summary>
public abstract class ThrownBehaviour : EnemyBehaviour
{
    private const float EdgePixels = 4;

    /// <summary>Sends it back across the picture, unslowed, if the blow asked for it and something stops it.</summary>
    protected bool Rebound()
    {
        if (!target.isBoundced || CameraManager.Instance?.mainCamera is not { } camera) return false;
        var x = camera.WorldToScreen(target.nextPosition).X;
        // Whoever flies back already is still beside what threw him back.
        var isForward = target.curSpeedZ > 0;
        var isAtWall = target.isCollideWall && target.IsWallAhead == isForward;
        if (!isAtWall && (isForward ? x <= Display.Width - EdgePixels : x >= EdgePixels)) return false;
        target.BoundRebound();
        target.curDrag = 0;
        return true;
    }
}
