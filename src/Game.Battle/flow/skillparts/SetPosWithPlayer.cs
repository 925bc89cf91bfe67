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
        fighter.Transform.Position = place with { Z = StageEnds.Now?.Inside(place.Z, checkDoorOffset) ?? place.Z };
    }
}
