using System.Numerics;

namespace Game.Battle;

/// <summary>Scenery that stays behind when the camera climbs.</summary>
public sealed class BgMoveWithCamera : Component
{
    /// <summary>1 holds its height.</summary>
    public float bgMoveY = 1;

    protected override void Update()
    {
        if (CameraManager.Instance is { } camera) Transform.LocalPosition -= new Vector3(0, camera.curMoveV3.Y * bgMoveY, 0);
    }
}
