namespace Game.Battle;

/// <summary>The dummy just stands.</summary>
public sealed class MoveWoodMan : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.Move;

    protected override void Enter(in StateInfo state)
    {
        target.IsBorned = true;
        target.moveMode = Enemy.MoveMode.Stop;
        SetGait(0);
    }
}
