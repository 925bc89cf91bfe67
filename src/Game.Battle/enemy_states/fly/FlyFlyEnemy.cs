using System.Numerics;

namespace Game.Battle;

/// <summary>Hovers on its own side of the hero, rising and sinking, and attacks from the air.</summary>
public sealed class FlyFlyEnemy : EnemyBehaviour
{
    private const float SkyHeight = 20;
    private const float SkyRay = 30;
    private const float EdgeReach = 2;
    private const float AtPoint = 0.2f;
    private const float Moved = 1;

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

    protected override Enemy.StateType Own => Enemy.StateType.Fly;

    private Vector3 Place => target.Transform.Position;

    protected override void Enter(in StateInfo state)
    {
        distanceZ = Dice.Float(minDistanceZ, maxDistanceZ);
        speedY = 1;
        target.IsGravity = false;
        target.IsBorned = true;
        groundY = RoleBase.GetPoint(Place).Y;
        FindTarget(false);
    }

    protected override void Run(in StateInfo state)
    {
        if (IsHeldBack || Hero is not { } hero) return;
        if (!isReachTarget)
        {
            Approach();
            return;
        }
        ThinkToMoveY();
        CheckSpeedY();
        target.DomoveY(speedY);
        if (MathF.Abs(hero.Transform.Position.Z - lastPlayerPos.Z) >= Moved) FindTarget(false);
        if (CheckObstacle(hero)) FindTarget(true);
        target.SetSkill();
    }

    /// <summary>Chooses where to hover: on the monster's side of the hero, or on the other side if something stands between them.</summary>
    private void FindTarget(bool isSymmetry)
    {
        isReachTarget = false;
        if (Hero is not { } hero) return;
        lastPlayerPos = targetPoint = hero.Transform.Position;
        var isBehind = hero.Transform.Position.Z >= Place.Z != isSymmetry;
        targetPoint.Z = CorrectPointZ(targetPoint.Z + (isBehind ? -distanceZ : distanceZ));
        var sky = new Vector3(Place.X, SkyHeight, targetPoint.Z);
        if (Contacts.Ray(sky, -Vector3.UnitY, out var hit, SkyRay, ConstData.GroundLayerMask) && hit.Object != targetBoard?.Object)
        {
            targetBoard = hit.Object.Get<GroundBoard>();
        }
    }

    /// <summary>Keeps the place away from the ends of the stage.</summary>
    private float CorrectPointZ(float pointZ)
    {
        if (StageBounds.Now is not { } stage) return pointZ;
        var (fromLow, fromHigh) = (pointZ - stage.Low.Z, stage.High.Z - pointZ);
        if (MathF.Abs(fromLow) <= MathF.Abs(fromHigh)) return fromLow <= 1 ? pointZ + 2 * distanceZ : pointZ;
        return fromHigh <= 1 ? pointZ - 2 * distanceZ : pointZ;
    }

    private void Approach()
    {
        target.FindNextBoard(targetBoard);
        if (IsBeforeEdge())
        {
            speedY = ySpeed;
            target.DomoveY(ySpeed);
            return;
        }
        target.SetRotationToTarget();
        SetMoveSpeed();
        target.DoMove(target.moveSpeed);
        if (MathF.Abs(targetPoint.Z - Place.Z) > AtPoint) return;
        target.LookTarget();
        isReachTarget = true;
    }

    /// <summary>Whether a higher board lies directly ahead, and the monster flies too low for it.</summary>
    private bool IsBeforeEdge()
    {
        if (target.targetBoard is not { } next || Place.Y - groundY >= minY) return false;
        var isAhead = next.index > (target.curGroundBoard?.index ?? 0);
        return (isAhead ? next.pointLeft.Z - Place.Z : Place.Z - next.pointRight.Z) <= EdgeReach;
    }

    private void SetMoveSpeed()
        => target.moveSpeed = Vector3.Dot(target.Transform.Forward, targetPoint - Place) > 0 ? target.walkSpeed : -target.walkSpeed;

    private void ThinkToMoveY()
    {
        curThinkCd -= Time.Step;
        if (curThinkCd > 0) return;
        curThinkCd = thinkCd;
        if (speedY != 0) speedY = Dice.Int(0, 3) switch { 0 => 0, 1 => ySpeed, _ => -ySpeed };
    }

    private void CheckSpeedY()
    {
        if (Place.Y >= groundY + maxY) speedY = -ySpeed;
        else if (Place.Y <= groundY + minY) speedY = ySpeed;
    }

    private bool CheckObstacle(Player hero)
    {
        var to = hero.Transform.Position - Place;
        return to != Vector3.Zero && Contacts.Ray(Place + target.characterControllerCenter, Vector3.Normalize(to), out var hit)
            && hit.Object.Layer == ConstData.GroundLayer && hit.Distance < to.Length();
    }
}
