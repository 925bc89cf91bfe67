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
        var stays = flyEnemys[centerIndex].Transform.LocalPosition;
        var side = 2 * managerData.formationMaxR * Sine60;
        var (h, c) = (side * Sine60, side * 0.5f);
        var (first, second) = deadIndex switch
        {
            0 => (new Vector3(-c, 0, h), new Vector3(c, 0, h)),
            1 => (new Vector3(-h, 0, c), new Vector3(-h, 0, -c)),
            2 => (new Vector3(-c, 0, -h), new Vector3(c, 0, -h)),
            _ => (new Vector3(h, 0, c), new Vector3(h, 0, -c)),
        };
        localPos.Clear();
        for (var i = 0; i < 3; i++) localPos.Add(i == centerIndex ? stays : stays + (localPos.Contains(stays + first) ? second : first));
    }

    public void ChangeFormation()
    {
        GetThreePos();
        for (var i = 0; i < flyEnemys.Count; i++)
        {
            if (i != centerIndex) flyEnemys[i].ChangeFormation(rotateTF.TransformPoint(localPos[i]), 2 * managerData.formationMoveSpeed);
        }
    }

    public bool GetIsChangeOk() => flyEnemys.TrueForAll(static member => member.curMoveType != FlyEnemy.FormationMoveType.ChangeFormation);

    private void BeginChange()
    {
        isChangeFormation = false;
        awayDoorPos = GetMyTFPosition();
        if (Hero is not { } hero || awayDoorPos.Z == hero.Transform.Position.Z) Change();
        else SetStateType(StateType.AwayDoor);
    }

    private void BeginAwayDoor()
    {
        var way = awayDoorPos.Z - Transform.Position.Z;
        awayDoorSpeed = way > 0 ? managerData.moveSpeed : -managerData.moveSpeed;
        endAwayDoorTm = Time.Now + MathF.Abs(way) / managerData.moveSpeed;
    }

    private void LeaveDoor()
    {
        Turn();
        Transform.Position += new Vector3(0, 0, awayDoorSpeed * Time.Step);
        if (Time.Now >= endAwayDoorTm) Change();
    }

    private void Change()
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
