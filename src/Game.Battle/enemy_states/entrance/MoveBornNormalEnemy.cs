namespace Game.Battle;

/// <summary>One leg of an entrance path. The path moves the monster.</summary>
public sealed class MoveBornNormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.MoveBorn;

    protected override void Enter(in StateInfo state) => target.moveBornSkills.ElementAtOrDefault((int)target.moveBornType)?.Object.Show();
}
