namespace Game.Battle;

/// <summary>The attack in the sky that a hero shares with a boss: the ascent, the taps, and the final strike down.</summary>
public sealed class AnimatorPlayerQTE : AttackBehaviour
{
    /// <summary>Seconds in the sky before the taps begin.</summary>
    public float skyTm = 0.8f;

    private NormalSkill? skill;
    private float skyStartTime;
    private bool isSetQteUp;
    private bool sendMoveToGround;

    protected override PlayerStateType OwnState => PlayerStateType.QTE;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        if (state.IsName("QTE.Start"))
        {
            isSetQteUp = false;
            skill = target.qteStartSkill;
        }
        else if (state.IsName("QTE.End"))
        {
            sendMoveToGround = false;
            skill = target.qteEndSkill;
        }
        else
        {
            return;
        }
        BeginAttack(skill);
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (state.IsName("QTE.Start"))
        {
            if (!isSetQteUp && state.NormalisedTime >= 1)
            {
                isSetQteUp = true;
                skyStartTime = Time.Now;
                Send(new BossQTEEvent(BossQTEStep.StartUp));
            }
            if (!isSetQteUp || Time.Now < skyStartTime + skyTm || !IsOver(skill)) return;
            animator.Play("QTE.Mid");
            Send(new BossQTEEvent(BossQTEStep.MidStart));
        }
        else if (state.IsName("QTE.End"))
        {
            if (skill != null) target.SetAnimationSpeed(skill.SpeedAt(state.NormalisedTime));
            if (!IsOver(skill)) return;
            if (!sendMoveToGround)
            {
                sendMoveToGround = true;
                target.SetAnimationSpeed(1);
                Send(new BossQTEEvent(BossQTEStep.MoveToGround));
                CameraManager.Instance?.SnapToTarget();
            }
            else if (target.IsGround)
            {
                EnterState(PlayerStateType.Move);
            }
        }
        else if (!state.IsName("QTE.Mid") && state.NormalisedTime >= 1)
        {
            animator.Play("QTE.Mid");
        }
    }

    protected override void Exit(Animator animator, in StateInfo state)
    {
        if (target.StateType != OwnState) StateExit(animator);
    }

    protected override void StateExit(Animator animator)
    {
        if (!TryBeginExit()) return;
        target.SetAnimationSpeed(1);
        CancelAttack(skill);
    }
}
