using System.Numerics;

namespace Engine;

/// <summary>One area of the overlay with its text. It is reused in every frame.</summary>
internal sealed class OverlayPart
{
    public Image Background { get; }
    public Text Label { get; }
    /// <summary>Created when the part first serves as a text field.</summary>
    public InputField? Field { get; private set; }

    public OverlayPart(Canvas canvas)
    {
        var obj = new SceneObject("Part", canvas.Transform, isRect: true);
        Background = obj.Add<Image>();
        obj.Add<Mask>();
        Label = new SceneObject("Text", obj.Transform, isRect: true).Add<Text>();
        Label.raycastTarget = false;
        foreach (var rect in (ReadOnlySpan<UIRect>)[Background.Rect!, Label.Rect!])
        {
            rect.AnchorMin = new Vector2(0, 1);
            rect.AnchorMax = new Vector2(0, 1);
            rect.Pivot = new Vector2(0, 1);
        }
    }

    /// <summary>Places the part, with y down, and clips it to <paramref name="clipArea"/>.</summary>
    public void SetArea(Vector4 area, Vector4 clipArea)
    {
        var min = Vector2.Max(new Vector2(area.X, area.Y), new Vector2(clipArea.X, clipArea.Y));
        var max = Vector2.Min(new Vector2(area.X + area.Z, area.Y + area.W), new Vector2(clipArea.X + clipArea.Z, clipArea.Y + clipArea.W));
        PlaceRect(Background.Rect!, min, Vector2.Max(max - min, Vector2.Zero));
        PlaceRect(Label.Rect!, new Vector2(area.X, area.Y) - min, new Vector2(area.Z, area.W));
    }

    public InputField MakeEditable()
    {
        if (Field != null) return Field;
        Field = Background.Object.Add<InputField>();
        Field.label = Label;
        return Field;
    }

    private static void PlaceRect(UIRect rect, Vector2 corner, Vector2 size)
    {
        if (rect.Size != size) rect.Size = size;
        var position = new Vector2(corner.X, -corner.Y);
        if (rect.AnchoredPosition != position) rect.AnchoredPosition = position;
    }
}
