namespace Game.Battle;

/// <summary>Runs to the hero until it can attack.</summary>
public sealed class MoveToAttackNormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.MoveToAttack;

    protected override void UpdateState(in StateInfo state)
    {
        var hasNewState = target.IsOnSameBoard(Hero?.curGroundBoard) ? target.SetAttack() : target.SetFindSpring();
        if (hasNewState) return;
        target.SetRotationToTarget();
        target.moveSpeed = target.runSpeed;
        target.DoMove(target.moveSpeed);
    }
}
