using System.Numerics;

namespace Game.Battle;

/// <summary>An attack in the air. The hero stays there until the last one of the combo.</summary>
public sealed class AnimatorPlayerJumpAttack : AttackBehaviour
{
    private NormalSkill? skill;
    private bool isSendEvent;

    protected override PlayerStateType OwnState => PlayerStateType.JumpAttack;

    private bool IsLast => target.jumpAttackI + 1 >= target.Jumpattacks.Length;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        target.IsGravity = false;
        skill = target.Jumpattacks.ElementAtOrDefault(target.jumpAttackI);
        BeginAttack(skill);
        isSendEvent = false;
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        var isOver = IsOver(skill);
        var reportProgress = target.ReportsPvp && !isSendEvent ? target.pvpBrain?.PressEndProgress : null;
        if (reportProgress != null && (isOver || state.NormalisedTime >= reportProgress))
        {
            isSendEvent = true;
            SendAsHero(EventTags.PVPPlayerEndAttack);
        }
        UpdateAttackSpeed(state, skill);
        if (!target.IsGravity && IsLast && skill != null && state.NormalisedTime > skill.gravityAnimatime)
        {
            target.IsGravity = true;
            // The remaining speed of the jump would carry the hero up again.
            target.AddForce(Vector3.Zero);
        }
        if (!isOver) return;
        target.curJumpAtkTime = target.AttackBreakTime;
        if (target.willJumpAttack)
        {
            target.willJumpAttack = false;
            target.jumpAttackI++;
            EnterState(PlayerStateType.JumpAttack);
        }
        else if (!IsLast)
        {
            FallInto(PlayerStateType.JumpFly);
        }
        else if (target.IsGround)
        {
            FallInto(PlayerStateType.Move);
            target.SetDodgeActionEnd();
        }
    }

    protected override void StateExit(Animator animator)
    {
        if (!TryBeginExit()) return;
        target.SetAnimationSpeed(1);
        if (target.StateType != OwnState)
        {
            target.jumpAttackI = 0;
            target.curJumpAtkTime = 0;
        }
        if (IsOver(skill)) return;
        target.IsGravity = true;
        CancelAttack(skill);
    }

    private void FallInto(PlayerStateType nextState)
    {
        target.AddForce(Vector3.Zero);
        target.IsGravity = true;
        EnterState(nextState);
    }
}
