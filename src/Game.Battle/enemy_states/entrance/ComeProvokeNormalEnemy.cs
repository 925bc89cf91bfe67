namespace Game.Battle;

/// <summary>Runs until the camera shows the monster, then taunts the hero.</summary>
public sealed class ComeProvokeNormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.ComeProvoke;

    protected override void Enter(in StateInfo state)
    {
        Tool.SetPositionX(target.Transform, target.trackX);
        target.LookTarget();
        target.IsBorned = true;
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (IsInCamera(target.Transform, 0))
        {
            EnterState(Enemy.StateType.Provocative);
            return;
        }
        target.moveSpeed = target.runSpeed;
        target.DoMove(target.moveSpeed);
    }
}
