using System.Numerics;

namespace Game.Battle;

/// <summary>Puts the fighter beside the user's hero, inside the picture.</summary>
public sealed class SetPosWithPlayer : Component
{
    public Vector3 addPos;
    public float checkDoorOffset = 2;

    protected override void OnEnabled()
    {
        if (GetInParents<RoleBase>(true) is not { } fighter || GameControl.Instance?.curPlayer is not { } hero) return;
        var place = hero.Transform.TransformPoint(addPos);
        if (CameraManager.Instance is { LimitminZ: { } low, LimitmaxZ: { } high })
        {
            var (min, max) = (low.Position.Z, high.Position.Z);
            place.Z = max - place.Z > place.Z - min ? MathF.Max(place.Z, min + checkDoorOffset) : MathF.Min(place.Z, max - checkDoorOffset);
        }
        fighter.Transform.Position = place;
    }
}
