namespace Game.Battle;

/// <summary>Held in the middle of a black hole, and turned with it.</summary>
public sealed class FollowNormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.Follow;

    protected override void Enter(in StateInfo state) => target.IsGravity = false;

    protected override void UpdateState(in StateInfo state)
    {
        if (!target.blackHole.Exists())
        {
            target.SetAttract(null, false, 0, 0, false);
            return;
        }
        var center = target.blackHole!.MiddleCenterTF;
        (target.Transform.Position, target.Transform.Rotation) = (center.Position, center.Rotation);
    }

    protected override void Exit() => target.IsGravity = true;
}
