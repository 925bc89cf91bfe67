using System.Numerics;

namespace Game.Battle;

/// <summary>Climbs up the monster that carries it, and over to its middle.</summary>
public sealed class ClimbRemoteEnemy : RemoteBehaviour
{
    private const float MinClimbSeconds = 0.1f;

    public float climbSpeed = 2;

    private float speedZ;
    private float totalTm;
    private float costTm;

    protected override Enemy.StateType OwnState => Enemy.StateType.Climb;

    protected override void Enter(in StateInfo state)
    {
        target.IsGravity = false;
        var position = target.Transform.Position;
        var goalY = remoteEnemy.formationYs.ElementAtOrDefault(remoteEnemy.index) + RoleBase.GetPoint(position).Y;
        totalTm = Math.Max((goalY - position.Y) / climbSpeed, MinClimbSeconds);
        speedZ = MathF.Abs(CarrierOffsetZ) / totalTm;
        if (Vector3.Dot(target.Transform.Forward, new Vector3(0, 0, CarrierOffsetZ)) < 0) speedZ = -speedZ;
        costTm = 0;
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (costTm >= totalTm)
        {
            EnterState(Enemy.StateType.ClimbOver);
            return;
        }
        costTm += Time.Step;
        target.DomoveY(climbSpeed);
        target.DoMove(speedZ, canBeSlowed: false);
    }
}
