namespace Game.Battle;

/// <summary>Moves a bullet along a curve, turned in the direction of flight.</summary>
public sealed class ParabolaBullet : Component
{
    /// <summary>Start, peak and end of the curve.</summary>
    public Transform[] targets = [];

    /// <summary>Share of the curve's length along the lane that it flies.</summary>
    public float LengthFraction { get; set; } = 1;

    private Tween? tween;

    protected override void OnEnabled()
    {
        if (targets.Length < 3 || Get<EffectCollider>() is not { } bullet) return;
        var curve = MyBezier.GetBezier(targets);
        for (var i = 0; i < curve.Length; i++) curve[i].Z = float.Lerp(curve[0].Z, curve[i].Z, LengthFraction);
        tween = PathBase.FollowPath(Transform, curve, bullet.autoDestroyDelayTime, turnsAlong: true);
    }

    protected override void OnDisabled() => tween?.Kill(complete: true);
}
