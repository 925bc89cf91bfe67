namespace Game.Battle;

/// <summary>Its feet keep to the ground: the steps of a gait are played as fast as it really goes.</summary>
public abstract partial class Enemy
{
    private const float SlowestSteps = 0.5f;
    private const float QuickestSteps = 2.4f;
    private const float Standing = 0.05f;

    private IReadOnlyDictionary<string, StateRow>? gaits;
    private float lastZ;
    private bool isKeepingStep;

    private void FindGaits()
    {
        if (GetInChildren<Figure>(true)?.model is { } model) gaits = StateTable.Of(model.Path)?.Rows;
    }

    private void KeepStep()
    {
        var speed = MathF.Abs(Transform.Position.Z - lastZ) / Math.Max(Time.Step, 0.001f);
        lastZ = Transform.Position.Z;
        if (gaits == null || isStopAnimator || GaitOf(animaInfo) is not { } name) return;
        var pace = gaits.GetValueOrDefault(name)?.Pace ?? 0;
        animator.speed = pace <= 0 || speed < Standing ? 1 : Math.Clamp(speed / pace, SlowestSteps, QuickestSteps);
        isKeepingStep = true;
    }

    /// <summary>Whatever follows a gait has its own speed: a blow that he takes, his death.</summary>
    private void EndStep()
    {
        if (isKeepingStep && !IsFrozen) animator.speed = 1;
        isKeepingStep = false;
    }

    /// <summary>The row of the clip that it walks or runs in; null while it does something else.</summary>
    private string? GaitOf(in StateInfo state) => curStateType switch
    {
        StateType.Move when state.IsName("Move") => animator.GetFloat("Forward") switch { < 0.5f => "Move.Idle", < 1.5f => "Move.Walk", _ => "Move.Run" },
        StateType.MoveToAttack when state.IsName("MoveToAttack") => "Move.Run",
        StateType.MoveToSpring when state.IsName("MoveToSpring") => "Move.Run",
        StateType.ComeProvoke when state.IsName("ComeProvoke") => "Move.Run",
        StateType.Back when state.IsName("Back") => "Move.Walk",
        StateType.GoAway when state.IsName("GoAway") => "Move.Walk",
        _ => null,
    };
}
