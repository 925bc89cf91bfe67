namespace Game.Battle;

/// <summary>Carries the stack backwards.</summary>
public sealed class BackBottomRemoteEnemy : BackNormalEnemy
{
    protected override Enemy.StateType Own => Enemy.StateType.BackBottom;
    protected override float SeesPassing => 0;
    protected override Enemy.StateType Next => Enemy.StateType.MoveBottom;

    protected override bool IsPushed(ref float backTime)
    {
        target.DoForceMove();
        return false;
    }
}
