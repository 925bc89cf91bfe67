namespace Game.Battle;

/// <summary>Sits down on top of the stack.</summary>
public sealed class ClimbOverRemoteEnemy : RemoteBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.ClimbOver;

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime < 1) return;
        FaceLikeCarrier();
        if (remoteEnemy.index == 1 && Stack is { } stack) stack.curIsTwoFormation = true;
        // The life bar and the finisher mark of the stack are placed over the topmost monster.
        if (remoteEnemy.index == 2 && remoteEnemy.formationTarget is { } carrier) carrier.head.Position = target.head.Position;
        EnterState(Enemy.StateType.IdleAbove);
    }
}
