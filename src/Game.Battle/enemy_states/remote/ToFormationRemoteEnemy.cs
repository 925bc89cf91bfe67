namespace Game.Battle;

/// <summary>Runs to the monster that will carry it.</summary>
public sealed class ToFormationRemoteEnemy : RemoteBehaviour
{
    private const float rotateCD = 1;
    private const float Arrived = 0.2f;

    private float rotateTm;

    protected override Enemy.StateType Own => Enemy.StateType.ToFormation;

    protected override void Enter(in StateInfo state)
    {
        Aim();
        target.moveSpeed = target.runSpeed;
        target.targetBoard = null;
        target.targetPath = null;
    }

    protected override void Run(in StateInfo state)
    {
        // Within the length of one step, the monster has arrived.
        if (MathF.Abs(ToCarrier) > Math.Max(Arrived, target.moveSpeed * Time.Step))
        {
            if (Time.Now >= rotateTm) Aim();
            target.DoMove(target.moveSpeed);
            return;
        }
        if (remoteEnemy.index == 1)
        {
            remoteEnemy.formationTarget?.ChangeStateOut(Enemy.StateType.IdleBottom);
            Go(Enemy.StateType.ClimbStart);
        }
        else
        {
            Go(Stack is { curIsTwoFormation: true } ? Enemy.StateType.ClimbStart : Enemy.StateType.WaitFormation);
        }
    }

    private void Aim()
    {
        if (ToCarrier != 0) TurnAlongLane(ToCarrier > 0);
        rotateTm = Time.Now + rotateCD;
    }
}
