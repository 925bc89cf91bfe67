using System.Numerics;

namespace Game.Battle;

/// <summary>An attack in the air. The hero stays there until the last one of the combo.</summary>
public sealed class AnimatorPlayerJumpAttack : AttackBehaviour
{
    private NormalSkill? skill;
    private bool isSendEvent;

    protected override PlayerStateType Own => PlayerStateType.JumpAttack;

    private bool IsLast => target.jumpAttackI + 1 >= target.Jumpattacks.Length;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        target.IsGravity = false;
        skill = target.Jumpattacks.ElementAtOrDefault(target.jumpAttackI);
        Begin(skill);
        isSendEvent = false;
    }

    protected override void Run(Animator animator, in StateInfo state)
    {
        var isOver = IsOver(skill);
        if (target.ReportsPvp && !isSendEvent && target.pvpBrain?.PressEndProgress is { } report && (isOver || state.NormalisedTime >= report))
        {
            isSendEvent = true;
            SendAsHero(EventTags.PVPPlayerEndAttack);
        }
        Pace(state, skill);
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
            Go(PlayerStateType.JumpAttack);
        }
        else if (!IsLast)
        {
            Fall(PlayerStateType.JumpFly);
        }
        else if (target.IsGround)
        {
            Fall(PlayerStateType.Move);
            target.SetDodgeActionEnd();
        }
    }

    protected override void StateExit(Animator animator)
    {
        if (!TryBeginExit()) return;
        target.SetPace(1);
        if (target.StateType != Own) (target.jumpAttackI, target.curJumpAtkTime) = (0, 0);
        if (IsOver(skill)) return;
        target.IsGravity = true;
        CancelAttack(skill);
    }

    private void Fall(PlayerStateType into)
    {
        target.AddForce(Vector3.Zero);
        target.IsGravity = true;
        Go(into);
    }
}
