using System.Numerics;

namespace Engine;

/// <summary>
/// An immediate-mode overlay for developer tools, above everything else: a component draws its parts again in each frame. Positions are
/// display pixels from the upper left. Parts are placed below each other, but side by side between <see cref="BeginRow"/> and EndRow.
/// </summary>
public static class Overlay
{
    private const float Gap = 4;

    private static readonly List<OverlayPart> Parts = [];
    private static readonly List<float> ScrollHeights = [];
    private static Canvas? canvas;
    private static int used, scrolls;
    private static Vector4 room;
    private static Vector2 pen;
    private static float rowStart, rowHeight;
    private static bool isRow;
    private static (Vector4 Room, Vector2 Pen, float Top)? outside;

    /// <summary>The look of the parts that follow in this frame.</summary>
    public static float TextSize { get; set; }
    public static Color TextColor { get; set; }
    public static Color Ground { get; set; }

    internal static void Reset()
    {
        Parts.Clear();
        ScrollHeights.Clear();
        canvas = null;
        Begin();
    }

    /// <summary>Sets the area of the parts that follow: they begin at its corner and are clipped to it.</summary>
    public static void Area(float x, float y, float width, float height)
    {
        room = new Vector4(x, y, width, height);
        pen = new Vector2(x, y);
    }

    public static void BeginRow() => (isRow, rowStart, rowHeight) = (true, pen.X, 0);

    public static void EndRow()
    {
        isRow = false;
        pen = new Vector2(rowStart, pen.Y + rowHeight + Gap);
    }

    /// <summary>Draws a text. Without a size it takes the room that it needs, in lines as wide as the area.</summary>
    public static void Label(string text, float width = 0, float height = 0) => Write(text, width, height, Color.Clear, HorizontalAlign.Left);

    public static void Box(string text, float width = 0, float height = 0) => Write(text, width, height, Ground, HorizontalAlign.Center);

    /// <summary>Draws a button. Returns whether it was pressed in this step.</summary>
    public static bool Button(string text, float width = 0, float height = 0)
    {
        var part = Write(text, width, height, Ground, HorizontalAlign.Center);
        var isOver = IsOver(part);
        if (isOver) part.Ground.color = Color.Lerp(Ground, TextColor, 0.25f);
        return isOver && Input.Pressed(Key.MouseLeft);
    }

    /// <summary>Draws a text field. Returns its current text.</summary>
    public static string Field(string text, float width, float height)
    {
        var part = Put(Next(width, height), Ground);
        var field = part.MakeEditable();
        field.Enabled = true;
        if (InputField.Current != field) field.Value = text;
        ApplyStyle(part.Label, HorizontalAlign.Left);
        part.Label.vertical = VerticalAlign.Middle;
        part.Label.wrap = false;
        return field.Value;
    }

    /// <summary>Draws a plain area or a sprite at any position, independent of the other parts.</summary>
    public static void Picture(Vector4 area, Color color, Sprite? sprite = null)
    {
        var part = Put(area, color, area);
        part.Ground.sprite = sprite;
        part.Ground.raycastTarget = false;
    }

    /// <summary>
    /// Begins an area that scrolls with the wheel and ends with <see cref="EndScroll"/>. Pass the returned position in the next frame.
    /// </summary>
    public static Vector2 BeginScroll(Vector2 position, float width, float height)
    {
        var window = Next(width, height);
        outside = (room, pen, window.Y);
        if (ScrollHeights.Count == scrolls) ScrollHeights.Add(0);
        var mouse = new Vector2(Input.Mouse.X, Display.Height - Input.Mouse.Y);
        if (Holds(window, mouse)) position.Y -= Input.Wheel * TextSize * 4;
        position.Y = Math.Clamp(position.Y, 0, MathF.Max(0, ScrollHeights[scrolls] - height));
        room = window;
        pen = new Vector2(window.X, window.Y - position.Y);
        outside = outside.Value with { Top = pen.Y };
        return position;
    }

    public static void EndScroll()
    {
        if (outside is not { } before) return;
        ScrollHeights[scrolls++] = pen.Y - before.Top;
        room = before.Room;
        pen = before.Pen;
        outside = null;
    }

    /// <summary>Called at the end of the frame: hides the parts that weren't drawn in it.</summary>
    internal static void EndFrame()
    {
        if (canvas == null) return;
        for (var i = 0; i < Parts.Count; i++) Parts[i].Ground.Object.SetActive(i < used);
        Begin();
    }

    private static void Begin()
    {
        used = scrolls = 0;
        isRow = false;
        outside = null;
        TextSize = 16;
        TextColor = Color.White;
        Ground = new Color(0.05f, 0.07f, 0.2f, 0.85f);
        Area(0, 0, Display.Width, Display.Height);
    }

    private static OverlayPart Write(string text, float width, float height, Color ground, HorizontalAlign align)
    {
        if (width == 0 || height == 0)
        {
            var needed = Text.Measure(text, TextSize, width > 0 ? width : room.X + room.Z - pen.X);
            if (width == 0) width = needed.X + (ground.A > 0 ? TextSize : 0);
            if (height == 0) height = needed.Y;
        }
        var part = Put(Next(width, height), ground);
        if (part.Field != null) part.Field.Enabled = false;
        ApplyStyle(part.Label, align);
        part.Label.text = text;
        part.Label.wrap = true;
        return part;
    }

    private static void ApplyStyle(Text label, HorizontalAlign align)
    {
        label.size = TextSize * LayoutShare;
        label.color = TextColor;
        label.align = align;
        label.vertical = align == HorizontalAlign.Left ? VerticalAlign.Top : VerticalAlign.Middle;
        label.tags = false;
    }

    /// <summary>Reserves the area of the next part.</summary>
    private static Vector4 Next(float width, float height)
    {
        var area = new Vector4(pen, width, height);
        if (isRow) pen.X += width + Gap;
        else pen.Y += height + Gap;
        rowHeight = MathF.Max(rowHeight, height);
        return area;
    }

    private static OverlayPart Put(Vector4 area, Color ground, Vector4? seen = null)
    {
        if (!canvas.Exists())
        {
            Parts.Clear();
            canvas = Canvas.Create("Overlay", int.MaxValue);
            canvas.Object.SurviveSceneLoads();
        }
        if (used == Parts.Count) Parts.Add(new OverlayPart(canvas));
        var part = Parts[used++];
        part.Put(area * LayoutShare, (seen ?? room) * LayoutShare);
        part.Ground.color = ground;
        part.Ground.sprite = null;
        part.Ground.raycastTarget = ground.A > 0;
        part.Label.text = "";
        return part;
    }

    private static float LayoutShare => CanvasScaler.LayoutSize(null).Y / Display.Height;

    private static bool IsOver(OverlayPart part)
        => part.Ground.Rect!.TryFromScreen(Input.Mouse, out var point) && part.Ground.Rect.Contains(point);

    private static bool Holds(Vector4 area, Vector2 point)
        => point.X >= area.X && point.Y >= area.Y && point.X < area.X + area.Z && point.Y < area.Y + area.W;
}
