using System.Numerics;

namespace Engine;

/// <summary>Creates tweens of all kinds. Several tweens of one property run side by side; the one created last wins.</summary>
public abstract partial class Tween
{
    public static Tween Position(Transform target, Vector3 to, float seconds)
        => Change(target, () => target.Position, v => target.Position = v, to, seconds);

    public static Tween Position(Transform target, Axis axis, float to, float seconds)
        => Change(target, () => target.Position, v => target.Position = v, axis, to, seconds);

    public static Tween LocalPosition(Transform target, Vector3 to, float seconds)
        => Change(target, () => target.LocalPosition, v => target.LocalPosition = v, to, seconds);

    public static Tween LocalPosition(Transform target, Axis axis, float to, float seconds)
        => Change(target, () => target.LocalPosition, v => target.LocalPosition = v, axis, to, seconds);

    /// <summary>Moves by an offset, from the local position at which the object is when the tween begins.</summary>
    public static Tween MoveBy(Transform target, Vector3 offset, float seconds)
        => new ValueTween(target, () => Pack(target.LocalPosition), v => target.LocalPosition = v.AsVector3(), Pack(offset), seconds)
        {
            IsRelative = true,
        };

    /// <summary>The anchored position; z is the local depth.</summary>
    public static Tween AnchoredPosition(UIRect target, Vector3 to, float seconds)
        => Change(target, () => PositionOf(target), v => SetPosition(target, v), to, seconds);

    public static Tween AnchoredPosition(UIRect target, Axis axis, float to, float seconds)
        => Change(target, () => PositionOf(target), v => SetPosition(target, v), axis, to, seconds);

    public static Tween AnchoredPosition(UIRect target, Vector2 to, float seconds)
        => Change(target, () => new Vector3(target.AnchoredPosition, 0), v => target.AnchoredPosition = new Vector2(v.X, v.Y),
            new Vector3(to, 0), seconds);

    /// <summary>Rotates to angles in the world, or by them with <see cref="RotationMode.Added"/>.</summary>
    public static Tween Rotation(Transform target, Vector3 degrees, float seconds, RotationMode mode = RotationMode.Short)
        => new RotationTween(target, degrees, seconds, mode, inWorld: true);

    public static Tween LocalRotation(Transform target, Vector3 degrees, float seconds, RotationMode mode = RotationMode.Short)
        => new RotationTween(target, degrees, seconds, mode, inWorld: false);

    public static Tween Scale(Transform target, Vector3 to, float seconds)
        => Change(target, () => target.LocalScale, v => target.LocalScale = v, to, seconds);

    public static Tween Scale(Transform target, float to, float seconds) => Scale(target, new Vector3(to), seconds);

    public static Tween Scale(Transform target, Axis axis, float to, float seconds)
        => Change(target, () => target.LocalScale, v => target.LocalScale = v, axis, to, seconds);

    /// <summary>The opacity of a group of widgets, a graphic, a sprite or another renderer; see <see cref="Fading"/>.</summary>
    public static Tween Fade(Component target, float alpha, float seconds)
        => Value(() => Fading.Alpha(target), v => Fading.SetAlpha(target, v), alpha, seconds, target);

    public static Tween Fade(Material target, float alpha, float seconds)
        => Value(() => target.Color.A, v => target.Color = target.Color.WithAlpha(v), alpha, seconds, target);

    public static Tween Tint(Component target, Color to, float seconds)
        => Value(() => Fading.Tint(target), v => Fading.SetTint(target, v), to, seconds, target);

    /// <summary>A named color of a material; an empty name means the main one.</summary>
    public static Tween Tint(Material target, string name, Color to, float seconds)
        => Value(() => target.GetColor(name), v => target.SetColor(name, v), to, seconds, target);

    public static Tween Value(Func<float> get, Action<float> set, float to, float seconds, object? target = null)
        => new ValueTween(target, () => Pack(get()), v => set(v.X), Pack(to), seconds);

    public static Tween Value(Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds, object? target = null)
        => Change(target, get, set, to, seconds);

    public static Tween Value(Func<Color> get, Action<Color> set, Color to, float seconds, object? target = null)
        => new ValueTween(target, () => Pack(get()), v => set(new Color(v.X, v.Y, v.Z, v.W)), Pack(to), seconds);

    /// <summary>
    /// Moves through points of the world on a smooth curve, at even speed. <paramref name="onPoint"/> gets the index of each point reached;
    /// if the object starts on the first point, it gets 0 at once.
    /// </summary>
    public static Tween Path(Transform target, IReadOnlyList<Vector3> points, float seconds, Action<int>? onPoint = null)
        => new PathTween(target, points, seconds, onPoint);

    /// <summary>An empty sequence; add tweens to it in the same frame.</summary>
    public static Sequence Sequence(object? target = null) => new(target);

    private static ValueTween Change(object? target, Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds)
        => new(target, () => Pack(get()), v => set(v.AsVector3()), Pack(to), seconds);

    /// <summary>Changes only one axis, so that other code can move the others.</summary>
    private static ValueTween Change(object? target, Func<Vector3> get, Action<Vector3> set, Axis axis, float to, float seconds)
    {
        return new ValueTween(target, () => Pack(get()[(int)axis]), SetAxis, Pack(to), seconds);

        void SetAxis(Vector4 value)
        {
            var vector = get();
            vector[(int)axis] = value.X;
            set(vector);
        }
    }

    private static Vector4 Pack(float value) => new(value, 0, 0, 0);
    private static Vector4 Pack(Vector3 value) => new(value, 0);
    private static Vector4 Pack(Color value) => new(value.R, value.G, value.B, value.A);

    private static Vector3 PositionOf(UIRect rect) => new(rect.AnchoredPosition, rect.LocalPosition.Z);

    private static void SetPosition(UIRect rect, Vector3 position)
    {
        rect.AnchoredPosition = new Vector2(position.X, position.Y);
        rect.LocalPosition = rect.LocalPosition with { Z = position.Z };
    }
}
