namespace Game.Battle;

/// <summary>A skill, from its wind-up through its main part to its finish. One behaviour serves all of its states.</summary>
public sealed class AnimatorPlayerSkill : AttackBehaviour
{
    private const float MaxBreakableProgress = 0.05f;
    private const int UnbreakableSkill = 2;

    private CommonSkill? skill;
    private NormalSkill? curSkill;
    /// <summary>Whether a skill has begun and hasn't been cleaned up yet.</summary>
    private bool isSkillEnter;
    /// <summary>The animation ends only to repeat the held part.</summary>
    private bool isLooping;
    /// <summary>The animation ends only to continue with the next part of the skill.</summary>
    private bool isHandingOver;

    protected override PlayerStateType OwnState => PlayerStateType.Skill;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        if (IsNewSkill)
        {
            isSkillEnter = false;
            isLooping = false;
            isHandingOver = false;
        }
        if (isLooping)
        {
            isLooping = false;
            return;
        }
        var skillIndex = target.CurSkill;
        skill = target.skills.ElementAtOrDefault(skillIndex);
        if (skill == null) return;
        if (state.IsName(NumberedNames.Get("SkillPre", skillIndex)))
        {
            BeginPart(skill.PreSkill, SkillStep.Pre);
        }
        else if (state.IsName(NumberedNames.Get("SkillEnd", skillIndex)))
        {
            BeginPart(skill.EndSkill, SkillStep.End);
        }
        else
        {
            // Not if the hero has died in this very step: his new state must stay.
            if (target.StateType == OwnState) animator.SetInt("StateI", -1);
            BeginPart(skill.MidSkill, SkillStep.Mid);
        }
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (skill == null) return;
        UpdateAttackSpeed(state, curSkill);
        if (curSkill != null && state.NormalisedTime > curSkill.gravityAnimatime) target.IsGravity = true;
        if (target.curSkillStep != SkillStep.End && state.NormalisedTime >= MaxBreakableProgress) skill.isCanBeBreak = false;
        if (IsOver(curSkill)) PlayNextPart(animator);
        else LoopHeldPart(animator, state);
        if (target.beDead() && target.StateType == OwnState) EnterState(PlayerStateType.Dead);
    }

    public void AfterSkill()
    {
        target.curSkillStep = SkillStep.None;
        var endedSkill = target.CurSkill;
        if (target.willSkillI >= 0)
        {
            target.CurSkill = target.willSkillI;
            target.willSkillI = -1;
            target.skills[target.CurSkill].StartCooldown();
            if (target.IsUser) UGameEventDispatcher.dispatcherEvent(target, new StartSkillCD(target.ButtonOf(target.CurSkill)));
            target.CallCompanion();
            EnterState(PlayerStateType.Skill);
        }
        else
        {
            EnterState(PlayerStateType.Move);
        }
        if (target.beDead()) EnterState(PlayerStateType.Dead);
        if (endedSkill == Companion.Skill && Battle is { } battle)
        {
            battle.isPetSkilling = false;
            battle.isPVPPetSkilling = false;
        }
    }

    protected override void Exit(Animator animator, in StateInfo state)
    {
        if (isLooping && target.StateType == OwnState) return;
        isLooping = false;
        // If the next part of the same skill follows, the skill isn't over.
        if (target.StateType != OwnState || !isHandingOver) StateExit(animator);
        isHandingOver = false;
    }

    protected override void StateExit(Animator animator)
    {
        if (!isSkillEnter || !TryBeginExit()) return;
        target.SetAnimationSpeed(1);
        target.IsGravity = true;
        CancelAttack(skill, curSkill);
        Battle?.SetEnemyBlock(false);
        isSkillEnter = false;
        target.isSkillEnter = false;
        // Computer rivals that dodge a skill wait for this event.
        if (!target.CheckWhenSkillEnd()) UGameEventDispatcher.dispatcherEvent(target, new PlayerSkillEvent(Player.SkillOver));
        if (target.ReportsPvp) SendAsHero(EventTags.PVPPlayerEndSkill);
        var isDeathHandled = target.StateType is PlayerStateType.Dead or PlayerStateType.WillDead or PlayerStateType.Relive;
        if (target.beDead() && !isDeathHandled) EnterState(PlayerStateType.Dead);
    }

    private void BeginPart(NormalSkill? part, SkillStep step)
    {
        curSkill = part;
        target.curSkillStep = step;
        if (!isSkillEnter)
        {
            isSkillEnter = true;
            Battle?.SetEnemyBlock(true);
            if (target.CurSkill != UnbreakableSkill) skill!.isCanBeBreak = true;
            UGameEventDispatcher.dispatcherEvent(target, new PlayerSkillEvent(skill!.MidSkill?.skillRadius ?? 0));
            target.InitSkillEffect();
            ReleasePassives(target.CurSkill + 1);
        }
        BeginAttack(curSkill);
        target.IsGravity = false;
    }

    private void LoopHeldPart(Animator animator, in StateInfo state)
    {
        if (isLooping || !target.isCharge || curSkill?.heldLoop is not { } heldLoop || state.NormalisedTime < heldLoop.To) return;
        isLooping = true;
        animator.Play(state.Name, heldLoop.From);
    }

    private void PlayNextPart(Animator animator)
    {
        var skillIndex = target.CurSkill;
        switch (target.curSkillStep)
        {
            case SkillStep.Pre when curSkill is { isSkipNextSkill: false }:
                PlayPart(animator, NumberedNames.Get("Skill", skillIndex));
                break;
            case SkillStep.Pre or SkillStep.Mid when skill!.EndSkill != null:
                target.IsGravity = true;
                target.SetAnimationSpeed(1);
                PlayPart(animator, NumberedNames.Get("SkillEnd", skillIndex));
                break;
            default:
                target.IsGravity = true;
                target.SetAnimationSpeed(1);
                AfterSkill();
                break;
        }
    }

    private void PlayPart(Animator animator, string name)
    {
        isHandingOver = true;
        animator.Play(name);
    }
}
