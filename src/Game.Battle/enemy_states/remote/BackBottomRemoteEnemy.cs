namespace Game.Battle;

/// <summary>Carries the stack backwards.</summary>
public sealed class BackBottomRemoteEnemy : BackNormalEnemy
{
    protected override Enemy.StateType OwnState => Enemy.StateType.BackBottom;
    protected override float MinPassedDistance => 0;
    protected override Enemy.StateType NextState => Enemy.StateType.MoveBottom;

    /// <summary>The stack goes on stepping back while it is pushed.</summary>
    protected override bool HandlePush(ref float backTime)
    {
        target.DoForceMove();
        return false;
    }
}
