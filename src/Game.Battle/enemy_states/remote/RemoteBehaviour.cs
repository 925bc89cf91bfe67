namespace Game.Battle;

/// <summary>A state that only those who climb onto one another have.</summary>
public abstract class RemoteBehaviour : EnemyBehaviour
{
    protected RemoteEnemy remoteEnemy => (RemoteEnemy)target;
    protected static RemoteEnemyManager? Stack => RemoteEnemyManager.mInstance;

    /// <summary>Along the lane to the one that carries it; above 0 it stands further on.</summary>
    protected float ToCarrier => remoteEnemy.formationTarget is { } carrier ? carrier.Transform.Position.Z - target.Transform.Position.Z : 0;

    protected void FaceLikeCarrier() => TurnAlongLane(remoteEnemy.formationTarget?.IsLookRight ?? target.IsLookRight);
}
