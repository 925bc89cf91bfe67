using System.Numerics;

namespace Game.Battle;

/// <summary>Hovers on its own side of the hero, rising and sinking, and attacks from the air.</summary>
public sealed class FlyFlyEnemy : EnemyBehaviour
{
    private const float SkyHeight = 20;
    private const float SkyRayLength = 30;
    private const float EdgeDistance = 2;
    private const float ArrivalDistance = 0.2f;
    private const float MinHeroMove = 1;

    public float maxDistanceZ = 6;
    public float minDistanceZ = 3;
    /// <summary>Seconds between two decisions to rise or sink.</summary>
    public float thinkCd = 1;
    public float ySpeed = 2;
    /// <summary>Height above the ground.</summary>
    public float maxY = 4.5f;
    public float minY = 0.3f;

    private float distanceZ;
    private bool isReachTarget;
    private float speedY;
    private float curThinkCd;
    private Vector3 lastPlayerPos;
    private Vector3 targetPoint;
    private GroundBoard? targetBoard;
    private float groundY;

    protected override Enemy.StateType OwnState => Enemy.StateType.Fly;

    private Vector3 Position => target.Transform.Position;

    protected override void Enter(in StateInfo state)
    {
        distanceZ = Dice.Float(minDistanceZ, maxDistanceZ);
        speedY = 1;
        target.IsGravity = false;
        target.IsBorned = true;
        groundY = RoleBase.GetPoint(Position).Y;
        FindTarget(isOppositeSide: false);
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (AreAttacksPaused || Hero is not { } hero) return;
        if (!isReachTarget)
        {
            ApproachTarget();
            return;
        }
        ThinkToMoveY();
        CheckSpeedY();
        target.DomoveY(speedY);
        if (MathF.Abs(hero.Transform.Position.Z - lastPlayerPos.Z) >= MinHeroMove) FindTarget(isOppositeSide: false);
        if (CheckObstacle(hero)) FindTarget(isOppositeSide: true);
        target.SetSkill();
    }

    /// <summary>Chooses where to hover: on the monster's side of the hero, or on the other side if something stands between them.</summary>
    private void FindTarget(bool isOppositeSide)
    {
        isReachTarget = false;
        if (Hero is not { } hero) return;
        lastPlayerPos = hero.Transform.Position;
        var isBehindHero = Position.Z <= lastPlayerPos.Z;
        var hoversBehindHero = isOppositeSide ? !isBehindHero : isBehindHero;
        targetPoint = lastPlayerPos;
        targetPoint.Z = CorrectPointZ(lastPlayerPos.Z + (hoversBehindHero ? -distanceZ : distanceZ));
        var rayStart = new Vector3(Position.X, SkyHeight, targetPoint.Z);
        if (Contacts.Ray(rayStart, -Vector3.UnitY, out var hit, SkyRayLength, ConstData.GroundLayerMask) && hit.Object != targetBoard?.Object)
        {
            targetBoard = hit.Object.Get<GroundBoard>();
        }
    }

    /// <summary>Moves a point too close to an end of the stage to the other side of the hero.</summary>
    private float CorrectPointZ(float pointZ)
    {
        if (StageBounds.Current is not { } stage) return pointZ;
        var distanceToLow = pointZ - stage.Low.Z;
        var distanceToHigh = stage.High.Z - pointZ;
        if (MathF.Abs(distanceToLow) <= MathF.Abs(distanceToHigh)) return distanceToLow <= 1 ? pointZ + 2 * distanceZ : pointZ;
        return distanceToHigh <= 1 ? pointZ - 2 * distanceZ : pointZ;
    }

    private void ApproachTarget()
    {
        target.FindNextBoard(targetBoard);
        if (IsAtBoardEdge())
        {
            speedY = ySpeed;
            target.DomoveY(ySpeed);
            return;
        }
        target.SetRotationToTarget();
        SetMoveSpeed();
        target.DoMove(target.moveSpeed);
        if (MathF.Abs(targetPoint.Z - Position.Z) > ArrivalDistance) return;
        target.LookTarget();
        isReachTarget = true;
    }

    /// <summary>Whether a higher board lies directly ahead, and the monster flies too low for it.</summary>
    private bool IsAtBoardEdge()
    {
        if (target.targetBoard is not { } nextBoard || Position.Y - groundY >= minY) return false;
        var isAhead = nextBoard.index > (target.curGroundBoard?.index ?? 0);
        var distanceToBoard = isAhead ? nextBoard.pointLeft.Z - Position.Z : Position.Z - nextBoard.pointRight.Z;
        return distanceToBoard <= EdgeDistance;
    }

    private void SetMoveSpeed()
        => target.moveSpeed = Vector3.Dot(target.Transform.Forward, targetPoint - Position) > 0 ? target.walkSpeed : -target.walkSpeed;

    private void ThinkToMoveY()
    {
        curThinkCd -= Time.Step;
        if (curThinkCd > 0) return;
        curThinkCd = thinkCd;
        // Once 0 is drawn, the monster keeps its height until something else sets the speed.
        if (speedY == 0) return;
        speedY = Dice.Int(0, 3) switch
        {
            0 => 0,
            1 => ySpeed,
            _ => -ySpeed,
        };
    }

    private void CheckSpeedY()
    {
        if (Position.Y >= groundY + maxY) speedY = -ySpeed;
        else if (Position.Y <= groundY + minY) speedY = ySpeed;
    }

    /// <summary>Whether ground or a wall stands between the monster and the hero.</summary>
    private bool CheckObstacle(Player hero)
    {
        var toHero = hero.Transform.Position - Position;
        if (toHero == Vector3.Zero) return false;
        var hasHit = Contacts.Ray(Position + target.characterControllerCenter, Vector3.Normalize(toHero), out var hit);
        return hasHit && hit.Object.Layer == ConstData.GroundLayer && hit.Distance < toHero.Length();
    }
}
