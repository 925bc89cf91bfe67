namespace Game.Battle;

/// <summary>Scrolls the texture of a piece of scenery while the hero moves.</summary>
public sealed class BgMoveWithPlayer : Component
{
    public enum moveWithType
    {
        withPlayer = 0, withCamera = 1,
    }

    public moveWithType moveType;
    public float BgMoveZ;
    public float BgMoveY;

    private ChangeMaterialOffest? scroller;
    private (float Z, float Y) lastSpeed;

    protected override void Update()
    {
        if (GameControl.Instance?.curPlayer is not { } hero || CameraManager.Instance is not { } camera) return;
        var movement = moveType == moveWithType.withPlayer ? hero.getMoveV3() : camera.curMoveV3;
        var z = hero.getMoveV3().Z == 0 ? 0 : BgMoveZ * MathF.Sign(movement.Z);
        var y = BgMoveY * MathF.Sign(movement.Y);
        if ((z, y) == lastSpeed) return;
        lastSpeed = (z, y);
        scroller ??= Get<ChangeMaterialOffest>();
        scroller?.setMove(z, y);
    }
}
