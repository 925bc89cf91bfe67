using System.Numerics;

namespace Game.Battle;

/// <summary>Scenery that lags behind when the camera moves up or down.</summary>
public sealed class BgMoveWithCamera : Component
{
    /// <summary>Share of the camera's vertical movement that is subtracted; 1 keeps the scenery at its height.</summary>
    public float bgMoveY = 1;

    protected override void Update()
    {
        if (CameraManager.Instance is { } camera) Transform.LocalPosition -= new Vector3(0, camera.curMoveV3.Y * bgMoveY, 0);
    }
}
