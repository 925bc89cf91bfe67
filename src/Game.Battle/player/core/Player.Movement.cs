using System.Numerics;

namespace Game.Battle;

/// <summary>Running, falling and being thrown. These move the hero through his controller.</summary>
public sealed partial class Player
{
    private const float theJumpAttackLowHeight = 1;
    private const float BoardRayLength = 0.8f;
    private const float MinForce = 0.5f;
    private const float GroundGap = 0.001f;
    internal const float GroundRayLength = 100;
    /// <summary>A hero who is this far down has fallen off the level.</summary>
    internal const float MaxFallHeight = 20;
    internal static readonly Quaternion Backward = EulerAngles.ToQuaternion(new Vector3(0, 180, 0));
    private static readonly Quaternion FacingCamera = EulerAngles.ToQuaternion(new Vector3(0, -90, 0));

    /// <summary>Speeds against the wind, walking and running.</summary>
    public float[] speeds = [];
    /// <summary>How quickly a thrown hero slows down.</summary>
    public float drag;
    /// <summary>Distance to keep from an active end of the stage.</summary>
    public float lockSceneDis = 0.5f;
    /// <summary>Seconds to reach full running speed, and to stop from it.</summary>
    public float startRunTm = 0.1f;
    public float stopRunTm = 0.13f;

    public MoveState curMoveState;
    public PlayerMoveMode moveMode;
    /// <summary>Path of the spring that carries the hero.</summary>
    public Transform? pathTF;
    public Tween? moveTween;
    public float jumpMoveZ;
    public bool isRun;
    public bool isColliderBlockBuild { get; set; }

    private float curDrag;
    private float curSpeedZ;
    private float runSpeed;
    private float curSpeedY;
    private float nextSpeedY;
    private float windPosX;
    private Vector3 lastPositionV3;
    /// <summary>The position where the hero last stood.</summary>
    private Vector3 lastGroundedPosition;
    private Vector3 tempPos;
    private Transform? temParent;

    public float curForceZ { get; private set; }
    public float curForceY { get; private set; }
    public Vector3 curMoveV3 { get; private set; }

    public float CurDrag { get => curDrag; set => curDrag = value; }
    public float CurSpeedY { get => curSpeedY; set => curSpeedY = value; }
    public float CurSpeedZ { get => curSpeedZ; set => curSpeedZ = value; }

    private float UpwindSpeed => speeds[0];
    private float WalkSpeed => speeds[1];
    private float FullRunSpeed => speeds[2];

    /// <summary>A running hero isn't pushed aside.</summary>
    public override bool CanBePushedAside => isGround && curSpeedZ == 0
        && (stateType is PlayerStateType.Move or PlayerStateType.Attack or PlayerStateType.Hurt or PlayerStateType.WakeUp);

    public Vector3 getMoveV3() => curMoveV3;

    public void Move()
    {
        if (CtlPlayer) UpdateRunSpeed();
        else runSpeed = 0;
        var step = runSpeed * PoisonSpeedFactor * Time.Step;
        step += UpwindSpeed * attractSpeedRate * Time.Step;
        if (stateType != PlayerStateType.Floating) curFloatingValue = 0;
        if (!isGround || curSpeedY > 0 || curGroundBoard is { isTilt: true })
        {
            var heightChange = 0f;
            if (isGravity)
            {
                nextSpeedY = Math.Max(curSpeedY - curGravity * Time.Step, -ConstData.RoleMaxSpeeY);
                heightChange = LimitFallToBoard(Time.Step * (curSpeedY + nextSpeedY) / 2);
            }
            MoveInLane(new Vector3(0, heightChange, step + jumpMoveZ * Time.Step));
            curSpeedY = nextSpeedY;
        }
        else
        {
            curSpeedY = Math.Max(curSpeedY, 0);
            // Also while standing: only a move detects whether the ground is still there.
            MoveInLane(new Vector3(0, 0, step));
        }
        MoveBoxWithHero();
    }

    /// <summary>Checks below the feet and on both sides of them, so that a hero doesn't fall from an edge that he still touches.</summary>
    public void CheckOnGround()
    {
        isGround = moveControl is { IsGrounded: true };
        if (curSpeedY > 0) return;
        var length = (moveControl?.skinWidth ?? 0) + 0.01f;
        var feet = groundPoint.Position;
        var sideOffset = new Vector3(0, 0, characterControllerRadius);
        if (!TouchesGround(feet, length) && !TouchesGround(feet + sideOffset, length) && !TouchesGround(feet - sideOffset, length))
        {
            // The box may have come up below him, because the boss has turned or an ally attacks.
            if (isGround && ClearLanding()) isGround = false;
            return;
        }
        isGround = true;
        CameraManager.Instance?.AdjustCameraPos();
    }

