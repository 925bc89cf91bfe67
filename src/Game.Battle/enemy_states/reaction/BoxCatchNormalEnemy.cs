namespace Game.Battle;

/// <summary>Held by the hero's finisher, which throws it out again.</summary>
public sealed class BoxCatchNormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.BoxCatch;

    /// <summary>Ice or a shield may have taken the blow that throws it out.</summary>
    protected override void Run(in StateInfo state)
    {
        if (!target.isAdsorptionState && !target.IsFrozen) target.SetBack();
    }
}
