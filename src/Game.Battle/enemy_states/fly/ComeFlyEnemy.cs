using System.Numerics;

namespace Game.Battle;

/// <summary>Appears in the air, on the hero's lane.</summary>
public sealed class ComeFlyEnemy : EnemyBehaviour
{
    private const float HeightAboveGround = 1;

    public SoundClip? comeAC;

    protected override Enemy.StateType OwnState => Enemy.StateType.Come;

    protected override void Enter(in StateInfo state)
    {
        var position = target.Transform.Position;
        var laneX = Hero?.Transform.Position.X ?? position.X;
        target.Transform.Position = new Vector3(laneX, RoleBase.GetPoint(position).Y + HeightAboveGround, position.Z);
        target.LookTarget();
        target.IsGravity = false;
        target.IsBorned = true;
        PlaySound(comeAC);
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime >= 1) EnterState(Enemy.StateType.Fly);
    }
}
