namespace Game.Battle;

public sealed class ProvocativeRemoteEnemy : ProvocativeNormalEnemy
{
    protected override void AfterProvocative()
    {
        if (((RemoteEnemy)target).isFormation) EnterState(Enemy.StateType.MoveBottom);
        else base.AfterProvocative();
    }
}
