using System.Numerics;

namespace Game.Battle;

/// <summary>The monster's entrance.</summary>
public class ComeNormalEnemy : EnemyBehaviour
{
    public bool isFaceScreen;
    public SoundClip? comeAC;

    protected override Enemy.StateType OwnState => Enemy.StateType.Come;

    protected override void Enter(in StateInfo state)
    {
        PlaySound(comeAC);
        StateEnter();
        CheckLaneReached();
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime < 1) return;
        if (target.category == EnemyCategory.Boss) CheckLaneReached();
        if (target.IsBorned) target.LookTarget();
        AfterCome();
    }

    protected virtual void StateEnter()
    {
        if (isFaceScreen) target.Rotate(Vector3.UnitX);
        else target.LookTarget();
    }

    protected virtual void AfterCome() => EnterState(target.IsBorned ? Enemy.StateType.Move : Enemy.StateType.MoveToTrack);

    private void CheckLaneReached()
    {
        var isOnLane = target.GetIsOnTrack();
        if (isOnLane)
        {
            target.IsBorned = true;
            target.moveMode = Enemy.MoveMode.Stop;
        }
        SetGait(isOnLane ? 0 : 1);
    }
}
