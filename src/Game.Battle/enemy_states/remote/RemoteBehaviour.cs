namespace Game.Battle;

/// <summary>Base of the states that only stacking monsters have.</summary>
public abstract class RemoteBehaviour : EnemyBehaviour
{
    protected RemoteEnemy remoteEnemy => (RemoteEnemy)target;
    protected static RemoteEnemyManager? Stack => RemoteEnemyManager.mInstance;

    /// <summary>Distance along the lane to the monster that carries this one; positive if that is further ahead.</summary>
    protected float CarrierOffsetZ => remoteEnemy.formationTarget is { } carrier ? carrier.Transform.Position.Z - target.Transform.Position.Z : 0;

    protected void FaceLikeCarrier() => TurnAlongLane(remoteEnemy.formationTarget?.IsLookRight ?? target.IsLookRight);
}
