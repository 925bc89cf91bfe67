namespace Game.Battle;

/// <summary>Stands still while the others climb onto it.</summary>
public sealed class IdleBottomRemoteEnemy : RemoteBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.IdleBottom;

    protected override void Enter(in StateInfo state) => target.IsGravity = true;
}
