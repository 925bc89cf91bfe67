namespace Game.Battle;

/// <summary>The dash that follows a dodge back.</summary>
public sealed class AnimatorPlayerRushAttack : AttackBehaviour
{
    private NormalSkill? rushAttack;

    protected override PlayerStateType Own => PlayerStateType.RushAttack;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        rushAttack = target.playerRushAttack;
        Begin(rushAttack);
        Battle?.SetBlock(true);
    }

    protected override void Run(Animator animator, in StateInfo state)
    {
        Pace(state, rushAttack);
        if (IsOver(rushAttack)) Go(PlayerStateType.Move);
    }

    protected override void StateExit(Animator animator)
    {
        if (!TryBeginExit()) return;
        target.SetPace(1);
        Battle?.SetBlock(false);
        CancelAttack(rushAttack);
    }
}
