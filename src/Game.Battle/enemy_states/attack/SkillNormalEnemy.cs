namespace Game.Battle;

/// <summary>A skill: its wind-up, its main part with all repetitions, and its finish. One behaviour serves all of its animations.</summary>
public class SkillNormalEnemy : EnemyAttackBehaviour
{
    protected CommonSkill? skill;
    protected NormalSkill? curSkill;
    private bool isSkillEnter;
    /// <summary>Whether the next animation belongs to the same skill.</summary>
    private bool isPlayingNextPart;
    private int remainingRepeats;

    protected override Enemy.StateType OwnState => Enemy.StateType.Skill;

    protected override void Enter(in StateInfo state)
    {
        skill = target.skills.ElementAtOrDefault(target.CurSkill);
        if (skill == null) return;
        var step = GetStep(state);
        if (step != SkillStep.None)
        {
            curSkill = GetPart(step);
            target.curSkillStep = step;
        }
        // Not if the monster has died or fallen in the meantime: its new state must stay.
        if (step == SkillStep.Mid && target.curStateType == OwnState) target.animator.SetInt("StateI", -1);
        if (!isSkillEnter) BeginSkill(skill);
        curSkill?.Object.Show();
        AimAtTarget();
        // Read after the part was shown, because the part may set this value itself; and only the first time.
        if (step == SkillStep.Mid && remainingRepeats < 0) remainingRepeats = curSkill?.executeTimes ?? 1;
    }

    protected override void UpdateState(in StateInfo state)
    {
        StateUpdate();
        if (target.curStateType != OwnState || (curSkill == null && target.curSkillStep == SkillStep.None)) return;
        target.animator.speed = curSkill?.SpeedAt(state.NormalisedTime) ?? 1;
        if (!IsOver(curSkill)) return;
        if (target.curSkillStep == SkillStep.Mid) remainingRepeats--;
        switch (target.curSkillStep)
        {
            case SkillStep.Pre when ContinuesWith(SkillStep.Mid):
                PlayPart("Skill");
                break;
            case SkillStep.Mid when remainingRepeats > 0:
                PlayPart("Skill");
                break;
            case SkillStep.Mid when ContinuesWith(SkillStep.End):
                PlayPart("SkillEnd");
                break;
            case SkillStep.Pre or SkillStep.Mid or SkillStep.End:
                target.animator.speed = 1;
                AfterSkill();
                break;
        }
    }

    protected virtual void StateEnter() => target.LookTarget();

    /// <summary>Whether the skill goes on with its main part, or with its finish.</summary>
    protected virtual bool ContinuesWith(SkillStep nextStep) => GetPart(nextStep) is { isSkipNextSkill: false };

    protected NormalSkill? GetPart(SkillStep step) => step switch
    {
        SkillStep.Pre => skill?.PreSkill,
        SkillStep.Mid => skill?.MidSkill,
        _ => skill?.EndSkill,
    };

    protected virtual void StateUpdate() { }

    protected virtual void AfterSkill()
    {
        target.curSkillStep = SkillStep.None;
        ChooseNextAction(skill?.MidSkill?.provocativeRate ?? 0);
    }

    protected override void Exit()
    {
        if (!isPlayingNextPart || target.curStateType != OwnState) StateExit();
        isPlayingNextPart = false;
    }

    protected override void StateExit()
    {
        if (exitOnce) return;
        exitOnce = true;
        if (!target.IsFrozen) target.animator.speed = 1;
        if (!IsOver(curSkill) && skill != null)
        {
            foreach (var part in skill.Parts) part.InterruptSkill();
            curSkill!.Object.Hide();
        }
        isSkillEnter = false;
    }

    /// <summary>Returns the part of the skill to which the animation belongs.</summary>
    private SkillStep GetStep(in StateInfo state)
    {
        if (state.IsName(NumberedNames.Get("SkillPre", target.CurSkill))) return SkillStep.Pre;
        if (state.IsName(NumberedNames.Get("Skill", target.CurSkill))) return SkillStep.Mid;
        if (state.IsName(NumberedNames.Get("SkillEnd", target.CurSkill))) return SkillStep.End;
        return SkillStep.None;
    }

    private void BeginSkill(CommonSkill newSkill)
    {
        isSkillEnter = true;
        exitOnce = false;
        remainingRepeats = -1;
        newSkill.StartCooldown();
        Hero?.SetDodge(isStart: true, target, target.skillRadius);
        StateEnter();
    }

    private void PlayPart(string animationPrefix)
    {
        target.animator.speed = 1;
        isPlayingNextPart = true;
        target.animator.Play(NumberedNames.Get(animationPrefix, target.CurSkill));
    }
}
