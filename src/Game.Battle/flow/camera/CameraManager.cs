using System.Numerics;

namespace Game.Battle;

/// <summary>
/// The rig that carries the battle's camera. It keeps the player's hero in view and stays
/// between the ends of the stage. The x axis is depth, the z axis runs along the lane.
/// </summary>
public sealed partial class CameraManager : Component
{
    private const float LaneTolerance = 0.01f;
    private const float HeightTolerance = 0.1f;
    /// <summary>About twice the hero's running speed.</summary>
    private const float GlideSpeed = 9;

    public float originWidth;
    public float originHeight;
    public float originDistance;
    public float originSpeed;
    /// <summary>How far the hero may go before the rig follows: along the lane, up, down.</summary>
    public float sceenXoffset;
    public float sceenYoffsetUp;
    public float sceenYoffsetDown;
    /// <summary>How far the view may extend beyond the ends of the stage, so that a fighter standing there is still in the picture.</summary>
    public float beyond;
    /// <summary>The same at the right end, where the buttons cover the picture.</summary>
    public float beyondRight;
    public CameraProperty cameraProperty = new();

    private static CameraManager? instance;
    public static CameraManager? Instance => instance.OrNull();

    public Camera? mainCamera { get; private set; }
    public Camera? skyBoxCamera { get; private set; }
    public Camera? UICamera { get; private set; }
    /// <summary>The camera of a skill, while it takes the place of the main one.</summary>
    public Camera? tempCamera { get; private set; }

    public CameraFollowType followType;
    public Transform? LimitminZ { get; private set; }
    public Transform? LimitmaxZ { get; private set; }
    public Transform[] oriDoorTFs { get; private set; } = [];
    public Vector3 curMoveV3 { get; private set; }
    public float tempWidth { get; private set; }
    public float tempHeigh { get; private set; }
    public float tempDistance { get; private set; }
    public float tempSpeed { get; private set; }

    public Transform? ObserveGoal { get; set; }
    public bool NeedMoveY { get; set; } = true;
    public bool StopFollow { get; set; }

    private Vector3 lastPositonV3;
    private Vector3 fixedFollowPos;
    private bool needMoveZ = true;
    /// <summary>Set when the stage limits change: the camera glides to its new position instead of jumping there.</summary>
    private bool isGliding;
    private float speedBeforePause;
    private int pauseCount;

    /// <summary>Whether the view is the usual one, not that of a cut-scene or skill.</summary>
    public bool IsUsualView => mainCamera is { Object.ActiveInTree: true };

    protected override void OnCreated()
    {
        instance = this;
        mainCamera = World.Find("Main Camera")?.Get<Camera>();
        skyBoxCamera = World.Find("SkyBoxCamera")?.Get<Camera>();
        UICamera = World.Find("UICamera")?.Get<Camera>();
        UseOriginalSettings();
        lastPositonV3 = Transform.Position;
        followType = CameraFollowType.None;
    }

    protected override void Update()
    {
        if (ObserveGoal is not { } goal || StopFollow) return;
        curMoveV3 = Transform.Position - lastPositonV3;
        lastPositonV3 = Transform.Position;
        TickShake();
        var position = PositionWithoutZoom();
        var targetPosition = RigPositionFor(goal.Position);
        switch (followType)
        {
            case CameraFollowType.None:
                followType = CameraFollowType.NormalFollw;
                Transform.Position = ClampToStage(ApplyZoom(targetPosition));
                return;
            case CameraFollowType.NormalFollw:
                targetPosition.Z += UpdateLead(goal);
                targetPosition.Y = KeepGroundInView(targetPosition.Y);
                position = KeepHeroInWidth(FollowAlongLane(position, targetPosition), goal);
                position = KeepHeroInHeight(FollowHeight(position, targetPosition), tempDistance * zoomOut);
                Transform.Position = Glide(ClampToStage(ApplyZoom(position)));
                return;
            case CameraFollowType.TiltFollow:
                position = Smooth(position, targetPosition with { Y = position.Y }, out _);
                position = Smooth(position, targetPosition with { Z = position.Z }, out _);
                break;
            case CameraFollowType.FixedFollow:
                ReturnToUsualZoom();
                position = Smooth(position, fixedFollowPos, out _);
                break;
        }
        // Keep the hero in view while the distance changes.
        Transform.Position = ApplyZoom(KeepHeroInHeight(position, position.X - goal.Position.X + tempDistance * (zoomOut - 1)));
    }

    /// <summary>Call this after the hero was moved elsewhere, so that the next frame shows him. A running shake advances by a frame too.</summary>
    public void SnapToTarget() => Update();

    public void SetLookStartPoint(Transform startPoint) => Transform.Position = RigPositionFor(startPoint.Position);

    public void SetOriDoors(Transform[] oriDoors)
    {
        oriDoorTFs = oriDoors;
        if (oriDoors.Length >= 2) SetMoveLimit(oriDoors[0], oriDoors[1]);
    }

    public void SetMoveLimit(Transform? left, Transform? right)
    {
        LimitminZ = left;
        LimitmaxZ = right;
        isGliding = followType == CameraFollowType.NormalFollw;
    }

    public void SetCameraDepth(float width, float height, float distance, Vector3 cameraRotation)
    {
        tempWidth = width;
        tempHeigh = height;
        tempDistance = distance;
        if (mainCamera != null) mainCamera.Transform.LocalAngles = cameraRotation;
        AdjustCameraPos();
    }

    public void SetSpeed(float speed) => tempSpeed = speed;

