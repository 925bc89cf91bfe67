namespace Game;

/// <summary>Something that only one family does: one attack, played to its end.</summary>
public abstract class PartBehaviour : ActionBehaviour
{
    private NormalSkill? part;

    protected abstract NormalSkill? Part { get; }

    protected override void Enter(in StateInfo state)
    {
        exitOnce = false;
        part = Part;
        StateEnter();
        part?.Object.Show();
        Aim();
    }

    protected override void Run(in StateInfo state)
    {
        target.animator.speed = part?.SpeedAt(state.NormalisedTime) ?? 1;
        if (part != null ? !IsOver(part) : state.NormalisedTime < 1) return;
        target.animator.speed = 1;
        AfterPart();
    }

    protected override void Exit() => StateExit();

    protected override void StateExit()
    {
        if (exitOnce) return;
        exitOnce = true;
        if (!target.IsFrozen) target.animator.speed = 1;
        PutAway(part);
    }

    protected virtual void StateEnter() { }
    protected abstract void AfterPart();
}
