using System.Numerics;

namespace Game.Battle;

/// <summary>Boxes that a hero pushes or climbs.</summary>
public sealed partial class Player
{
    public SokobanBox? SokobanBox { get; private set; }
    /// <summary>Whether there is a box to push in front of the hero.</summary>
    public bool isToSokoban { get; private set; }
    /// <summary>Whether nothing stands in front of the hero's hands.</summary>
    public bool isNoSokoban { get; private set; }

    private float distanceBetweenBoxAndPlayer;
    private SceneObject? objectInReach;

    /// <summary>Looks for a box in front of the hero.</summary>
    public void SetSokoban()
    {
        if (!Contacts.Ray(HandPoint.Position, Transform.Forward, out var hit, characterControllerRadius + 0.1f, ConstData.GroundLayerMask))
        {
            isNoSokoban = true;
            objectInReach = null;
            return;
        }
        objectInReach = hit.Object;
        if (stateType != PlayerStateType.Move || hit.Object.Get<SokobanBox>() == null) return;
        isToSokoban = true;
        isNoSokoban = false;
    }

    /// <summary>Takes hold of the box that was found, or climbs it.</summary>
    public void SetToSokoban()
    {
        if (stateType != PlayerStateType.Move || !isToSokoban || SokobanBox != null || objectInReach is not { Tag: SokobanBox.BoxTag }) return;
        SokobanBox = objectInReach.Get<SokobanBox>();
        if (SokobanBox is not { } box) return;
        distanceBetweenBoxAndPlayer = box.Transform.Position.Z - Transform.Position.Z;
        SetAnimation(box.isNeedClimb ? PlayerStateType.ClimbWall : PlayerStateType.SokobanReady);
    }

    public void SetRemoveSokobanBox()
    {
        isToSokoban = false;
        SokobanBox = null;
    }

    /// <summary>Whether a pushed box moves on. It stops when it is half over an edge, or it would hang in the air.</summary>
    private bool CanMoveBox(bool isRight)
    {
        const float aheadDistance = 0.1f, belowDistance = 0.2f;
        if (SokobanBox is not { isNeedClimb: false } box) return true;
        var rayStart = box.Transform.Position + new Vector3(0, 0, isRight ? aheadDistance : -aheadDistance);
        return Contacts.Ray(rayStart, -Vector3.UnitY, out _, box.GetHighPointPos() - rayStart.Y + belowDistance, ConstData.GroundLayerMask);
    }

    private void MoveBoxWithHero()
    {
        if (SokobanBox is not { isNeedClimb: false } box || stateType is not (PlayerStateType.SokobanReady or PlayerStateType.SokobanMove)) return;
        var position = Transform.Position;
        box.Transform.Position = new Vector3(position.X, box.Transform.Position.Y, position.Z + distanceBetweenBoxAndPlayer);
    }
}
