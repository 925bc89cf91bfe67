namespace Game.Battle;

/// <summary>Held in the middle of a black hole, and turned with it.</summary>
public sealed class FollowNormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.Follow;

    protected override void Enter(in StateInfo state) => target.IsGravity = false;

    protected override void Run(in StateInfo state)
    {
        if (!target.blackHole.Exists())
        {
            target.SetAttract(null, false, 0, 0, false);
            return;
        }
        var middle = target.blackHole!.MiddleCenterTF;
        (target.Transform.Position, target.Transform.Rotation) = (middle.Position, middle.Rotation);
    }

    protected override void Exit() => target.IsGravity = true;
}