    /// <summary>
    /// Moves the boxes in front of bosses out from below the hero, and returns whether there were any.
    /// They stop dashes, but he would stand on them and hit nobody.
    /// </summary>
    internal bool ClearLanding()
    {
        var isCleared = false;
        foreach (var enemy in GameControl.Instance?.LevelEnemys ?? [])
        {
            if (!enemy.Block.ActiveSelf || Transform.Position.Y <= enemy.Block.Transform.Position.Y || !enemy.IsBlockAt(this)) continue;
            enemy.PlaceBlockBeside(this);
            isCleared = true;
        }
        return isCleared;
    }

    public void checkBoard()
    {
        // The ray starts above the feet: they may be slightly below the ground, and a ray doesn't hit anything from inside.
        var rayStart = groundPoint.Position + new Vector3(0, Enemy.FeetRayHeight, 0);
        if (isGround && Contacts.Ray(rayStart, -Vector3.UnitY, out var hit, Enemy.FeetRayHeight + BoardRayLength, ConstData.GroundLayerMask)
            && hit.Object != curGroundBoard?.Object)
        {
            curGroundBoard = hit.Object.Get<GroundBoard>();
            if (IsUser) StepOnBoard();
        }
        SetSokoban();
    }

    private void StepOnBoard()
    {
        if (CameraManager.Instance is not { } camera) return;
        camera.NeedMoveY = true;
        if (curGroundBoard is not { } board) return;
        UGameEventDispatcher.dispatcherEvent(this, new PlayerChangeGroundBoard(board.index));
        if (board.isTilt && GameControl.Instance is { IsInAttack: false }) camera.followType = CameraFollowType.TiltFollow;
        else if (CtlPlayer) camera.followType = CameraFollowType.NormalFollw;
    }

    /// <summary>Checks for a breakable wall ahead. Only auto-play needs it.</summary>
    public void CheckColliderWall()
    {
        if (isAutoFight && GameControl.Instance is { blockBuilds.Count: > 0 }) isColliderBlockBuild = BlockBuild.IsInFrontOf(this, groundPoint);
    }

    /// <summary>Keeps the hero between the ends of the stage, and brings him back if he has fallen off it.</summary>
    public void CheckLockScene()
    {
        if (isGround)
        {
            lastGroundedPosition = Transform.Position;
        }
        else if (Transform.Position.Y < lastGroundedPosition.Y - MaxFallHeight)
        {
            Transform.Position = lastGroundedPosition;
            curSpeedY = 0;
        }
        if (CameraManager.Instance is not { LimitminZ: { } low, LimitmaxZ: { } high } camera) return;
        var z = Transform.Position.Z;
        var minZ = low.Position.Z;
        var maxZ = high.Position.Z;
        if (camera.followType == CameraFollowType.NormalFollw) z = Math.Clamp(z, minZ, Math.Max(minZ, maxZ));
        if (low.Object.ActiveInTree) z = Math.Max(z, minZ + lockSceneDis);
        if (high.Object.ActiveInTree) z = Math.Min(z, maxZ - lockSceneDis);
        if (z != Transform.Position.Z) Tool.SetPositionZ(Transform, z);
    }

    public void UpdatePos()
    {
        curMoveV3 = Transform.Position - lastPositionV3;
        lastPositionV3 = Transform.Position;
    }

    public override void AddForce(Vector3 force)
    {
        curForceZ = force.Z;
        curSpeedY = force.Y;
    }

    /// <summary>Sets the movement of a skill that carries the hero.</summary>
    public void SkillAddForce(Vector3 force)
    {
        curForceZ = force.Z;
        curForceY = force.Y;
    }

    public override void DoForceMove()
    {
        if (MathF.Abs(curForceZ) <= MinForce)
        {
            curForceZ = 0;
            return;
        }
        var nextForce = curForceZ - MathF.Sign(curForceZ) * curDrag * Time.Step;
        var step = Time.Step * (nextForce + curForceZ) / 2 * PoisonSpeedFactor;
        curForceZ = nextForce;
        MoveInLane(new Vector3(0, curForceY, step));
    }

    public override void ConstSpeedMove()
    {
        if (!CtlPlayer) curForceZ = 0;
        else curForceZ *= PoisonSpeedFactor;
        MoveInLane(new Vector3(0, curForceY, curForceZ) * Time.Step);
    }

    /// <summary>Moves the hero in his local space.</summary>
    public void MoveOnly(Vector3 moveSpeed) => MoveInLane(Transform.TransformDirection(moveSpeed) * Time.Step);

