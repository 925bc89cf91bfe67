namespace Game.Battle;

/// <summary>A skill, from its wind-up through its main part to its finish. One behaviour serves all of its states.</summary>
public sealed class AnimatorPlayerSkill : AttackBehaviour
{
    private const float BreakableUntil = 0.05f;
    private const int Unbreakable = 2;

    private CommonSkill? skill;
    private NormalSkill? curSkill;
    /// <summary>Whether a skill has begun and hasn't been cleaned up yet.</summary>
    private bool isSkillEnter;
    /// <summary>The animation ends only to be continued: with another round of the held part, or with the next part of the skill.</summary>
    private bool isLooping, isHandingOver;

    protected override PlayerStateType Own => PlayerStateType.Skill;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        if (IsNewSkill) isSkillEnter = isLooping = isHandingOver = false;
        if (isLooping)
        {
            isLooping = false;
            return;
        }
        var slot = target.CurSkill;
        skill = target.skills.ElementAtOrDefault(slot);
        if (skill == null) return;
        if (state.IsName(NumberedNames.Get("SkillPre", slot))) Begin(skill.PreSkill, SkillStep.Pre);
        else if (state.IsName(NumberedNames.Get("SkillEnd", slot))) Begin(skill.EndSkill, SkillStep.End);
        else
        {
            // Not if the hero has died in this very step: his new state must stay.
            if (target.StateType == Own) animator.SetInt("StateI", -1);
            Begin(skill.MidSkill, SkillStep.Mid);
        }
    }

    protected override void Run(Animator animator, in StateInfo state)
    {
        if (skill == null) return;
        Pace(state, curSkill);
        if (curSkill != null && state.NormalisedTime > curSkill.gravityAnimatime) target.IsGravity = true;
        if (target.curSkillStep != SkillStep.End && state.NormalisedTime >= BreakableUntil) skill.isCanBeBreak = false;
        if (IsOver(curSkill)) NextPart(animator);
        else LoopHeldPart(animator, state);
        if (target.beDead() && target.StateType == Own) Go(PlayerStateType.Dead);
    }

    public void AfterSkill()
    {
        target.curSkillStep = SkillStep.None;
        var ended = target.CurSkill;
        if (target.willSkillI >= 0)
        {
            target.CurSkill = target.willSkillI;
            target.willSkillI = -1;
            target.skills[target.CurSkill].StartCooldown();
            if (target.IsUser) UGameEventDispatcher.dispatcherEvent(target, new StartSkillCD(target.ButtonOf(target.CurSkill)));
            target.CallCompanion();
            Go(PlayerStateType.Skill);
        }
        else
        {
            Go(PlayerStateType.Move);
        }
        if (target.beDead()) Go(PlayerStateType.Dead);
        if (ended == Companion.Skill && Battle is { } battle) (battle.isPetSkilling, battle.isPVPPetSkilling) = (false, false);
    }

    protected override void Exit(Animator animator, in StateInfo state)
    {
        if (isLooping && target.StateType == Own) return;
        isLooping = false;
        // If the next part of the same skill follows, the skill isn't over.
        if (target.StateType != Own || !isHandingOver) StateExit(animator);
        isHandingOver = false;
    }

    protected override void StateExit(Animator animator)
    {
        if (!isSkillEnter || !TryBeginExit()) return;
        target.SetPace(1);
        target.IsGravity = true;
        CancelAttack(skill, curSkill);
        Battle?.SetEnemyBlock(false);
        target.isSkillEnter = isSkillEnter = false;
        // Computer rivals that dodge a skill wait for this event.
        if (!target.CheckWhenSkillEnd()) UGameEventDispatcher.dispatcherEvent(target, new PlayerSkillEvent(-1));
        if (target.ReportsPvp) SendAsHero(EventTags.PVPPlayerEndSkill);
        if (target.beDead() && target.StateType is not (PlayerStateType.Dead or PlayerStateType.WillDead or PlayerStateType.Relive)) Go(PlayerStateType.Dead);
    }

    private void Begin(NormalSkill? part, SkillStep step)
    {
        curSkill = part;
        target.curSkillStep = step;
        if (!isSkillEnter)
        {
            isSkillEnter = true;
            Battle?.SetEnemyBlock(true);
            if (target.CurSkill != Unbreakable) skill!.isCanBeBreak = true;
            UGameEventDispatcher.dispatcherEvent(target, new PlayerSkillEvent(skill!.MidSkill?.skillRadius ?? 0));
            target.InitSkillEffect();
            ReleasePassives(target.CurSkill + 1);
        }
        Begin(curSkill);
        target.IsGravity = false;
    }

    private void LoopHeldPart(Animator animator, in StateInfo state)
    {
        if (isLooping || !target.isCharge || curSkill?.held is not { } held || state.NormalisedTime < held.To) return;
        isLooping = true;
        animator.Play(state.Name, held.From);
    }

    private void NextPart(Animator animator)
    {
        var slot = target.CurSkill;
        switch (target.curSkillStep)
        {
            case SkillStep.Pre when curSkill is { isSkipNextSkill: false }:
                PlayPart(animator, NumberedNames.Get("Skill", slot));
                break;
            case SkillStep.Pre or SkillStep.Mid when skill!.EndSkill != null:
                target.IsGravity = true;
                target.SetPace(1);
                PlayPart(animator, NumberedNames.Get("SkillEnd", slot));
                break;
            default:
                target.IsGravity = true;
                target.SetPace(1);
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
