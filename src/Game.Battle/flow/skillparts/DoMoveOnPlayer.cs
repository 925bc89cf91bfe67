using System.Numerics;

namespace Game.Battle;

/// <summary>Moves an object launched by a fighter ahead of him, and back again if it loops.</summary>
public sealed class DoMoveOnPlayer : Component
{
    private const float Delay = 0.1f;

    /// <summary>Start position relative to the fighter.</summary>
    public Vector3 disPositionV3;
    /// <summary>The movement; z is the direction in which the fighter looks.</summary>
    public Vector3 addLocalMoveV3;
    public float time = 1;
    public bool isLoop;
    public bool isUnscaled;
    public LoopKind _looptype = LoopKind.BackAndForth;
    public Ease ease;
    /// <summary>Stops before the end of the stage.</summary>
    public bool isStopMoveOut;
    public float distanceWithDoor;

    private bool isMoveRight;
    private float moveTm;

    protected override void OnEnabled() => moveTm = Time.Now + Delay;
    protected override void OnDisabled() => Tween.KillAll(Transform);

    protected override void Update()
    {
        if (Time.Now >= moveTm)
        {
            moveTm = float.PositiveInfinity;
            Move();
        }
        StopMoveOut();
    }

    public void Move()
    {
        if (Get<RoleSpawn>() is not { roleSelf: { } fighter })
        {
            Log.Error("找程序");
            return;
        }
        var start = fighter.Transform.TransformPoint(disPositionV3);
        if (fighter.curGroundBoard is { } board) start.Y = board.pointLeft.Y;
        Transform.Position = start;
        var direction = fighter.Transform.Forward.Z;
        isMoveRight = direction > 0;
        var goal = Transform.LocalPosition + addLocalMoveV3 with { Z = addLocalMoveV3.Z * direction };
        var move = Tween.LocalPosition(Transform, goal, time).Eased(ease).Unscaled(isUnscaled);
        if (isLoop) move.Looped(-1, _looptype);
    }

    public void StopMoveOut()
    {
        if (!isStopMoveOut || StageBounds.Current is not { } stage) return;
        var edge = isMoveRight ? stage.High.Z : stage.Low.Z;
        if (MathF.Abs(Transform.Position.Z - edge) > distanceWithDoor) return;
        Tween.KillAll(Transform);
        Transform.Position = Transform.Position with { Z = edge + (isMoveRight ? -distanceWithDoor : distanceWithDoor) };
    }
}
