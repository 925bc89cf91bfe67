namespace Game.Battle;

/// <summary>Wakes and takes off.</summary>
public sealed class ComeIdleFlyEnemy : ComeIdleNormalEnemy
{
    protected override void AfterIdle() => EnterState(Enemy.StateType.Fly);
}
