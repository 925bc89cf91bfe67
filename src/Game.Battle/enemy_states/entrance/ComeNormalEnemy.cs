using System.Numerics;

namespace Game.Battle;

/// <summary>The monster's entrance.</summary>
public class ComeNormalEnemy : EnemyBehaviour
{
    public bool isFaceScreen;
    public SoundClip? comeAC;

    protected override Enemy.StateType Own => Enemy.StateType.Come;

    protected override void Enter(in StateInfo state)
    {
        Play(comeAC);
        StateEnter();
        TakeLane();
    }

    protected override void Run(in StateInfo state)
    {
        if (state.NormalisedTime < 1) return;
        if (target.category == EnemyCategory.Boss) TakeLane();
        if (target.IsBorned) target.LookTarget();
        AfterCome();
    }

    protected virtual void StateEnter()
    {
        if (isFaceScreen) target.Rotate(Vector3.UnitX);
        else target.LookTarget();
    }

    protected virtual void AfterCome() => Go(target.IsBorned ? Enemy.StateType.Move : Enemy.StateType.MoveToTrack);

    private void TakeLane()
    {
        if (target.GetIsOnTrack()) (target.IsBorned, target.moveMode) = (true, Enemy.MoveMode.Stop);
        SetGait(target.GetIsOnTrack() ? 0 : 1);
    }
}
