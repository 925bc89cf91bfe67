namespace Game.Battle;

/// <summary>A state that only one kind of monster has: one attack, played to its end.</summary>
public abstract class SingleAttackBehaviour : EnemyAttackBehaviour
{
    protected abstract NormalSkill? Part { get; }

    protected override void Enter(in StateInfo state)
    {
        exitOnce = false;
        attack = Part;
        StateEnter();
        attack?.Object.Show();
        Aim();
    }

    protected override void Run(in StateInfo state)
    {
        target.animator.speed = attack?.SpeedAt(state.NormalisedTime) ?? 1;
        if (attack != null ? !IsOver(attack) : state.NormalisedTime < 1) return;
        target.animator.speed = 1;
        AfterPart();
    }

    protected virtual void StateEnter() { }
    protected abstract void AfterPart();
}
