namespace Game.Battle;

/// <summary>Thrown by a spring. A monster that lands within reach of the hero attacks at once.</summary>
public sealed class GuideNormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.Guide;

    protected override void Run(in StateInfo state)
    {
        if (!target.isGuiding && target.IsGround) AfterGuide();
    }

    private void AfterGuide()
    {
        var distance = MathF.Abs(target.DistanceToPlayer);
        // Poison may have killed it in flight.
        if (target.curHp <= 0) Go(Enemy.StateType.Dead);
        else if (!target.IsOnSameBoard(Hero?.curGroundBoard)) Go(Enemy.StateType.Move);
        else if (target.isIgnoreCd) Go(Enemy.StateType.MoveToAttack);
        else if (distance < target.attackRadius && target.AttackCDjudge()) Go(Enemy.StateType.Attack);
        else if (distance < target.skillRadius && target.SkillCDjudge()) Go(Enemy.StateType.Skill);
        else Go(Enemy.StateType.Move);
    }
}
