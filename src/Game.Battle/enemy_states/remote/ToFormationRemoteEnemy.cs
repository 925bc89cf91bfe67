namespace Game.Battle;

/// <summary>Runs to the monster that will carry it.</summary>
public sealed class ToFormationRemoteEnemy : RemoteBehaviour
{
    private const float rotateCD = 1;
    private const float ArrivalDistance = 0.2f;

    private float rotateTm;

    protected override Enemy.StateType OwnState => Enemy.StateType.ToFormation;

    protected override void Enter(in StateInfo state)
    {
        TurnToCarrier();
        target.moveSpeed = target.runSpeed;
        target.targetBoard = null;
        target.targetPath = null;
    }

    protected override void UpdateState(in StateInfo state)
    {
        // Within the length of one step, the monster has arrived.
        if (MathF.Abs(CarrierOffsetZ) > Math.Max(ArrivalDistance, target.moveSpeed * Time.Step))
        {
            if (Time.Now >= rotateTm) TurnToCarrier();
            target.DoMove(target.moveSpeed);
            return;
        }
        if (remoteEnemy.index == 1)
        {
            remoteEnemy.formationTarget?.ChangeStateOut(Enemy.StateType.IdleBottom);
            EnterState(Enemy.StateType.ClimbStart);
        }
        else
        {
            EnterState(Stack is { curIsTwoFormation: true } ? Enemy.StateType.ClimbStart : Enemy.StateType.WaitFormation);
        }
    }

    private void TurnToCarrier()
    {
        if (CarrierOffsetZ != 0) TurnAlongLane(CarrierOffsetZ > 0);
        rotateTm = Time.Now + rotateCD;
    }
}
