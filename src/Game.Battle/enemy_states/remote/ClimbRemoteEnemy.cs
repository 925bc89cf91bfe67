using System.Numerics;

namespace Game.Battle;

/// <summary>Climbs up the monster that carries it, and over to its middle.</summary>
public sealed class ClimbRemoteEnemy : RemoteBehaviour
{
    private const float LeastSeconds = 0.1f;

    public float climbSpeed = 2;

    private float speedZ;
    private float totalTm;
    private float costTm;

    protected override Enemy.StateType Own => Enemy.StateType.Climb;

    protected override void Enter(in StateInfo state)
    {
        target.IsGravity = false;
        var place = target.Transform.Position;
        var goal = remoteEnemy.formationYs.ElementAtOrDefault(remoteEnemy.index) + RoleBase.GetPoint(place).Y;
        totalTm = Math.Max((goal - place.Y) / climbSpeed, LeastSeconds);
        speedZ = MathF.Abs(ToCarrier) / totalTm;
        if (Vector3.Dot(target.Transform.Forward, new Vector3(0, 0, ToCarrier)) < 0) speedZ = -speedZ;
        costTm = 0;
    }

    protected override void Run(in StateInfo state)
    {
        if (costTm >= totalTm)
        {
            Go(Enemy.StateType.ClimbOver);
            return;
        }
        costTm += Time.Step;
        target.DomoveY(climbSpeed);
        target.DoMove(speedZ, false);
    }
}