    /// <summary>Stops the camera, then changes its speed for a second. The last of overlapping pauses restores the original speed.</summary>
    public void Pause(float seconds, float speedAfter)
    {
        const float changedSpeedSeconds = 1;
        if (pauseCount == 0) speedBeforePause = tempSpeed;
        pauseCount++;
        StopFollow = true;
        Tool.RunDelayed(this, () =>
        {
            StopFollow = false;
            tempSpeed = speedAfter;
        }, seconds, isIgnoreTimeScale: false);
        Tool.RunDelayed(this, () =>
        {
            pauseCount--;
            if (pauseCount == 0) tempSpeed = speedBeforePause;
        }, seconds + changedSpeedSeconds, isIgnoreTimeScale: false);
    }

    public void AdjustCameraPos()
    {
        NeedMoveY = true;
        needMoveZ = true;
    }

    public void SetNormalFollow() => followType = CameraFollowType.NormalFollw;

    public void SetFixedFollow(Vector3 position)
    {
        followType = CameraFollowType.FixedFollow;
        fixedFollowPos = RigPositionFor(RoleBase.GroundBelow(position));
    }

    public void SetPvpFixFollow(Vector3 position)
    {
        SetFixedFollow(position);
        fixedFollowPos.Y = position.Y + tempHeigh;
    }

    /// <summary>Switches between the battle's view and that of a cut-scene, during which the hero ignores input.</summary>
    public void SetCameraShow(bool isShow)
    {
        mainCamera?.Object.SetActive(isShow);
        StopFollow = !isShow;
        if (GameControl.Instance?.curPlayer is { } hero) hero.CtlPlayer = isShow && hero.curHp > 0;
    }

    public void SetTempCamera(Camera? camera) => tempCamera = camera;

    /// <summary>How much of the lane is in view where the hero stands.</summary>
    public float GetCameraView() => 2 * HalfView(GameControl.Instance?.curPlayer?.Transform ?? ObserveGoal);

    public bool CheckInCamera(Transform target, float distance)
        => mainCamera != null && MathF.Abs(target.Position.Z - mainCamera.Transform.Position.Z) <= HalfView(target) + distance;

    private float HalfView(Transform? goal)
        => mainCamera == null || goal == null ? 0 : HalfView(MathF.Abs(mainCamera.Transform.Position.X - goal.Position.X));

    private float HalfView(float distance)
        => mainCamera is not { } camera ? 0 : distance * MathF.Tan(camera.fieldOfView * Tool.angleToRadianConstant / 2) * camera.Aspect;

    private void UseOriginalSettings()
    {
        tempWidth = originWidth;
        tempHeigh = originHeight;
        tempDistance = originDistance;
        tempSpeed = originSpeed;
    }

    private Vector3 RigPositionFor(Vector3 point) => point + new Vector3(tempDistance, tempHeigh, tempWidth);

    private Vector3 FollowAlongLane(Vector3 position, Vector3 targetPosition)
    {
        var error = targetPosition.Z - position.Z;
        needMoveZ |= MathF.Abs(error) > sceenXoffset;
        if (!needMoveZ) return position;
        if (MathF.Abs(error) < LaneTolerance)
        {
            needMoveZ = false;
            return position;
        }
        position = Smooth(position, targetPosition with { Y = position.Y }, out var speed);
        needMoveZ = MathF.Abs(speed.Z) > LaneTolerance;
        return position;
    }

    private Vector3 FollowHeight(Vector3 position, Vector3 targetPosition)
    {
        var error = targetPosition.Y - position.Y;
        NeedMoveY |= error > sceenYoffsetUp || -error > sceenYoffsetDown;
        if (!NeedMoveY) return position;
        if (MathF.Abs(error) < HeightTolerance)
        {
            NeedMoveY = false;
            return position;
        }
        position = Smooth(position, targetPosition with { Z = position.Z }, out var speed);
        var isAtRest = MathF.Abs(speed.Y) <= HeightTolerance && GameControl.Instance?.curPlayer is { IsGround: true };
        if (isAtRest && Time.Scale != cameraProperty.timeScale) NeedMoveY = false;
        return position;
    }

    /// <summary>Keeps the view within the stage. A stage narrower than the view is centred.</summary>
    private Vector3 ClampToStage(Vector3 position)
    {
        if (LimitminZ is not { } low || LimitmaxZ is not { } high) return position;
        var minZ = low.Position.Z - beyond;
        var maxZ = high.Position.Z + beyondRight;
        var halfView = Math.Min(GetCameraView(), maxZ - minZ) / 2;
        if (position.Z - minZ < halfView) return position with { Z = minZ + halfView };
        return maxZ - position.Z < halfView ? position with { Z = maxZ - halfView } : position;
    }

    private Vector3 Glide(Vector3 position)
    {
        var distance = position.Z - Transform.Position.Z;
        var maxStep = GlideSpeed * Time.Step;
        isGliding &= MathF.Abs(distance) > maxStep;
        return isGliding ? position with { Z = Transform.Position.Z + MathF.CopySign(maxStep, distance) } : position;
    }

    /// <summary>Moves a constant share of the remaining way per frame. A larger speed value means slower following.</summary>
    private Vector3 Smooth(Vector3 current, Vector3 target, out Vector3 speed)
    {
        if (Time.Step <= 0)
        {
            speed = default;
            return current;
        }
        var smoothTime = Math.Max(tempSpeed * Time.Step, 0.0001f);
        var omega = 2 / smoothTime;
        var k = omega * Time.Step;
        // Approximates e^-k, the decay of a critically damped spring.
        var e = 1 / (1 + k + 0.48f * k * k + 0.235f * k * k * k);
        speed = -omega * k * e * (current - target);
        return target + (current - target) * (1 + k) * e;
    }
}
