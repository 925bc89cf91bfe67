using System.Numerics;

namespace Game.Battle;

/// <summary>Flies to the point below its position in the ring, which may lie beside the road.</summary>
public sealed class ToFormationFlyEnemy : EnemyBehaviour
{
    private float endTm;

    protected override Enemy.StateType OwnState => Enemy.StateType.ToFormation;

    protected override void Enter(in StateInfo state)
    {
        var offset = (((FlyEnemy)target).formationTarget - target.Transform.Position) with { Y = 0 };
        if (offset != Vector3.Zero) target.Rotate(offset);
        target.IsGravity = false;
        target.moveSpeed = target.walkSpeed;
        endTm = Time.Now + offset.Length() / Math.Max(target.moveSpeed, 0.1f);
    }

    protected override void UpdateState(in StateInfo state)
    {
        target.DoMove(target.moveSpeed);
        if (Time.Now >= endTm) EnterState(Enemy.StateType.Climb);
    }
}
