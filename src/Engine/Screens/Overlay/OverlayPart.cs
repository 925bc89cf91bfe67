using System.Numerics;

namespace Engine;

/// <summary>One area of the overlay with its text. It is reused in every frame.</summary>
internal sealed class OverlayPart
{
    public Image Ground { get; }
    public Text Label { get; }
    /// <summary>Created when the part first serves as a text field.</summary>
    public InputField? Field { get; private set; }

    public OverlayPart(Canvas canvas)
    {
        var obj = new SceneObject("Part", canvas.Transform, isRect: true);
        Ground = obj.Add<Image>();
        obj.Add<Mask>();
        Label = new SceneObject("Text", obj.Transform, isRect: true).Add<Text>();
        Label.raycastTarget = false;
        foreach (var rect in (ReadOnlySpan<UIRect>)[Ground.Rect!, Label.Rect!])
        {
            rect.AnchorMin = new Vector2(0, 1);
            rect.AnchorMax = new Vector2(0, 1);
            rect.Pivot = new Vector2(0, 1);
        }
    }

    /// <summary>Places the part, with y down, and clips it to <paramref name="room"/>.</summary>
    public void Put(Vector4 area, Vector4 room)
    {
        var low = Vector2.Max(new Vector2(area.X, area.Y), new Vector2(room.X, room.Y));
        var high = Vector2.Min(new Vector2(area.X + area.Z, area.Y + area.W), new Vector2(room.X + room.Z, room.Y + room.W));
        Place(Ground.Rect!, low, Vector2.Max(high - low, Vector2.Zero));
        Place(Label.Rect!, new Vector2(area.X, area.Y) - low, new Vector2(area.Z, area.W));
    }

    public InputField MakeEditable()
    {
        if (Field != null) return Field;
        Field = Ground.Object.Add<InputField>();
        Field.label = Label;
        return Field;
    }

    private static void Place(UIRect rect, Vector2 corner, Vector2 size)
    {
        if (rect.Size != size) rect.Size = size;
        var place = new Vector2(corner.X, -corner.Y);
        if (rect.AnchoredPosition != place) rect.AnchoredPosition = place;
    }
}
