namespace Game.Battle;

/// <summary>A hit on the one that carries: the whole stack slides.</summary>
public sealed class HurtBottomRemoteEnemy : ThrownBehaviour
{
    private bool isBoundced;

    protected override Enemy.StateType Own => Enemy.StateType.HurtBottom;

    protected override void Enter(in StateInfo state)
    {
        isBoundced = false;
        target.LookTarget();
        Battle?.SetAddCombo();
        target.SetHurtAC();
    }

    protected override void Run(in StateInfo state)
    {
        target.DoForceMove();
        if (!isBoundced && Rebound())
        {
            isBoundced = true;
            // Three are too heavy to fly back unslowed.
            target.curDrag = target.drag;
        }
        if (state.NormalisedTime < 1 || !target.IsGround) return;
        if (target.curHp <= 0) Go(Enemy.StateType.Dead);
        else target.SetBack();
    }
}
