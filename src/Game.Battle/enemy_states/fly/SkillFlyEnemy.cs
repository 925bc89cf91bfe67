namespace Game.Battle;

/// <summary>Attacks from where it flies, then flies on.</summary>
public sealed class SkillFlyEnemy : SkillNormalEnemy
{
    private FlyEnemy flyEnemy => (FlyEnemy)target;

    protected override void StateEnter() { }

    protected override void AfterSkill()
    {
        if (!flyEnemy.isFormation && target.IsGravity)
        {
            base.AfterSkill();
            return;
        }
        target.curSkillStep = SkillStep.None;
        EnterState(flyEnemy.isFormation ? Enemy.StateType.Formation : Enemy.StateType.Fly);
        if (flyEnemy.isFormation) FlyEnemyManager.mInstance?.SetMoveAway();
    }
}
