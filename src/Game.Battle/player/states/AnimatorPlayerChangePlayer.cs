namespace Game.Battle;

/// <summary>A hero lands in the middle of the fight, with an attack of his own.</summary>
public sealed class AnimatorPlayerChangePlayer : AttackBehaviour
{
    private NormalSkill? changePlayerSkill;

    protected override PlayerStateType OwnState => PlayerStateType.ChangePlayer;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        target.SetBody(true);
        changePlayerSkill = target.changePlayerSkill;
        BeginAttack(changePlayerSkill);
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (state.NormalisedTime >= 1) EnterState(PlayerStateType.Move);
    }

    protected override void StateExit(Animator animator)
    {
        if (TryBeginExit()) CancelAttack(changePlayerSkill);
    }
}
