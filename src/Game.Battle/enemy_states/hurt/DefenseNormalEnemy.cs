using System.Numerics;

namespace Game.Battle;

/// <summary>Blocks a hit and slides back.</summary>
public class DefenseNormalEnemy : EnemyBehaviour
{
    private const float SlideEndProgress = 0.15f;

    public float forceZ = 20;

    private bool isMoveOnce;

    protected override Enemy.StateType OwnState => Enemy.StateType.Defense;

    protected override void Enter(in StateInfo state)
    {
        isMoveOnce = false;
        target.AddForce(new Vector3(0, 0, target.IsLookRight ? -forceZ : forceZ));
        StateEnter();
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime <= SlideEndProgress && !isMoveOnce)
        {
            if (target.isCollideWall) isMoveOnce = true;
            else target.DoForceMove();
        }
        if (state.NormalisedTime < 1) return;
        target.AddForce(Vector3.Zero);
        AfterDefense();
    }

    protected virtual void StateEnter() { }

    protected virtual void AfterDefense()
    {
        if (target.curHp <= 0) EnterState(Enemy.StateType.Dead);
        else target.SetBack();
    }
}
