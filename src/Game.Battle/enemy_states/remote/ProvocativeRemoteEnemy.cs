namespace Game.Battle;

public sealed class ProvocativeRemoteEnemy : ProvocativeNormalEnemy
{
    protected override void AfterProvocative()
    {
        if (((RemoteEnemy)target).isFormation) Go(Enemy.StateType.MoveBottom);
        else base.AfterProvocative();
    }
}
