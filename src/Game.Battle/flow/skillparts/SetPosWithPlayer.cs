using System.Numerics;

namespace Game.Battle;

/// <summary>Moves the fighter to a position near the player's hero, within the stage.</summary>
public sealed class SetPosWithPlayer : Component
{
    public Vector3 addPos;
    public float checkDoorOffset = 2;

    protected override void OnEnabled()
    {
        if (GetInParents<RoleBase>(true) is not { } fighter || GameControl.Instance?.curPlayer is not { } hero) return;
        var position = hero.Transform.TransformPoint(addPos);
        fighter.Transform.Position = position with { Z = StageBounds.Current?.ClampInside(position.Z, checkDoorOffset) ?? position.Z };
    }
}
