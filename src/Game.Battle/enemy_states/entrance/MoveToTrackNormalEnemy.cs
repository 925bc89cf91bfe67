using System.Numerics;

namespace Game.Battle;

/// <summary>Walks across the road to the monster's lane.</summary>
public class MoveToTrackNormalEnemy : EnemyBehaviour
{
    private const float Near = 0.3f;
    private const float NearSpeed = 0.5f;

    private float totalTm;
    private float costTm;
    private float speed;

    protected override Enemy.StateType Own => Enemy.StateType.MoveToTrack;

    protected override void Enter(in StateInfo state)
    {
        target.isMoveToTrack = true;
        var across = target.trackX - target.Transform.Position.X;
        // With its controller on, a turning monster could push itself off a wall.
        target.SetCharacterController(false);
        if (across != 0) target.Rotate(new Vector3(across, 0, 0));
        target.SetCharacterController(true);
        speed = MathF.Abs(across) <= Near ? NearSpeed : Math.Max(target.runSpeed, NearSpeed);
        totalTm = MathF.Abs(across) / speed;
        costTm = 0;
        SetGait(1);
        StateEnter();
    }

    protected override void Run(in StateInfo state)
    {
        if (costTm < totalTm)
        {
            if (target.category == EnemyCategory.Boss) target.playMoveAudio();
            costTm += Time.Step;
            target.DoMove(speed);
        }
        if (costTm < totalTm) return;
        target.isMoveToTrack = false;
        target.LookTarget();
        target.IsBorned = true;
        target.moveMode = Enemy.MoveMode.Stop;
        target.isRetreat = false;
        SetGait(0);
        Tool.SetPositionX(target.Transform, target.trackX);
        AfterMove();
    }

    protected virtual void StateEnter() { }

    protected virtual void AfterMove()
    {
        if (target.isNeedProvoke)
        {
            target.isNeedProvoke = false;
            Go(Enemy.StateType.ComeProvoke);
        }
        else
        {
            Go(target.IsWaitForKO ? Enemy.StateType.WaitKO : Enemy.StateType.Move);
        }
    }
}
