using System.Numerics;

namespace Game;

/// <summary>Carries a bullet along a curve, its nose ahead.</summary>
public sealed class ParabolaBullet : Component
{
    /// <summary>Start, peak and end of the curve.</summary>
    public Transform[] targets = [];

    private readonly Vector3[] realPoints = new Vector3[11];
    private Tween? tween;

    protected override void OnEnabled()
    {
        if (targets.Length < 3 || Get<EffectCollider>() is not { } bullet) return;
        var (from, over, to) = (targets[0].Position, targets[1].Position, targets[2].Position);
        for (var i = 0; i < realPoints.Length; i++)
        {
            var t = i / (realPoints.Length - 1f);
            realPoints[i] = Vector3.Lerp(Vector3.Lerp(from, over, t), Vector3.Lerp(over, to, t), t);
        }
        tween = Tween.Path(Transform, realPoints, bullet.autoDestroyDelayTime, TurnAhead).Eased(Ease.Linear);
    }

    protected override void OnDisabled() => tween?.Kill(complete: true);

    private void TurnAhead(int point)
    {
        if (point + 1 < realPoints.Length && realPoints[point + 1] != Transform.Position) Transform.LookAt(realPoints[point + 1]);
    }
}
