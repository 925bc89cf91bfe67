using System.Numerics;

namespace Game.Battle;

/// <summary>
/// A ring of four flying monsters above the hero. It rotates and follows him, closes in, comes down, attacks with the
/// members above his lane, and climbs back. Three remaining members form a triangle; with two, the ring breaks up.
/// </summary>
public sealed partial class FlyEnemyManager : Component
{
    private const int MemberCount = 4;
    /// <summary>Seconds to wait for the remaining members. After that the others fight without a ring.</summary>
    private const float FormationTimeout = 15;
    private const float ArrivalDistance = 0.02f;

    public enum StateType
    {
        None = 0, AroundRotate = 1, MoveToCenter = 2, MoveAway = 3, MoveDown = 4, MoveUp = 5, AttackPre = 6, Attack = 7, CheckInPlace = 8,
        ChangeFormation = 9, WaitBorn = 10, AwayDoor = 11,
    }

    public static FlyEnemyManager? mInstance => instance.OrNull();
    private static FlyEnemyManager? instance;

    public readonly List<FlyEnemy> flyEnemys = [];

    private ManagerData managerData = new();
    private Transform rotateTF = null!;
    private bool isInit;
    private float curRSpeed;
    private float moveToAttackTm;
    private float attackTm;
    private bool isAttackOnce;
    private float targetY;
    private float checkInPlaceCD;
    private float waitEndTime;

    public StateType curStateType { get; private set; } = StateType.WaitBorn;

    private static Player? Hero => GameControl.Instance?.curPlayer;
    private static float GroundYBelowHero => Hero is { } hero ? RoleBase.GetPoint(hero.Transform.Position).Y : 0;

    protected override void OnCreated()
    {
        instance = this;
        rotateTF = new SceneObject("Rotate", Transform).Transform;
    }

    public void SetInit(ManagerData data)
    {
        if (isInit) return;
        isInit = true;
        managerData = data;
        curRSpeed = data.rSpeedAround;
        Transform.Position = GetMyTFPosition();
    }

    /// <summary>Returns false if the ring is full.</summary>
    public bool Register(FlyEnemy flyEnemy)
    {
        waitEndTime = Time.Now + FormationTimeout;
        if (flyEnemys.Contains(flyEnemy)) return true;
        if (flyEnemys.Count >= MemberCount || curStateType != StateType.WaitBorn) return false;
        flyEnemys.Add(flyEnemy);
        return true;
    }

    public void UnRegister(FlyEnemy flyEnemy)
    {
        var index = flyEnemys.IndexOf(flyEnemy);
        if (index < 0) return;
        var wasForming = curStateType is StateType.WaitBorn or StateType.CheckInPlace;
        if (flyEnemys.Count == MemberCount && !wasForming)
        {
            deadIndex = index;
            isChangeFormation = true;
        }
        flyEnemys.RemoveAt(index);
        if (wasForming) CancelFormation();
        else if (flyEnemys.Count <= 2) EndFormation();
    }

    public void SetStateType(StateType stateType)
    {
        curStateType = stateType;
        switch (stateType)
        {
            case StateType.AroundRotate: attackTm = Time.Now + managerData.attackCD; break;
            case StateType.MoveDown: targetY = GroundYBelowHero + managerData.formationMinH; break;
            case StateType.MoveUp: targetY = GroundYBelowHero + managerData.formationMaxH; break;
            case StateType.AttackPre: SetCheckAttack(true); break;
            case StateType.Attack: isAttackOnce = false; break;
            case StateType.AwayDoor: BeginAwayDoor(); break;
        }
    }

    /// <summary>Returns the position of the ring: above the hero, but away from the ends of the stage.</summary>
    public Vector3 GetMyTFPosition()
    {
        if (Hero is not { } hero) return Transform.Position;
        var position = hero.Transform.Position + new Vector3(0, managerData.formationMaxH, 0);
        if (StageBounds.Current is not { } stage) return position;
        var distanceToLow = Vector3.Distance(position, stage.Low);
        var distanceToHigh = Vector3.Distance(position, stage.High);
        var radius = managerData.formationMaxR;
        if (distanceToLow < distanceToHigh)
        {
            if (distanceToLow <= radius + 1) position.Z = stage.Low.Z + radius + 3;
        }
        else if (distanceToHigh <= radius + 1)
        {
            position.Z = stage.High.Z - radius - 3;
        }
        return position;
    }

