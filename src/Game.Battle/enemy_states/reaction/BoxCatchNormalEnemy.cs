namespace Game.Battle;

/// <summary>Held by the hero's finisher, which throws the monster out again.</summary>
public sealed class BoxCatchNormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.BoxCatch;

    /// <summary>A freeze or a shield may have absorbed the hit that throws the monster out.</summary>
    protected override void UpdateState(in StateInfo state)
    {
        if (!target.isAdsorptionState && !target.IsFrozen) target.SetBack();
    }
}