    /// <summary>Lowers the hero by a height and ends his rise or fall.</summary>
    public void Descend(float height)
    {
        curSpeedY = 0;
        MoveInLane(new Vector3(0, LimitFallToBoard(-height), 0));
    }

    /// <summary>Whether there is still ground below the hero after a step of this length. Always true in the air.</summary>
    public bool HasGroundAhead(float step)
    {
        if (!isGround) return true;
        var rayStart = Transform.Position + Transform.Forward * step + Vector3.UnitY * Enemy.FeetRayHeight;
        return Contacts.Ray(rayStart, -Vector3.UnitY, out _, Enemy.FeetRayHeight + BoardRayLength, ConstData.GroundLayerMask);
    }

    /// <summary>The rotation is always exactly 0 or 180 degrees. The figure mirrors itself.</summary>
    public void ChangeRotation(bool isRight)
    {
        var isSameDirection = isRight == IsLookRight;
        if (!isSameDirection && moveMode == PlayerMoveMode.WindRun) curMoveState = MoveState.Idle;
        if (isToSokoban)
        {
            if (isSameDirection) SetToSokoban();
            else isToSokoban = false;
        }
        Transform.Rotation = isRight ? Quaternion.Identity : Backward;
        FaceMarkToCamera();
    }

    public float GetMoveSpeed() => moveMode switch
    {
        PlayerMoveMode.WalkMode => WalkSpeed,
        PlayerMoveMode.WindRun when !GetIsDownWind() => UpwindSpeed,
        _ => FullRunSpeed,
    };

    public bool GetIsDownWind() => GameControl.Instance?.curWindDirection switch
    {
        WindDirection.FromLeft => IsLookRight,
        WindDirection.FromRight => !IsLookRight,
        _ => true,
    };

    public bool IsCanJumpAttack()
        => !IsPet && Contacts.Ray(groundPoint.Position, -Vector3.UnitY, out var hit, GroundRayLength, ConstData.GroundLayerMask)
            && hit.Distance > theJumpAttackLowHeight;

    public void StorePositionX() => windPosX = Transform.Position.X;
    public void RestorePositionX() => Tool.SetPositionX(Transform, windPosX);

    public void ReturnToMiddleLane()
    {
        if (GameControl.Instance is { } battle) Tool.SetPositionX(Transform, battle.MiddleLaneX);
    }

    public void SaveTempPos()
    {
        tempPos = Transform.Position;
        temParent = Transform.Parent;
    }

    public void RestorePos()
    {
        Transform.SetParent(temParent);
        Transform.Position = tempPos;
    }

    /// <summary>Keeps the hero on his lane, since colliding with others could push him off the road.</summary>
    private void MoveInLane(Vector3 step)
    {
        if (moveControl is not { Enabled: true }) return;
        var lane = Transform.Position.X + step.X;
        moveControl.Move(step);
        if (Transform.Position.X != lane) Tool.SetPositionX(Transform, lane);
    }

    /// <summary>Running starts and stops within a few steps; turning is immediate.</summary>
    private void UpdateRunSpeed()
    {
        var seconds = curSpeedZ != 0 ? startRunTm : stopRunTm;
        if (seconds <= 0 || curSpeedZ * runSpeed < 0)
        {
            runSpeed = curSpeedZ;
            return;
        }
        var maxChange = FullRunSpeed / seconds * Time.Step;
        runSpeed += Math.Clamp(curSpeedZ - runSpeed, -maxChange, maxChange);
    }

    /// <summary>
    /// Boards that can be jumped through don't stop the body, and in one step a hero may fall past
    /// the whole board. He ends slightly above it, because a ray doesn't hit anything from inside.
    /// </summary>
    private float LimitFallToBoard(float height)
    {
        if (height >= 0) return height;
        var feet = groundPoint.Position;
        var sideOffset = new Vector3(0, 0, characterControllerRadius);
        foreach (var rayStart in (ReadOnlySpan<Vector3>)[feet, feet + sideOffset, feet - sideOffset])
        {
            if (!Contacts.Ray(rayStart, -Vector3.UnitY, out var hit, -height, ConstData.GroundLayerMask)) continue;
            if (hit.Body is ContactBox { isTrigger: true }) height = Math.Min(GroundGap - hit.Distance, 0);
        }
        return height;
    }

    private static bool TouchesGround(Vector3 rayStart, float length)
        => Contacts.Ray(rayStart, -Vector3.UnitY, out _, length, ConstData.GroundLayerMask | ConstData.ShieldLayerMask);
}