    /// <summary>Attaches a member to the ring, which moves it from then on.</summary>
    public void SetFormationPos(FlyEnemy flyEnemy)
    {
        flyEnemy.Transform.SetParent(rotateTF);
        flyEnemy.Transform.LocalPosition = flyEnemy.Transform.LocalPosition with { Y = 0 };
    }

    /// <summary>Sends each member to its position in the ring.</summary>
    public void FormationPre(float radius)
    {
        localPos.Clear();
        localPos.AddRange([new(0, 0, radius), new(-radius, 0, 0), new(0, 0, -radius), new(radius, 0, 0)]);
        for (var i = 0; i < flyEnemys.Count; i++) flyEnemys[i].FormationPre(rotateTF.TransformPoint(localPos[i]));
    }

    public bool CheckInPlace() => flyEnemys.TrueForAll(static member => member.curStateType == Enemy.StateType.Formation);

    /// <summary>Moves the members towards the center of the ring; with a negative speed, away from it.</summary>
    public void SetEnemyMove(bool isMove, float speed)
    {
        foreach (var member in flyEnemys) member.SetFormationMove(isMove, speed);
    }

    /// <summary>Lets the members wait until one of them is above the hero's lane. That one then calls this to begin the attack.</summary>
    public void SetCheckAttack(bool isCheck)
    {
        foreach (var member in flyEnemys) member.SetAttackPre(isCheck);
        if (!isCheck) SetStateType(StateType.Attack);
    }

    /// <summary>Ends the attack: the members move apart again.</summary>
    public void SetMoveAway()
    {
        if (curStateType == StateType.MoveAway) return;
        moveToAttackTm = managerData.formationMoveTm;
        SetEnemyMove(true, -managerData.formationMoveSpeed);
        SetStateType(StateType.MoveAway);
    }

    protected override void Update()
    {
        if (GameControl.Instance is { StopAttackPlayer: true }) return;
        switch (curStateType)
        {
            case StateType.WaitBorn: WaitBorn(); break;
            case StateType.CheckInPlace: WaitUntilInPlace(); break;
            case StateType.AroundRotate: CircleAroundHero(); break;
            case StateType.MoveToCenter:
                RotateRing();
                moveToAttackTm -= Time.Step;
                if (moveToAttackTm >= 0) break;
                StopMembers();
                SetStateType(StateType.MoveDown);
                break;
            case StateType.MoveDown:
                RotateRing();
                if (MoveToTargetHeight()) SetStateType(StateType.AttackPre);
                break;
            case StateType.AttackPre:
                var isStillFast = MathF.Abs(curRSpeed - managerData.rSpeedMin) >= 2;
                curRSpeed = isStillFast ? float.Lerp(curRSpeed, managerData.rSpeedMin, Time.Step * managerData.speedReduce) : managerData.rSpeedMin;
                RotateRing();
                break;
            case StateType.Attack: AttackHero(); break;
            case StateType.MoveAway:
                moveToAttackTm -= Time.Step;
                if (moveToAttackTm >= 0) break;
                StopMembers();
                curRSpeed = managerData.rSpeedAround;
                SetStateType(StateType.MoveUp);
                break;
            case StateType.MoveUp:
                RotateRing();
                if (MoveToTargetHeight()) SetStateType(StateType.AroundRotate);
                break;
            case StateType.AwayDoor: MoveAwayFromDoor(); break;
            case StateType.ChangeFormation: WaitForTriangle(); break;
        }
    }

    private void CancelFormation()
    {
        foreach (var member in flyEnemys.ToArray()) member.FightAlone();
        DestroyRing();
    }

    private void EndFormation()
    {
        foreach (var member in flyEnemys.ToArray()) member.OverFormation();
        DestroyRing();
    }

    private void DestroyRing()
    {
        flyEnemys.Clear();
        curStateType = StateType.None;
        Object.Destroy();
    }
}
