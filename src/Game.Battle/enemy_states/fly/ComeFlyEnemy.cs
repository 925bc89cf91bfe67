using System.Numerics;

namespace Game.Battle;

/// <summary>Appears in the air, on the hero's lane.</summary>
public sealed class ComeFlyEnemy : EnemyBehaviour
{
    private const float AboveGround = 1;

    public SoundClip? comeAC;

    protected override Enemy.StateType Own => Enemy.StateType.Come;

    protected override void Enter(in StateInfo state)
    {
        var place = target.Transform.Position;
        target.Transform.Position = new Vector3(Hero?.Transform.Position.X ?? place.X, RoleBase.GetPoint(place).Y + AboveGround, place.Z);
        target.LookTarget();
        target.IsGravity = false;
        target.IsBorned = true;
        Play(comeAC);
    }

    protected override void Run(in StateInfo state)
    {
        if (state.NormalisedTime >= 1) Go(Enemy.StateType.Fly);
    }
}
