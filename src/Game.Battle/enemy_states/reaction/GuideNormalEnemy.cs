namespace Game.Battle;

/// <summary>Thrown by a spring. A monster that lands within reach of the hero attacks at once.</summary>
public sealed class GuideNormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.Guide;

    protected override void UpdateState(in StateInfo state)
    {
        if (!target.isGuiding && target.IsGround) AfterGuide();
    }

    private void AfterGuide()
    {
        var distance = MathF.Abs(target.DistanceToPlayer);
        // Poison may have killed it in flight.
        if (target.curHp <= 0) EnterState(Enemy.StateType.Dead);
        else if (!target.IsOnSameBoard(Hero?.curGroundBoard)) EnterState(Enemy.StateType.Move);
        else if (target.isIgnoreCd) EnterState(Enemy.StateType.MoveToAttack);
        else if (distance < target.attackRadius && target.AttackCDjudge()) EnterState(Enemy.StateType.Attack);
        else if (distance < target.skillRadius && target.SkillCDjudge()) EnterState(Enemy.StateType.Skill);
        else EnterState(Enemy.StateType.Move);
    }
}
