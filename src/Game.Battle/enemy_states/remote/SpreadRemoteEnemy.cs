using System.Numerics;

namespace Game.Battle;

/// <summary>Thrown off when the stack breaks up.</summary>
public sealed class SpreadRemoteEnemy : RemoteBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.Spread;

    protected override void Enter(in StateInfo state)
    {
        target.LookTarget();
        target.Transform.LocalScale = Vector3.One;
    }

    protected override void Run(in StateInfo state)
    {
        if (target.IsGround) Go(Enemy.StateType.Back);
    }
}
