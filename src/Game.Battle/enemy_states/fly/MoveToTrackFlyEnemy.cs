namespace Game.Battle;

/// <summary>Reaches its lane and takes off, unless the monster was brought down.</summary>
public sealed class MoveToTrackFlyEnemy : MoveToTrackNormalEnemy
{
    protected override void AfterMove()
    {
        if (target.isNeedProvoke || target.IsWaitForKO || target.IsGravity) base.AfterMove();
        else EnterState(Enemy.StateType.Fly);
    }
}
