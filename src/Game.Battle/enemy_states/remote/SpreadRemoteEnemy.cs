using System.Numerics;

namespace Game.Battle;

/// <summary>Thrown off when the stack breaks up.</summary>
public sealed class SpreadRemoteEnemy : RemoteBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.Spread;

    protected override void Enter(in StateInfo state)
    {
        target.LookTarget();
        target.Transform.LocalScale = Vector3.One;
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (target.IsGround) EnterState(Enemy.StateType.Back);
    }
}
