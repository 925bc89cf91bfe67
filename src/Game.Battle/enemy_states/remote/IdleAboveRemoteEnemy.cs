namespace Game.Battle;

/// <summary>Carried.</summary>
public sealed class IdleAboveRemoteEnemy : RemoteBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.IdleAbove;

    protected override void Enter(in StateInfo state)
    {
        target.IsGravity = true;
        remoteEnemy.SetRemoteParent();
    }
}
