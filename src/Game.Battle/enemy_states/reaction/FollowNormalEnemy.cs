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
            target.SetAttract(null, attract: false, holeR: 0, attractR: 0, isUniformSpeed: false);
            return;
        }
        var center = target.blackHole!.MiddleCenterTF;
        target.Transform.Position = center.Position;
        target.Transform.Rotation = center.Rotation;
    }

    protected override void Exit() => target.IsGravity = true;
}
