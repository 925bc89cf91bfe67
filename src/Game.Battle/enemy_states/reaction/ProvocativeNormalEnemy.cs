namespace Game.Battle;

/// <summary>Taunts the hero.</summary>
public class ProvocativeNormalEnemy : EnemyBehaviour
{
    public bool isStayRotation;

    protected override Enemy.StateType OwnState => Enemy.StateType.Provocative;

    protected override void Enter(in StateInfo state)
    {
        if (!isStayRotation) TurnAlongLane(target.DistanceToPlayer < 0);
        StateEnter();
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime >= 1) AfterProvocative();
    }

    protected virtual void StateEnter() { }
    protected virtual void AfterProvocative() => EnterState(Enemy.StateType.Move);
}
