namespace Game.Battle;

/// <summary>Moves a bullet along a curve, turned in the direction of flight.</summary>
public sealed class ParabolaBullet : Component
{
    /// <summary>Start, peak and end of the curve.</summary>
    public Transform[] targets = [];

    private Tween? tween;

    protected override void OnEnabled()
    {
        if (targets.Length < 3 || Get<EffectCollider>() is not { } bullet) return;
        tween = PathBase.Follow(Transform, MyBezier.GetBezier(targets), bullet.autoDestroyDelayTime, turns: true);
    }

    protected override void OnDisabled() => tween?.Kill(complete: true);
}
