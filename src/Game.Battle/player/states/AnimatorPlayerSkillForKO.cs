namespace Game.Battle;

/// <summary>The finisher on a beaten monster, and the beam.</summary>
public sealed class AnimatorPlayerSkillForKO : AttackBehaviour
{
    private CommonSkill? skill;
    private NormalSkill? curSkill;

    protected override PlayerStateType OwnState => PlayerStateType.SkillForKO;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        var variant = target.curSkillIForKO;
        if (curSkill == null || IsNewSkill)
        {
            Battle?.SetEnemyBlock(true);
            if (Battle is { KOEnemy: { } beatenEnemy }) target.ChangeRotation(beatenEnemy.Transform.Position.Z > target.Transform.Position.Z);
        }
        skill = target.skillsForKO.ElementAtOrDefault(variant);
        var isPre = state.IsName(NumberedNames.Get("SkillPre", variant));
        curSkill = isPre ? skill?.PreSkill : skill?.MidSkill;
        target.curSkillStep = isPre ? SkillStep.Pre : SkillStep.Mid;
        if (!isPre && target.StateType == OwnState) animator.SetInt("StateI", -1);
        BeginAttack(curSkill);
        target.IsGravity = false;
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (curSkill == null)
        {
            StateExit(animator);
            return;
        }
        UpdateAttackSpeed(state, curSkill);
        if (!target.IsGravity && state.NormalisedTime > curSkill.gravityAnimatime) target.IsGravity = true;
        if (!IsOver(curSkill)) return;
        if (target.curSkillStep == SkillStep.Pre)
        {
            animator.Play("SkillForKO." + NumberedNames.Get("Skill", target.curSkillIForKO));
            return;
        }
        target.IsGravity = true;
        target.SetAnimationSpeed(1);
        target.curSkillStep = SkillStep.None;
        EnterState(PlayerStateType.Move);
    }

    protected override void Exit(Animator animator, in StateInfo state)
    {
        // The wind-up is followed by the main part, so the finisher isn't over yet.
        if (target.StateType != OwnState) StateExit(animator);
    }

    protected override void StateExit(Animator animator)
    {
        if (!TryBeginExit()) return;
        target.SetAnimationSpeed(1);
        target.IsGravity = true;
        Battle?.SetEnemyBlock(false);
        // Ends the skill with all its parts, which may still hold the monster.
        CancelAttack(skill, curSkill);
        if (target.curSkillIForKO == 0 && Battle is { } battle) battle.KOEnemy = null;
        curSkill = null;
    }
}
