namespace Game.Battle;

/// <summary>Waits where the level has placed the monster, until the hero comes near.</summary>
public class ComeIdleNormalEnemy : EnemyBehaviour
{
    private bool isAwake;

    protected override Enemy.StateType OwnState => Enemy.StateType.ComeIdle;

    protected override void Enter(in StateInfo state)
    {
        isAwake = false;
        target.IsBorned = true;
        target.isComeIdle = true;
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (AreAttacksPaused || isAwake || target.searchRadius < MathF.Abs(target.DistanceToPlayer)) return;
        isAwake = true;
        target.isComeIdle = false;
        // Monsters of the same group wake with it.
        if (target.groupIndex >= 0) UGameEventDispatcher.dispatcherEvent(target, new SceneEnemyAwake(target.groupIndex));
        AfterIdle();
    }

    protected virtual void AfterIdle()
    {
        if (target.movePathLine is { } path) path.SetEnemyTF(target);
        else EnterState(Enemy.StateType.MoveToTrack);
    }
}
