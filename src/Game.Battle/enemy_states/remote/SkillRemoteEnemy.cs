namespace Game.Battle;

public sealed class SkillRemoteEnemy : SkillNormalEnemy
{
    protected override void AfterSkill()
    {
        if (!((RemoteEnemy)target).isFormation)
        {
            base.AfterSkill();
            return;
        }
        target.curSkillStep = SkillStep.None;
        EnterState(Enemy.StateType.MoveBottom);
    }
}
