namespace Engine;

/// <summary>
/// A slider for a number. Its child "fill" grows with the value (an image with a fill kind is cut instead), its child "handle" marks the
/// value.
/// </summary>
public class Slider : Control, IPointerDown, IPotentialDrag, IDrag
{
    public float min;
    public float max = 1;
    /// <summary>Changing this field directly raises no <see cref="onChange"/>; see <see cref="Value"/>.</summary>
    public float value;
    public UIRect? fill;
    public UIRect? handle;
    /// <summary>Called on every change, including those made by code.</summary>
    public ActionList<float> onChange = new();

    private float shownFraction = float.NaN;

    public float Value
    {
        get => value;
        set
        {
            var newValue = Math.Clamp(value, MathF.Min(min, max), MathF.Max(min, max));
            if (newValue == this.value) return;
            this.value = newValue;
            ShowValue();
            onChange.Invoke(newValue);
        }
    }

    /// <summary>The value as a fraction of the range, from 0 to 1.</summary>
    public float Fraction
    {
        get => max == min ? 0 : Math.Clamp((value - min) / (max - min), 0, 1);
        set => Value = min + (max - min) * Math.Clamp(value, 0, 1);
    }

    protected internal override void JoinEngine()
    {
        base.JoinEngine();
        ShowValue();
    }

    public virtual void OnPointerDown(PointerData data) => FollowPointer(data);

    public void OnInitializePotentialDrag(PointerData data) => data.WaitsForDrag = false;

    public void OnDrag(PointerData data) => FollowPointer(data);

    private void FollowPointer(PointerData data)
    {
        if (!IsUsable || Rect is not { Width: > 0 } rect || !rect.TryScreenToLocal(data.Position, out var point)) return;
        Fraction = (point.X - rect.Min.X) / rect.Width;
    }

    internal override void ShowValue()
    {
        var fraction = Fraction;
        if (fraction == shownFraction) return;
        shownFraction = fraction;
        if (handle.Exists())
        {
            handle.AnchorMin = handle.AnchorMin with { X = fraction };
            handle.AnchorMax = handle.AnchorMax with { X = fraction };
        }
        if (!fill.Exists()) return;
        if (fill.Object.Get<Image>() is { fill: not FillKind.None } image) image.fillAmount = fraction;
        else fill.AnchorMax = fill.AnchorMax with { X = fraction };
    }
}
