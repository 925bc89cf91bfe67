using System.Numerics;

namespace Game.Battle;

/// <summary>How a ring that has lost one of its four members forms a triangle.</summary>
public sealed partial class FlyEnemyManager
{
    /// <summary>Height of an equilateral triangle as a share of its side.</summary>
    private const float Sine60 = 0.8660254f;

    private readonly List<Vector3> localPos = [];
    private bool isChangeFormation;
    private int deadIndex = -1;
    private int centerIndex = -1;
    private Vector3 awayDoorPos;
    private float endAwayDoorTm;
    private float awayDoorSpeed;
    private float checkChangeOkTm;

    /// <summary>The member opposite the lost one stays. The other two move to the remaining corners of an equilateral triangle.</summary>
    public void GetThreePos()
    {
        centerIndex = deadIndex switch { 1 => 2, 2 => 0, _ => 1 };
        var corner = flyEnemys[centerIndex].Transform.LocalPosition;
        var sideLength = 2 * managerData.formationMaxR * Sine60;
        var height = sideLength * Sine60;
        var halfSide = sideLength * 0.5f;
        var (firstOffset, secondOffset) = deadIndex switch
        {
            0 => (new Vector3(-halfSide, 0, height), new Vector3(halfSide, 0, height)),
            1 => (new Vector3(-height, 0, halfSide), new Vector3(-height, 0, -halfSide)),
            2 => (new Vector3(-halfSide, 0, -height), new Vector3(halfSide, 0, -height)),
            _ => (new Vector3(height, 0, halfSide), new Vector3(height, 0, -halfSide)),
        };
        localPos.Clear();
        var nextOffset = firstOffset;
        for (var i = 0; i < 3; i++)
        {
            if (i == centerIndex)
            {
                localPos.Add(corner);
                continue;
            }
            localPos.Add(corner + nextOffset);
            nextOffset = secondOffset;
        }
    }

    public void ChangeFormation()
    {
        GetThreePos();
        for (var i = 0; i < flyEnemys.Count; i++)
        {
            if (i != centerIndex) flyEnemys[i].ChangeFormation(rotateTF.TransformPoint(localPos[i]), 2 * managerData.formationMoveSpeed);
        }
    }

    /// <summary>Whether all members have reached their corners.</summary>
    public bool GetIsChangeOk() => flyEnemys.TrueForAll(static member => member.curMoveType != FlyEnemy.FormationMoveType.ChangeFormation);

    private void BeginFormationChange()
    {
        isChangeFormation = false;
        awayDoorPos = GetMyTFPosition();
        if (Hero is not { } hero || awayDoorPos.Z == hero.Transform.Position.Z) FormTriangle();
        else SetStateType(StateType.AwayDoor);
    }

    private void BeginAwayDoor()
    {
        var offsetZ = awayDoorPos.Z - Transform.Position.Z;
        awayDoorSpeed = offsetZ > 0 ? managerData.moveSpeed : -managerData.moveSpeed;
        endAwayDoorTm = Time.Now + MathF.Abs(offsetZ) / managerData.moveSpeed;
    }

    private void MoveAwayFromDoor()
    {
        RotateRing();
        Transform.Position += new Vector3(0, 0, awayDoorSpeed * Time.Step);
        if (Time.Now >= endAwayDoorTm) FormTriangle();
    }

    private void FormTriangle()
    {
        ChangeFormation();
        checkChangeOkTm = Time.Now + 1;
        SetStateType(StateType.ChangeFormation);
    }

    private void WaitForTriangle()
    {
        if (Time.Now <= checkChangeOkTm) return;
        checkChangeOkTm = Time.Now + 1;
        if (GetIsChangeOk()) SetStateType(StateType.AroundRotate);
    }
}
