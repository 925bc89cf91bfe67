namespace Game.Battle;

public sealed class AttackRemoteEnemy : AttackNormalEnemy
{
    protected override void AfterAttack()
    {
        if (((RemoteEnemy)target).isFormation) EnterState(Enemy.StateType.MoveBottom);
        else base.AfterAttack();
    }
}
