namespace Game.Battle;

/// <summary>Base of the states in which a hit has thrown the monster. Walls and the edges of the screen may throw it back.</summary>
public abstract class ThrownBehaviour : EnemyBehaviour
{
    private const float EdgePixels = 4;

    /// <summary>Throws the monster back across the screen at full speed, if the hit asked for it and something stops the monster.</summary>
    protected bool TryRebound()
    {
        if (!target.isBoundced || CameraManager.Instance?.mainCamera is not { } camera) return false;
        var screenX = camera.WorldToScreen(target.nextPosition).X;
        // A monster that is already flying back is still beside whatever threw it back.
        var isForward = target.curSpeedZ > 0;
        var isAtWall = target.isCollideWall && target.IsWallAhead == isForward;
        var isOnScreen = isForward ? screenX <= Display.Width - EdgePixels : screenX >= EdgePixels;
        if (!isAtWall && isOnScreen) return false;
        target.BoundRebound();
        target.curDrag = 0;
        return true;
    }
}
