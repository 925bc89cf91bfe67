using System.Numerics;

namespace Game.Battle;

/// <summary>Walks across the road to the monster's lane.</summary>
public class MoveToTrackNormalEnemy : EnemyBehaviour
{
    private const float ShortDistance = 0.3f;
    private const float ShortDistanceSpeed = 0.5f;

    private float totalTm;
    private float costTm;
    private float speed;

    protected override Enemy.StateType OwnState => Enemy.StateType.MoveToTrack;

    protected override void Enter(in StateInfo state)
    {
        target.isMoveToTrack = true;
        var offsetX = target.trackX - target.Transform.Position.X;
        // With its controller on, a turning monster could push itself off a wall.
        target.SetCharacterController(false);
        if (offsetX != 0) target.Rotate(new Vector3(offsetX, 0, 0));
        target.SetCharacterController(true);
        speed = MathF.Abs(offsetX) <= ShortDistance ? ShortDistanceSpeed : Math.Max(target.runSpeed, ShortDistanceSpeed);
        totalTm = MathF.Abs(offsetX) / speed;
        costTm = 0;
        SetGait(1);
        StateEnter();
    }

    protected override void UpdateState(in StateInfo state)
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
            EnterState(Enemy.StateType.ComeProvoke);
        }
        else
        {
            EnterState(target.IsWaitForKO ? Enemy.StateType.WaitKO : Enemy.StateType.Move);
        }
    }
}
