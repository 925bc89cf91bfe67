using System.Numerics;

namespace Game.Battle;

/// <summary>Flies below its place in the ring, which lies beside the road.</summary>
public sealed class ToFormationFlyEnemy : EnemyBehaviour
{
    private float endTm;

    protected override Enemy.StateType Own => Enemy.StateType.ToFormation;

    protected override void Enter(in StateInfo state)
    {
        var way = (((FlyEnemy)target).formationTarget - target.Transform.Position) with { Y = 0 };
        if (way != Vector3.Zero) target.Rotate(way);
        target.IsGravity = false;
        target.moveSpeed = target.walkSpeed;
        endTm = Time.Now + way.Length() / Math.Max(target.moveSpeed, 0.1f);
    }

    protected override void Run(in StateInfo state)
    {
        target.DoMove(target.moveSpeed);
        if (Time.Now >= endTm) Go(Enemy.StateType.Climb);
    }
}
