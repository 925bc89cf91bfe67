namespace Game.Battle;

/// <summary>Adapts the speed of the walking animation to the monster's real speed.</summary>
public abstract partial class Enemy
{
    private const float MinAnimationSpeed = 0.5f;
    private const float MaxAnimationSpeed = 2.4f;
    private const float StandingSpeed = 0.05f;

    private IReadOnlyDictionary<string, StateRow>? gaitRows;
    private float lastZ;
    private bool isSpeedSynced;

    private void FindGaits()
    {
        if (GetInChildren<Figure>(true)?.model is { } model) gaitRows = StateTable.Of(model.Path)?.Rows;
    }

    private void SyncAnimationSpeed()
    {
        var speed = MathF.Abs(Transform.Position.Z - lastZ) / Math.Max(Time.Step, 0.001f);
        lastZ = Transform.Position.Z;
        if (gaitRows == null || isStopAnimator || GetGaitName(animaInfo) is not { } gaitName) return;
        var pace = gaitRows.GetValueOrDefault(gaitName)?.MoveSpeed ?? 0;
        var isWalking = pace > 0 && speed >= StandingSpeed;
        animator.speed = isWalking ? Math.Clamp(speed / pace, MinAnimationSpeed, MaxAnimationSpeed) : 1;
        isSpeedSynced = true;
    }

    /// <summary>Other animations, such as a hit or the death, have their own speed.</summary>
    private void ResetAnimationSpeed()
    {
        if (isSpeedSynced && !IsFrozen) animator.speed = 1;
        isSpeedSynced = false;
    }

    /// <summary>Name of the walking or running clip that plays; null in other states.</summary>
    private string? GetGaitName(in StateInfo state) => curStateType switch
    {
        StateType.Move when state.IsName("Move") => animator.GetFloat("Forward") switch
        {
            < 0.5f => "Move.Idle",
            < 1.5f => "Move.Walk",
            _ => "Move.Run",
        },
        StateType.MoveToAttack when state.IsName("MoveToAttack") => "Move.Run",
        StateType.MoveToSpring when state.IsName("MoveToSpring") => "Move.Run",
        StateType.ComeProvoke when state.IsName("ComeProvoke") => "Move.Run",
        StateType.Back when state.IsName("Back") => "Move.Walk",
        StateType.GoAway when state.IsName("GoAway") => "Move.Walk",
        _ => null,
    };
}
