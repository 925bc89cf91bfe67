namespace Game.Battle;

public sealed class ClimbStartRemoteEnemy : RemoteBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.ClimbStart;

    protected override void Enter(in StateInfo state) => FaceLikeCarrier();

    protected override void Run(in StateInfo state)
    {
        if (state.NormalisedTime >= 1) Go(Enemy.StateType.Climb);
    }
}
