using System.Numerics;

namespace Engine;

/// <summary>Shows a sprite in its rectangle, or a plain area without one. Sprites with borders keep the size of their corners.</summary>
public class Image : Graphic, INaturalSize, IPreferredSize
{
    /// <summary>A fill that changes by more in one step is not interpolated: the image now shows something else.</summary>
    private const float MaxFillChange = 0.3f;

    public Sprite? sprite;
    public FillKind fill;
    /// <summary>How much of it is seen, from 0 to 1.</summary>
    public float fillAmount = 1;
    /// <summary>Fits the sprite into the rectangle and keeps its proportions.</summary>
    public bool keepShape;
    /// <summary>Where a sprite that keeps its shape lies in a wider rectangle: 0 is the left edge, 1 the right one.</summary>
    public float side = 0.5f;
    /// <summary>
    /// Fills the rectangle and keeps the sprite's proportions, reaching beyond the edges if needed: for screen backgrounds.
    /// </summary>
    public bool covers;

    private (Sprite?, FillKind, float, bool, float, bool) seen;
    // The fill in the last step that changed it, and the one before.
    private float currentFill = float.NaN;
    private float previousFill;
    private int fillChangedStep;

    /// <summary>How much of it the drawn frame shows, interpolated between two steps.</summary>
    public float DrawnFill { get; private set; } = 1;

    /// <summary>The sprite that a control shows instead of the image's own.</summary>
    internal Sprite? SpriteOverride { get; set { if (field != value) { field = value; MarkChanged(); } } }

    public override Picture? Picture => Shown?.Picture;

    private Sprite? Shown => SpriteOverride ?? sprite;

    /// <summary>The sprite's size without the padding that reaches beyond the rectangle.</summary>
    public Vector2 PreferredSize => sprite == null ? Rect?.Size ?? default : sprite.Size - new Vector2(sprite.Padding * 2);

    Vector2? INaturalSize.NaturalSize => sprite == null ? null : PreferredSize;

    public void SetNativeSize()
    {
        if (sprite != null && Rect is { } rect) rect.Size = PreferredSize;
    }

    protected internal override void Join()
    {
        currentFill = float.NaN;
        base.Join();
    }

    protected override bool HasChanged()
    {
        if (fillAmount != currentFill)
        {
            previousFill = currentFill;
            currentFill = fillAmount;
            fillChangedStep = DrawWorld.LastStep;
        }
        var flows = fillChangedStep == DrawWorld.LastStep && MathF.Abs(fillAmount - previousFill) <= MaxFillChange;
        DrawnFill = flows ? float.Lerp(previousFill, fillAmount, DrawWorld.Share) : fillAmount;
        var now = (sprite, fill, DrawnFill, keepShape, side, covers);
        var changed = now != seen;
        seen = now;
        return changed;
    }

    protected override void Build(UIMesh mesh, Color color)
    {
        var rect = Rect!;
        var (low, high) = (rect.Min, rect.Max);
        if ((keepShape || covers) && Shown != null)
        {
            var own = Shown.Size - new Vector2(Shown.Padding * 2);
            var scale = rect.Size / own;
            var half = own * (covers ? MathF.Max(scale.X, scale.Y) : MathF.Min(scale.X, scale.Y)) / 2;
            var middle = (low + high) / 2;
            if (!covers) middle.X += (side - 0.5f) * (rect.Width - half.X * 2);
            low = middle - half;
            high = middle + half;
        }
        var amount = fill == FillKind.None ? 1 : Math.Clamp(DrawnFill, 0, 1);
        if (amount <= 0 || high.X <= low.X || high.Y <= low.Y) return;
        if (Shown is { } shown) AddSprite(mesh, shown, low, high, color);
        else mesh.AddQuad(low, high, default, color);
        if (amount >= 1) return;
        switch (fill)
        {
            case FillKind.Radial:
                MeshCutter.KeepSector(mesh, (low + high) / 2, amount);
                break;
            case FillKind.Horizontal:
                MeshCutter.KeepBelow(mesh, Vector2.UnitX, low.X, high.X, amount);
                break;
            default:
                MeshCutter.KeepBelow(mesh, Vector2.UnitY, low.Y, high.Y, amount);
                break;
        }
    }

    private static void AddSprite(UIMesh mesh, Sprite sprite, Vector2 low, Vector2 high, Color color)
    {
        var uv = sprite.Source / new Vector4(sprite.Picture.Width, sprite.Picture.Height, sprite.Picture.Width, sprite.Picture.Height);
        uv = new Vector4(uv.X, uv.Y, uv.X + uv.Z, uv.Y + uv.W);
        var size = high - low;
        if (sprite.Borders is not { } borders || borders == Vector4.Zero)
        {
            // Without borders, the padding scales with the widget.
            var inner = sprite.Size - new Vector2(sprite.Padding * 2);
            var pad = sprite.Borders == null && sprite.Padding > 0 ? size / inner * sprite.Padding : new Vector2(sprite.Padding);
            mesh.AddQuad(low - pad, high + pad, uv, color);
            return;
        }
        low -= new Vector2(sprite.Padding);
        high += new Vector2(sprite.Padding);
        size = high - low;
        // The corners shrink if the rectangle is too small for them.
        var shrink = new Vector2(MathF.Min(1, size.X / (borders.X + borders.Z)), MathF.Min(1, size.Y / (borders.Y + borders.W)));
        Span<float> x = [low.X, low.X + borders.X * shrink.X, high.X - borders.Z * shrink.X, high.X];
        Span<float> y = [high.Y, high.Y - borders.Y * shrink.Y, low.Y + borders.W * shrink.Y, low.Y];
        var share = new Vector2(uv.Z - uv.X, uv.W - uv.Y) / sprite.Size;
        Span<float> u = [uv.X, uv.X + borders.X * share.X, uv.Z - borders.Z * share.X, uv.Z];
        Span<float> v = [uv.Y, uv.Y + borders.Y * share.Y, uv.W - borders.W * share.Y, uv.W];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                if (x[column + 1] - x[column] < 0.001f || y[row] - y[row + 1] < 0.001f) continue;
                mesh.AddQuad(new Vector2(x[column], y[row + 1]), new Vector2(x[column + 1], y[row]),
                    new Vector4(u[column], v[row], u[column + 1], v[row + 1]), color);
            }
        }
    }
}
