using System.Numerics;

namespace Engine;

/// <summary>One step of a <see cref="TweenComponent"/>. All properties that it names change at the same time.</summary>
public sealed class TweenStep
{
    /// <summary>Moves to this local position.</summary>
    public Vector3? place;
    /// <summary>Moves by this much.</summary>
    public Vector3? move;
    public Vector3? scale;
    /// <summary>Rotates by so many degrees about the object's own axes.</summary>
    public Vector3? turn;
    public float? alpha;
    public Color? color;
    public float seconds = 0.3f;
    public float delay;
    public Ease ease;
    public Curve? curve;
    /// <summary>Begins together with the step before it.</summary>
    public bool along;

    internal void AddTo(Sequence sequence, SceneObject target)
    {
        var transform = target.Transform;
        // Only the first property waits for the step before; the others begin together with it.
        var waits = !along;
        if (place is { } position) Add(Tween.LocalPosition(transform, position, seconds));
        if (move is { } offset) Add(Tween.MoveBy(transform, offset, seconds));
        if (scale is { } size) Add(Tween.Scale(transform, size, seconds));
        if (turn is { } degrees) Add(Tween.LocalRotation(transform, degrees, seconds, RotationMode.Added));
        if (alpha == null && color == null) return;
        if (Fading.PartOf(target) is not { } part)
        {
            Log.Error($"{target} has nothing that fades");
            return;
        }
        if (color is { } tint) Add(Tween.Tint(part, tint, seconds));
        if (alpha is { } opacity) Add(Tween.Fade(part, opacity, seconds));

        void Add(Tween tween)
        {
            tween.Delayed(delay).Eased(ease);
            if (curve != null) tween.Eased(curve);
            if (waits) sequence.Then(tween);
            else sequence.Along(tween);
            waits = false;
        }
    }
}
