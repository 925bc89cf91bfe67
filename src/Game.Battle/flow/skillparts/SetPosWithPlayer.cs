using System.Numerics;

namespace Game.Battle;

/// <summary>Moves the fighter to a place near the player's hero, within the stage.</summary>
public sealed class SetPosWithPlayer : Component
{
    public Vector3 addPos;
    public float checkDoorOffset = 2;

    protected override void OnEnabled()
    {
        if (GetInParents<RoleBase>(true) is not { } fighter || GameControl.Instance?.curPlayer is not { } hero) return;
        var place = hero.Transform.TransformPoint(addPos);
        fighter.Transform.Position = place with { Z = StageBounds.Now?.Inside(place.Z, checkDoorOffset) ?? place.Z };
    }
}
