namespace Game.Battle;

/// <summary>The dash that follows a dodge back.</summary>
public sealed class AnimatorPlayerRushAttack : AttackBehaviour
{
    private NormalSkill? rushAttack;

    protected override PlayerStateType OwnState => PlayerStateType.RushAttack;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        rushAttack = target.playerRushAttack;
        BeginAttack(rushAttack);
        Battle?.SetBlock(true);
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        UpdateAttackSpeed(state, rushAttack);
        if (IsOver(rushAttack)) EnterState(PlayerStateType.Move);
    }

    protected override void StateExit(Animator animator)
    {
        if (!TryBeginExit()) return;
        target.SetAnimationSpeed(1);
        Battle?.SetBlock(false);
        CancelAttack(rushAttack);
    }
}
