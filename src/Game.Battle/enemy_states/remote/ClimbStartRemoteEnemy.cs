namespace Game.Battle;

public sealed class ClimbStartRemoteEnemy : RemoteBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.ClimbStart;

    protected override void Enter(in StateInfo state) => FaceLikeCarrier();

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime >= 1) EnterState(Enemy.StateType.Climb);
    }
}
