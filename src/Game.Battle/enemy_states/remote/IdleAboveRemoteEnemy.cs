namespace Game.Battle;

/// <summary>Sits on another monster, which carries it.</summary>
public sealed class IdleAboveRemoteEnemy : RemoteBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.IdleAbove;

    protected override void Enter(in StateInfo state)
    {
        target.IsGravity = true;
        remoteEnemy.SetRemoteParent();
    }
}
