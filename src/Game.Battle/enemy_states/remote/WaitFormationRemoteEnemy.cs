namespace Game.Battle;

/// <summary>Waits for the others, or for its turn to climb.</summary>
public sealed class WaitFormationRemoteEnemy : RemoteBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.WaitFormation;

    protected override void UpdateState(in StateInfo state)
    {
        if (remoteEnemy.index > 0 && remoteEnemy.isToFormation && Stack is { curIsTwoFormation: true }) EnterState(Enemy.StateType.ClimbStart);
    }
}
