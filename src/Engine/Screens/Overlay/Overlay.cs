using System.Numerics;

namespace Engine;

/// <summary>
/// An immediate-mode overlay for developer tools, above everything else: a component draws its parts again in each frame. Positions are
/// display pixels from the upper left. Parts are placed below each other, but side by side between <see cref="BeginRow"/> and EndRow.
/// </summary>
public static class Overlay
{
    private const float Gap = 4;
    /// <summary>How far one notch of the wheel scrolls, in text sizes.</summary>
    private const float WheelStep = 4;

    private static readonly List<OverlayPart> Parts = [];
    private static readonly List<float> ScrollHeights = [];
    private static Canvas? canvas;
    private static int usedPartCount, scrollCount;
    private static Vector4 currentArea;
    private static Vector2 nextPosition;
    private static float rowStart, rowHeight;
    private static bool isRow;
    private static (Vector4 Area, Vector2 NextPosition, float ContentTop)? stateBeforeScroll;

    /// <summary>The look of the parts that follow in this frame.</summary>
    public static float TextSize { get; set; }
    public static Color TextColor { get; set; }
    public static Color BackgroundColor { get; set; }

    internal static void Reset()
    {
        Parts.Clear();
        ScrollHeights.Clear();
        canvas = null;
        BeginFrame();
    }

    /// <summary>Sets the area of the parts that follow: they begin at its corner and are clipped to it.</summary>
    public static void Area(float x, float y, float width, float height)
    {
        currentArea = new Vector4(x, y, width, height);
        nextPosition = new Vector2(x, y);
    }

    public static void BeginRow()
    {
        isRow = true;
        rowStart = nextPosition.X;
        rowHeight = 0;
    }

    public static void EndRow()
    {
        isRow = false;
        nextPosition = new Vector2(rowStart, nextPosition.Y + rowHeight + Gap);
    }

    /// <summary>Draws a text. Without a size it takes the room that it needs, in lines as wide as the area.</summary>
    public static void Label(string text, float width = 0, float height = 0) => AddText(text, width, height, Color.Clear, HorizontalAlign.Left);

    /// <summary>Draws a text on a background.</summary>
    public static void Box(string text, float width = 0, float height = 0) => AddText(text, width, height, BackgroundColor, HorizontalAlign.Center);

    /// <summary>Draws a button. Returns whether it was pressed in this step.</summary>
    public static bool Button(string text, float width = 0, float height = 0)
    {
        var part = AddText(text, width, height, BackgroundColor, HorizontalAlign.Center);
        var isHovered = IsHovered(part);
        if (isHovered) part.Background.color = Color.Lerp(BackgroundColor, TextColor, 0.25f);
        return isHovered && Input.Pressed(Key.MouseLeft);
    }

    /// <summary>Draws a text field. Returns its current text.</summary>
    public static string Field(string text, float width, float height)
    {
        var part = AddPart(ReserveArea(width, height), BackgroundColor);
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
        var part = AddPart(area, color, clipArea: area);
        part.Background.sprite = sprite;
        part.Background.raycastTarget = false;
    }

    /// <summary>
    /// Begins an area that scrolls with the wheel and ends with <see cref="EndScroll"/>. Pass the returned position in the next frame.
    /// </summary>
    public static Vector2 BeginScroll(Vector2 position, float width, float height)
    {
        var scrollArea = ReserveArea(width, height);
        if (ScrollHeights.Count == scrollCount) ScrollHeights.Add(0);
        var mouse = new Vector2(Input.MousePosition.X, Display.Height - Input.MousePosition.Y);
        if (Contains(scrollArea, mouse)) position.Y -= Input.Wheel * TextSize * WheelStep;
        position.Y = Math.Clamp(position.Y, 0, MathF.Max(0, ScrollHeights[scrollCount] - height));
        var contentTop = scrollArea.Y - position.Y;
        stateBeforeScroll = (currentArea, nextPosition, contentTop);
        currentArea = scrollArea;
        nextPosition = new Vector2(scrollArea.X, contentTop);
        return position;
    }

    public static void EndScroll()
    {
        if (stateBeforeScroll is not { } state) return;
        ScrollHeights[scrollCount++] = nextPosition.Y - state.ContentTop;
        currentArea = state.Area;
        nextPosition = state.NextPosition;
        stateBeforeScroll = null;
    }

    /// <summary>Called at the end of the frame: hides the parts that weren't drawn in it.</summary>
    internal static void EndFrame()
    {
        if (canvas == null) return;
        for (var i = 0; i < Parts.Count; i++) Parts[i].Background.Object.SetActive(i < usedPartCount);
        BeginFrame();
    }

    private static void BeginFrame()
    {
        usedPartCount = 0;
        scrollCount = 0;
        isRow = false;
        stateBeforeScroll = null;
        TextSize = 16;
        TextColor = Color.White;
        BackgroundColor = new Color(0.05f, 0.07f, 0.2f, 0.85f);
        Area(0, 0, Display.Width, Display.Height);
    }

    private static OverlayPart AddText(string text, float width, float height, Color background, HorizontalAlign align)
    {
        if (width == 0 || height == 0)
        {
            var maxWidth = width > 0 ? width : currentArea.X + currentArea.Z - nextPosition.X;
            var measuredSize = Text.Measure(text, TextSize, maxWidth);
            if (width == 0) width = measuredSize.X + (background.A > 0 ? TextSize : 0);
            if (height == 0) height = measuredSize.Y;
        }
        var part = AddPart(ReserveArea(width, height), background);
        if (part.Field != null) part.Field.Enabled = false;
        ApplyStyle(part.Label, align);
        part.Label.text = text;
        part.Label.wrap = true;
        return part;
    }

    private static void ApplyStyle(Text label, HorizontalAlign align)
    {
        label.size = TextSize * LayoutPixelsPerPixel;
        label.color = TextColor;
        label.align = align;
        label.vertical = align == HorizontalAlign.Left ? VerticalAlign.Top : VerticalAlign.Middle;
        label.tags = false;
    }

    /// <summary>Reserves the area of the next part.</summary>
    private static Vector4 ReserveArea(float width, float height)
    {
        var area = new Vector4(nextPosition, width, height);
        if (isRow) nextPosition.X += width + Gap;
        else nextPosition.Y += height + Gap;
        rowHeight = MathF.Max(rowHeight, height);
        return area;
    }

    private static OverlayPart AddPart(Vector4 area, Color background, Vector4? clipArea = null)
    {
        if (!canvas.Exists())
        {
            Parts.Clear();
            canvas = Canvas.Create("Overlay", order: int.MaxValue);
            canvas.Object.SurviveSceneLoads();
        }
        if (usedPartCount == Parts.Count) Parts.Add(new OverlayPart(canvas));
        var part = Parts[usedPartCount++];
        part.SetArea(area * LayoutPixelsPerPixel, (clipArea ?? currentArea) * LayoutPixelsPerPixel);
        part.Background.color = background;
        part.Background.sprite = null;
        part.Background.raycastTarget = background.A > 0;
        part.Label.text = "";
        return part;
    }

    private static float LayoutPixelsPerPixel => CanvasScaler.LayoutSize(scaler: null).Y / Display.Height;

    private static bool IsHovered(OverlayPart part)
        => part.Background.Rect!.TryScreenToLocal(Input.MousePosition, out var point) && part.Background.Rect.Contains(point);

    private static bool Contains(Vector4 area, Vector2 point)
        => point.X >= area.X && point.Y >= area.Y && point.X < area.X + area.Z && point.Y < area.Y + area.W;
}
