namespace Game.Battle;

/// <summary>Adapts the speed of the walking animation to the monster's real speed.</summary>
public abstract partial class Enemy
{
    private const float SlowestSteps = 0.5f;
    private const float QuickestSteps = 2.4f;
    private const float Standing = 0.05f;

    private IReadOnlyDictionary<string, StateRow>? gaits;
    private float lastZ;
    private bool isSpeedSynced;

    private void FindGaits()
    {
        if (GetInChildren<Figure>(true)?.model is { } model) gaits = StateTable.Of(model.Path)?.Rows;
    }

    private void SyncAnimationSpeed()
    {
        var speed = MathF.Abs(Transform.Position.Z - lastZ) / Math.Max(Time.Step, 0.001f);
        lastZ = Transform.Position.Z;
        if (gaits == null || isStopAnimator || GaitOf(animaInfo) is not { } name) return;
        var pace = gaits.GetValueOrDefault(name)?.Pace ?? 0;
        animator.speed = pace <= 0 || speed < Standing ? 1 : Math.Clamp(speed / pace, SlowestSteps, QuickestSteps);
        isSpeedSynced = true;
    }

    /// <summary>Other animations, such as a hit or the death, have their own speed.</summary>
    private void EndStep()
    {
        if (isSpeedSynced && !IsFrozen) animator.speed = 1;
        isSpeedSynced = false;
    }

    /// <summary>Name of the walking or running clip that plays; null in other states.</summary>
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
