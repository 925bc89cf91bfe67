namespace Game.Battle;

/// <summary>The monster that carries the stack was hit: all of them slide.</summary>
public sealed class HurtBottomRemoteEnemy : ThrownBehaviour
{
    private bool isBoundced;

    protected override Enemy.StateType OwnState => Enemy.StateType.HurtBottom;

    protected override void Enter(in StateInfo state)
    {
        isBoundced = false;
        target.LookTarget();
        Battle?.SetAddCombo();
        target.SetHurtAC();
    }

    protected override void UpdateState(in StateInfo state)
    {
        target.DoForceMove();
        if (!isBoundced && TryRebound())
        {
            isBoundced = true;
            // A stack is too heavy to be thrown back at full speed.
            target.curDrag = target.drag;
        }
        if (state.NormalisedTime < 1 || !target.IsGround) return;
        if (target.curHp <= 0) EnterState(Enemy.StateType.Dead);
        else target.SetBack();
    }
}
