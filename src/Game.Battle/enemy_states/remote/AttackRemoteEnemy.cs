namespace Game.Battle;

public sealed class AttackRemoteEnemy : AttackNormalEnemy
{
    protected override void AfterAttack()
    {
        if (((RemoteEnemy)target).isFormation) Go(Enemy.StateType.MoveBottom);
        else base.AfterAttack();
    }
}
