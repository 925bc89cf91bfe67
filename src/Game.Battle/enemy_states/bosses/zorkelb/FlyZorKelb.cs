using System.Numerics;

namespace Game.Battle;

/// <summary>
/// The boss in flight. It looks to the camera and moves sideways along the
/// lane, hovers between two heights, keeps its distance and attacks from above.
/// </summary>
public sealed class FlyZorKelb : PacingBehaviour
{
    private const float IgnoreWallSeconds = 1.5f;
    private const float MaxGroundHeight = 0.3f;
    private const float EdgeDistance = 2;

    public float ySpeed = 2;
    public float maxY = 4.5f;
    public float minY = 0.3f;
    /// <summary>How often the boss hovers in place when it is free to choose, in percent.</summary>
    public int stopRate = 20;
    public SoundClip? flyAC;

    private float speedY;
    /// <summary>Whether the boss has taken off from the ground, and climbs before it does anything else.</summary>
    private bool isAfterSkill;
    private float canPlayTm;

    protected override Enemy.StateType OwnState => Enemy.StateType.Fly;

    /// <summary>How often the boss moves in each of the two directions, in percent.</summary>
    private int moveRate => (100 - stopRate) / 2;
    private float Height => target.curGroundBoard is { } board ? target.Transform.Position.Y - board.pointLeft.Y : maxY;

    protected override void Enter(in StateInfo state)
    {
        isAfterSkill = Height <= MaxGroundHeight;
        target.IsGravity = false;
        if (!isAfterSkill) target.Rotate(Vector3.UnitX);
        canPlayTm = 0;
        ignoreTime = 0;
        speedY = ySpeed;
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (AreAttacksPaused) return;
        if (flyAC != null && Time.Now >= canPlayTm)
        {
            PlaySound(flyAC);
            canPlayTm = Time.Now + flyAC.Length;
        }
        if (isAfterSkill) Climb();
        else if (ignoreTime > 0 || target.isCollideWall) LeaveWall();
        else if (target.IsOnSameBoard(Hero?.curGroundBoard)) Fight();
        else FlyToHeroBoard();
    }

    private void Climb()
    {
        target.DomoveY(2 * ySpeed);
        if (Height < maxY) return;
        isAfterSkill = false;
        target.Rotate(Vector3.UnitX);
    }

    private void LeaveWall()
    {
        if (ignoreTime <= 0)
        {
            ignoreTime = IgnoreWallSeconds;
            target.moveMode = target.IsWallAhead ? Enemy.MoveMode.Left : Enemy.MoveMode.Right;
        }
        target.moveSpeed = GetSignedSpeed(target.walkSpeed);
        DoMove(target.moveSpeed);
        ignoreTime -= Time.Step;
        if (ignoreTime <= 0) target.isRetreat = false;
    }

    private void Fight()
    {
        SetSelectMove();
        SetMoveSpeed();
        if (target.moveMode != Enemy.MoveMode.Stop)
        {
            DoMove(target.moveSpeed);
            target.SetSkill();
            return;
        }
        if (Height >= maxY) speedY = -ySpeed;
        else if (Height <= minY) speedY = ySpeed;
        target.DomoveY(speedY);
    }

    private void FlyToHeroBoard()
    {
        target.FindNextBoard(Hero?.curGroundBoard);
        var position = target.Transform.Position;
        if (target.targetBoard is { } nextBoard && position.Y < nextBoard.pointLeft.Y + minY)
        {
            var edge = nextBoard.index > (target.curGroundBoard?.index ?? 0) ? nextBoard.pointLeft : nextBoard.pointRight;
            if (MathF.Abs(edge.Z - position.Z) <= EdgeDistance)
            {
                target.DomoveY(ySpeed);
                return;
            }
        }
        target.moveMode = TowardsHero;
        SetMoveSpeed();
        DoMove(target.moveSpeed);
    }

    /// <summary>There is no walking animation in flight.</summary>
    protected override void SetForward(float value) { }

    protected override bool choiceMoveMode()
    {
        if (target.curMoveSelectCd > 0) return true;
        var roll = Dice.Int(0, 100);
        if (roll <= stopRate)
        {
            target.moveMode = Enemy.MoveMode.Stop;
            speedY = ySpeed;
        }
        else
        {
            target.moveMode = roll <= stopRate + moveRate ? Enemy.MoveMode.Left : Enemy.MoveMode.Right;
        }
        target.curMoveSelectCd = Dice.Float(target.minMoveSelectCd, target.maxMoveSelectCd);
        return true;
    }

    protected override bool SetMoveSpeed()
    {
        if (target.moveMode == Enemy.MoveMode.Stop) return true;
        var isFar = Distance > target.maxSearchTargetDistance;
        target.moveSpeed = GetSignedSpeed(isFar ? target.runSpeed : target.walkSpeed);
        return true;
    }

    private float GetSignedSpeed(float speed) => target.moveMode == Enemy.MoveMode.Left ? -speed : speed;

    /// <summary>Moves along the lane, while the boss looks to the camera.</summary>
    private void DoMove(float speed)
    {
        if (target.IsFrozen || target.moveControl is not { Enabled: true } body) return;
        body.Move(new Vector3(0, 0, speed * target.PoisonSpeedFactor * Time.Step));
    }
}
